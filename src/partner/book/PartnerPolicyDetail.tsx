/*
 * Shows one policy of the partner's book together with its commissions, customer, renewal, claims
 * and documents. The outer component does the loading: policy and claims are combined into the
 * record given to the screen, while commissions are loaded beside them and their card is added
 * when they arrive. The inner component draws the parts and asks policyAssistance which renewal
 * and claim actions to offer. Those actions change nothing here; they open another screen and pass
 * the ids along in the address.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import {
  type BookPortal,
  type CommissionRecord,
  PartnerBook,
  type PartnerClaim,
  type PartnerPolicy,
} from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineState } from '@/ui/data/InlineState';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { ClientDocumentsCard } from '../clients/ClientDocumentsCard';
import { SaleCommissionCard } from '../commissions/SaleCommissionCard';
import { joined } from '../joined';
import { together } from '../together';
import { hasRenewal, isClaimable, isRenewable } from './policyAssistance';
import { renewalText } from './renewalText';

interface Props {
  portal: BookPortal;
  /**
   * Where this is left out, the commissions come out as null and their card is not drawn.
   */
  loadCommissions?: () => Promise<readonly CommissionRecord[]>;
  /** The partner sells to the client and reports claims for them. */
  canAssist?: boolean;
  /** The person may report claims for customers. */
  canReportClaim?: boolean;
}

/** A client's policy, as agents and brokers look after it. */
export function PartnerPolicyDetail(props: Props) {
  const { portal, loadCommissions } = props;
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const policy = useListRecord(PartnerBook[portal].policies, id, 'policies');
  // This asks for the claims of the whole book. They are narrowed to this policy by `policy_id`
  // just before they are handed to the content.
  const claims = useLoad(PartnerBook[portal].claims, [], 'claims');
  // A missing loader gives null and not undefined, which keeps "this portal has no commissions to
  // show" apart from "not loaded yet". Both hide the card. The result is not part of the screen's
  // record, so the policy does not wait for it.
  const commissions = useLoad(
    async () => (await loadCommissions?.()) ?? null,
    [loadCommissions],
    'commissions',
  );
  return (
    <DetailScreen
      title={policy.data?.policy_number ?? t('pdPolicy')}
      subtitle={policy.data?.customer_name ?? undefined}
      record={together(policy, claims)}
      loadingLabel={t('policiesLoading')}
      missingTitle={t('pdNotFound')}
      missingMessage={t('pdNotFoundBody')}
      retryMissing={false}
    >
      {(shown) => (
        <PolicyContent
          {...props}
          policy={shown}
          claims={{ ...claims, data: claims.data?.filter(({ policy_id }) => policy_id === id) }}
          commissions={commissions.data}
        />
      )}
    </DetailScreen>
  );
}

interface ContentProps extends Props {
  policy: PartnerPolicy;
  /**
   * The rows are already those of this policy. While the claims are not loaded, `data` stays
   * undefined and does not become an empty list, which would read as a policy without claims.
   */
  claims: Pick<LoadState<readonly PartnerClaim[]>, 'data' | 'error' | 'reload'>;
  commissions: readonly CommissionRecord[] | null | undefined;
}

function PolicyContent({ policy, claims, commissions, ...props }: ContentProps) {
  const { t, td, date } = useTranslation();
  // A right that the caller does not mention counts as not granted. The two are separate:
  // canAssist is asked for both renewals and claims, canReportClaim for claims alone.
  const { portal, canAssist = false, canReportClaim = false } = props;
  const { id, customer_id, customer_name, status, line_code } = policy;
  // Links are built from the current portal, so `claims/7` becomes `/${portal}/claims/7` and the
  // reader stays in the portal they came from. Pass the path without a leading slash.
  const to = (href: string) => `/${portal}/${href}` as Href;

  // The path is fixed to the agents' sale and does not follow `portal`. The button that calls this
  // is drawn only when isRenewable accepts the policy, which it does not do without canAssist or
  // for a policy with no customer. `renewalOf` carries the id of the old policy, so the new sale
  // can be tied to it.
  const renew = () =>
    router.push({
      pathname: '/agent/sales/new',
      params: { customerId: customer_id ?? '', line: line_code ?? '', renewalOf: id },
    });
  // The customer goes along, so that only their policies are asked for.
  const reportClaim = () =>
    router.push({
      pathname: `/${portal}/claims/new`,
      params: { policyId: id, ...(customer_id && { customerId: customer_id }) },
    });

  return (
    <>
      <Card feature>
        <StatusChip
          label={td(`policyStatus_${status}`, status)}
          tone={status === 'ACTIVE' ? 'success' : 'info'}
        />
        <Text type="pageTitle">{fcfa(policy.premium_minor)}</Text>
        <InfoRow label={t('pcInsurer')} value={policy.carrier_name ?? '—'} />
        <InfoRow label={t('pcProduct')} value={line_code ? td(`line_${line_code}`, line_code) : '—'} />
        <InfoRow label={t('pdStarts')} value={date(policy.coverage_starts_at)} />
        <InfoRow label={t('pdEnds')} value={date(policy.coverage_ends_at)} />
        <InfoRow label={t('pdIssued')} value={date(policy.issued_at)} />
      </Card>
      {commissions && (
        <SaleCommissionCard
          rows={commissions}
          sale={{ policyId: id, premiumMinor: policy.premium_minor }}
          onOpen={(commission) => router.push(to(`commissions/${commission}`))}
        />
      )}
      {customer_id && (
        <RecordRow
          card
          icon="contact"
          title={customer_name ?? t('pcCustomer')}
          subtitle={t('pdOpenCustomer')}
          to={to(`clients/${customer_id}`)}
        />
      )}
      {hasRenewal(policy) && (
        <Section title={t('pdRenewal')}>
          <Card>
            <Text>{renewalText(t, policy.coverage_ends_at)}</Text>
            {isRenewable(policy, canAssist) && (
              <Button label={t('pdStartRenewal')} hint={t('pdStartRenewalHint')} onPress={renew} />
            )}
          </Card>
        </Section>
      )}
      <Section title={t('claims')}>
        <Card>
          <InlineState record={claims} loadingLabel={t('claimsLoading')} empty={t('pdNoClaims')}>
            {(rows) =>
              rows.map((claim) => (
                <RecordRow
                  key={claim.id}
                  icon="shield-alert"
                  title={claim.claim_number ?? '—'}
                  subtitle={joined(
                    claim.estimated_loss_minor != null && fcfa(claim.estimated_loss_minor),
                    claim.submitted_at && date(claim.submitted_at),
                  )}
                  status={td(`claimStatus_${claim.status}`, claim.status)}
                  to={to(`claims/${claim.id}`)}
                />
              ))
            }
          </InlineState>
          {isClaimable(policy, canAssist, canReportClaim) && (
            <Button variant="secondary" label={t('pdAssistClaim')} onPress={reportClaim} />
          )}
        </Card>
      </Section>
      {customer_id && <ClientDocumentsCard portal={portal} customerId={customer_id} policyId={id} />}
      <Text type="meta" color={colors.neutral600}>
        {t('pdPaymentNotice')}
      </Text>
    </>
  );
}
