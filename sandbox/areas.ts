import { accountArea } from './areas/account';
import { accountsArea } from './areas/accounts';
import { agentClientsArea } from './areas/agentClients';
import { agentProfileArea } from './areas/agentProfile';
import { agentSalesArea } from './areas/agentSales';
import { assetsArea } from './areas/assets';
import { brokerClientsArea } from './areas/brokerClients';
import { brokerLedgerArea } from './areas/brokerLedger';
import { brokerStaffArea } from './areas/brokerStaff';
import { carrierBookArea } from './areas/carrierBook';
import { carrierClaimsArea } from './areas/carrierClaims';
import { carrierDashboardArea } from './areas/carrierDashboard';
import { carrierDeskArea } from './areas/carrierDesk';
import { catalogueArea } from './areas/catalogue';
import { claimsArea } from './areas/claims';
import { comparisonsArea } from './areas/comparisons';
import { deliveriesArea } from './areas/deliveries';
import { distributionArea } from './areas/distribution';
import { documentsArea } from './areas/documents';
import { filesArea } from './areas/files';
import { formsArea } from './areas/forms';
import { institutionsArea } from './areas/institutions';
import { invitationsArea } from './areas/invitations';
import { issuedFilesArea } from './areas/issuedFiles';
import { kycArea } from './areas/kyc';
import { masterDataArea } from './areas/masterData';
import { notificationsArea } from './areas/notifications';
import { partnerBookArea } from './areas/partnerBook';
import { paymentsArea } from './areas/payments';
import { policiesArea } from './areas/policies';
import { proposalsArea } from './areas/proposals';
import { quotesArea } from './areas/quotes';
import { runtimeArea } from './areas/runtime';
import { searchArea } from './areas/search';
import { securityArea } from './areas/security';
import { serviceRequestsArea } from './areas/serviceRequests';
import { sessionArea } from './areas/session';
import { settingsArea } from './areas/settings';
import { supportArea } from './areas/support';
import { syncArea } from './areas/sync';
import { uploadsArea } from './areas/uploads';
import { vehiclesArea } from './areas/vehicles';
import { verificationArea } from './areas/verification';
import { workspaceArea } from './areas/workspace';

/** One file for each area of the server. */
export const areas = [
  accountArea,
  accountsArea,
  agentClientsArea,
  agentProfileArea,
  agentSalesArea,
  assetsArea,
  brokerClientsArea,
  brokerLedgerArea,
  brokerStaffArea,
  carrierBookArea,
  carrierClaimsArea,
  carrierDashboardArea,
  carrierDeskArea,
  catalogueArea,
  claimsArea,
  comparisonsArea,
  deliveriesArea,
  distributionArea,
  documentsArea,
  filesArea,
  formsArea,
  institutionsArea,
  invitationsArea,
  issuedFilesArea,
  kycArea,
  masterDataArea,
  notificationsArea,
  partnerBookArea,
  paymentsArea,
  policiesArea,
  proposalsArea,
  quotesArea,
  runtimeArea,
  searchArea,
  securityArea,
  serviceRequestsArea,
  sessionArea,
  settingsArea,
  supportArea,
  syncArea,
  uploadsArea,
  vehiclesArea,
  verificationArea,
  workspaceArea,
];
