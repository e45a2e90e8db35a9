import { accountsArea } from './areas/accounts';
import { catalogueArea } from './areas/catalogue';
import { documentsArea } from './areas/documents';
import { filesArea } from './areas/files';
import { formsArea } from './areas/forms';
import { invitationsArea } from './areas/invitations';
import { issuedFilesArea } from './areas/issuedFiles';
import { masterDataArea } from './areas/masterData';
import { paymentsArea } from './areas/payments';
import { policiesArea } from './areas/policies';
import { proposalsArea } from './areas/proposals';
import { quotesArea } from './areas/quotes';
import { runtimeArea } from './areas/runtime';
import { sessionArea } from './areas/session';
import { settingsArea } from './areas/settings';
import { syncArea } from './areas/sync';
import { vehiclesArea } from './areas/vehicles';

/** One file for each area of the server. */
export const areas = [
  accountsArea,
  catalogueArea,
  documentsArea,
  filesArea,
  formsArea,
  invitationsArea,
  issuedFilesArea,
  masterDataArea,
  paymentsArea,
  policiesArea,
  proposalsArea,
  quotesArea,
  runtimeArea,
  sessionArea,
  settingsArea,
  syncArea,
  vehiclesArea,
];
