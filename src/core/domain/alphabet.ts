/** For sorting names. `localeCompare` makes one of these for each pair: a list of hundreds then stops the phone. */
export const alphabet = new Intl.Collator();
