import { useState } from 'react';

/** A value that counts as the same while it holds the same, though each drawing makes it anew. */
export function useSame<Value>(value: Value): Value {
  const [held, setHeld] = useState(value);
  if (JSON.stringify(held) === JSON.stringify(value)) return held;
  setHeld(value);
  return value;
}
