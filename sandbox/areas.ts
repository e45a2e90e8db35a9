import { filesArea } from './areas/files';
import { formsArea } from './areas/forms';
import { masterDataArea } from './areas/masterData';
import { runtimeArea } from './areas/runtime';
import { sessionArea } from './areas/session';
import { vehiclesArea } from './areas/vehicles';

/** One file for each area of the server. */
export const areas = [filesArea, runtimeArea, sessionArea, formsArea, masterDataArea, vehiclesArea];
