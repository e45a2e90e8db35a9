/** What stands in an insurer's mark when there is no logo. */
export const initialsOf = (name: string | null | undefined) => name?.slice(0, 2).toUpperCase();
