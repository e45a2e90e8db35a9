/** "Nyong-et-So'o" has the code NYONG_ET_SOO. */
export const codeOf = (...names: string[]): string =>
  names
    .join(' ')
    .normalize('NFD')
    .replace(/[\u0300-\u036f']/g, '')
    .toUpperCase()
    .replace(/[^A-Z0-9]+/g, '_');
