import { orNone } from '@/core/domain/errors';

/** A claim's record that may not exist yet: the server then says 404, which is no failure. */
export const noneYet = <T>(call: Promise<T>): Promise<T | null> => call.catch(orNone);
