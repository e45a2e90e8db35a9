/** On a phone a list that is out of sight keeps its place by itself; a browser has a form of its own. */
export const useHeldHeight = (): { minHeight?: number; measure?: (height: number) => void } => ({});
