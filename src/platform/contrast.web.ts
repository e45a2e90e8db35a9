/**
 * Asked anew on each call, so loading the module doesn't touch `window`.
 */
const query = () => window.matchMedia('(prefers-contrast: more)');

export const contrast = {
  isHigh: async (): Promise<boolean> => query().matches,
  listen(onChange: (high: boolean) => void): void {
    query().addEventListener('change', (event) => onChange(event.matches));
  },
};
