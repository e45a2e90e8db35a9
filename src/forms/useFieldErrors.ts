import { useState } from 'react';

/**
 * The red texts of a form. There are none before its button was pressed; then each goes as soon as its field is
 * right, whoever put it right. `check` gives the texts for what is wrong with the fields as they are now.
 */
export function useFieldErrors<Errors extends Readonly<Partial<Record<string, string>>>>(
  check: () => Errors,
) {
  const [marked, setMarked] = useState<readonly string[]>([]);
  const wrong = () => Object.entries(check()).filter(([, text]) => text);

  return {
    errors: Object.fromEntries(
      marked.length > 0 ? wrong().filter(([name]) => marked.includes(name)) : [],
    ) as Errors,
    /** Marks what is wrong; false when anything is. */
    isValid: (): boolean => {
      const names = wrong().map(([name]) => name);
      setMarked(names);
      return names.length === 0;
    },
  };
}
