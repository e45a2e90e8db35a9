/*
 * Answers the insurer's dashboard with a row of figures, worked out anew on each request. FIGURES
 * pairs a permission with a function, and the route runs only the functions whose permission the
 * workspace has. Most of the counting rests on the lists of the other insurer areas, so the
 * figures keep to the same scope as those lists.
 */
import { Hono } from 'hono';
import type { Call, Env } from '../http';
import { insurerScope } from '../insurerStaff';
import { isInForce } from '../market/policies';
import { settlementsOf } from '../market/settlements';
import { mayDo } from '../permissions';
import { francs } from '../text';
import { ownPolicies } from './carrierBook';
import { claimsOfInsurer } from './carrierClaims';
import { issuanceQueue, ownReferrals } from './carrierDesk';

/**
 * A claim in none of these statuses counts as open: of one ACKNOWLEDGED and one PAID claim, the
 * figure shows 1.
 */
const DECIDED = ['APPROVED', 'PARTIALLY_APPROVED', 'DECLINED', 'PAYMENT_PENDING', 'PAID', 'CLOSED'];

interface Figure {
  readonly label: string;
  readonly permission: string;
  readonly tone: 'warning' | 'info' | 'success';
  readonly value: (c: Call) => number | string;
}

const FIGURES: readonly Figure[] = [
  {
    label: 'Underwriting referrals',
    permission: 'carrier.referrals.read',
    tone: 'warning',
    // The list also holds referrals already decided, so the status has to be tested here.
    value: (c) => ownReferrals(c).filter(({ status }) => status === 'PENDING_REVIEW').length,
  },
  {
    label: 'Issuance queue',
    permission: 'carrier.issuance.read',
    tone: 'warning',
    // The queue keeps rejected cases for a day; without this test they would count as waiting.
    value: (c) => issuanceQueue(c).filter(({ status }) => status === 'REQUESTED').length,
  },
  {
    label: 'Open claims',
    permission: 'carrier.claims.read',
    tone: 'info',
    value: (c) => claimsOfInsurer(c).filter(({ status }) => !DECIDED.includes(status)).length,
  },
  {
    label: 'Policies in force',
    permission: 'carrier.dashboard.read',
    tone: 'success',
    value: (c) => ownPolicies(c).filter(isInForce).length,
  },
  {
    label: 'Settlements (net)',
    permission: 'carrier.finance.read',
    tone: 'info',
    value: (c) => {
      // Adds up what is not yet paid, in minor units, and formats the sum once at the end. With
      // nothing due the sum is 0.
      const due = settlementsOf(c.var.box, insurerScope(c, 'carrier.finance.read')).filter(
        ({ status }) => status !== 'PAID',
      );
      return francs(due.reduce((sum, { net_amount_minor }) => sum + net_amount_minor, 0));
    },
  },
];

export const carrierDashboardArea = new Hono<Env>().get('/mobile/carrier/dashboard', (c) => {
  insurerScope(c, 'carrier.dashboard.read');
  const metrics = FIGURES.filter(({ permission }) => mayDo(c.var.workspace, permission)).map(
    ({ label, tone, value }) => ({ label, tone, value: String(value(c)) }),
  );
  return c.json({ data: { metrics } });
});
