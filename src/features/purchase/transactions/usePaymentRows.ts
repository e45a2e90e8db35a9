import type { PolicyRecord } from '@/core/api/policies';
import { ProposalsApi } from '@/core/api/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { allPages, unwrapPage } from '@/core/page';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { type PaymentRow, paymentRows } from './paymentHistory';

const MOST_PAGES = 3;

/** A page that cannot be loaded ends the list: those before it still name their payments. */
const applicationsOn = (page: number) => ProposalsApi.list(page).catch(() => unwrapPage<ProposalRecord>([]));

/** Only its application names it: there is no policy, or one that it has renewed. */
const isUnnamed = ({ insured, payment: { proposal_id } }: PaymentRow): boolean =>
  Boolean(proposal_id) && (!insured || (insured.proposal_id ?? proposal_id) !== proposal_id);

/** Payments with what they are for. The list of applications is loaded only when the policies do not tell. */
export function usePaymentRows(
  payments: readonly PaymentRecord[],
  policies: readonly PolicyRecord[] | undefined,
): PaymentRow[] {
  const { language } = useTranslation();
  const wantsMore = policies !== undefined && paymentRows(payments, policies).some(isUnnamed);
  const { data: applications } = useLoad(
    async () => (wantsMore ? allPages(applicationsOn, MOST_PAGES) : []),
    [wantsMore],
    'proposals',
  );
  return paymentRows(payments, policies ?? [], applications, language);
}
