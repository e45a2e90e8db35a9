/** What stands in an institution's mark when it has neither a logo nor initials. */
export const firstLetters = (name: string | null | undefined) => name?.slice(0, 2).toUpperCase();
