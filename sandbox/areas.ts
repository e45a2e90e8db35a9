import { runtimeArea } from './areas/runtime';
import { sessionArea } from './areas/session';

/** One file for each area of the server. */
export const areas = [runtimeArea, sessionArea];
