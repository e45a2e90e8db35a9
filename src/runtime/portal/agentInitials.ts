/** The first letters of the first and the last name. */
export function agentInitials(name?: string | null): string {
  const names = (name ?? '').split(/\s+/).filter(Boolean);
  const letters = names.length > 1 ? [names[0], names.at(-1)] : names;
  return letters
    .map((word) => [...(word ?? '')][0] ?? '')
    .join('')
    .toUpperCase();
}
