/*
 * Lists the policies a person holds, page by page, and leads each row to the policy's own page.
 * The paged list supplies the records and also decides what stands at the foot. An empty wallet
 * offers the way to comparing insurance.
 */
import { router } from 'expo-router';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { insurerName } from '@/core/domain/policyDisplay';
import { policyStatusInfo } from '@/core/domain/statuses';
import { KeptDocuments } from '@/features/policies/KeptDocuments';
import { unbroken } from '@/features/policies/policyNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { toneTint } from '@/ui/brand/toneTint';
import { useFormatters } from '@/ui/data/useFormatters';
import { usePagedList } from '@/ui/data/usePagedList';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * The kept documents appear only when loading failed and not a single policy is at hand. If a
 * later page fails, the policies already loaded stay and nothing is added below them.
 */
export default function Wallet() {
  const { t } = useTranslation();
  const policies = usePagedList(WalletApi.list, 'policies');
  return (
    <ListScreen
      list="customer.wallet"
      title={t('walletTitle')}
      header={<BrandHeader title={t('walletTitle')} subtitle={t('walletSubtitle')} right={null} />}
      records={policies}
      loadingLabel={t('walletLoading')}
      failedLabel={t('walletLoadFailed')}
      noneTitle={t('walletEmpty')}
      noneMessage={t('walletEmptyBody')}
      noneAction={t('compareInsurance')}
      onNone={() => router.push('/quote/product')}
      render={(policy) => <HeldPolicy policy={policy} />}
      footer={policies.error && policies.items.length === 0 ? <KeptDocuments /> : undefined}
    />
  );
}

function HeldPolicy({ policy }: { policy: PolicyRecord }) {
  const { language } = useTranslation();
  const { range } = useFormatters();
  const { id, policy_number, coverage_starts_at, coverage_ends_at } = policy;
  const { label, tone } = policyStatusInfo(policy.status, language);
  // The policy number stands in for a missing product name. It then shows up twice on the row,
  // since the subtitle has it as well.
  const title = policy.product_name || policy_number || '';
  // Lines that are missing drop out of the subtitle, so there are no blank ones. The label has its
  // own wording: joined by commas, with the plain number and the status, and without the dates.
  const insurer = insurerName(policy);
  return (
    <RecordRow
      card
      icon="shield-check"
      tint={toneTint[tone]}
      title={title}
      subtitle={[insurer, unbroken(policy_number), range(coverage_starts_at, coverage_ends_at)]
        .filter(Boolean)
        .join('\n')}
      status={label}
      tone={tone}
      label={[title, insurer, policy_number, label].filter(Boolean).join(', ')}
      to={{ pathname: '/wallet/policy/[id]', params: { id } }}
    />
  );
}
