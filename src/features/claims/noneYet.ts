import { isNotFound } from '@/core/domain/errors';

/** A claim's record that may not exist yet: the server then says 404, which is no failure. */
export const noneYet = <T>(call: Promise<T>): Promise<T | null> =>
  call.catch((error: unknown) => {
    if (isNotFound(error)) return null;
    throw error;
  });
