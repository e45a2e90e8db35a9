// All that happens by itself must be known before the first request after a reload, but the bundler loads a module
// only when something of it is used, unless it is imported like this.
import './areas/claims';
import './market/claims';
import './market/deliveries';
import './market/firm';
import './market/identity';
import './market/payments';
import './market/policies';
import './market/proposals';
import './market/quoteRequests';
import './market/quotes';
import './market/serviceRequests';
import './market/supportCases';
import './market/withdrawals';
