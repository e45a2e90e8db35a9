/** The parts that say something, in one line. */
export const joined = (...parts: readonly unknown[]): string => parts.filter(Boolean).join(' · ');
