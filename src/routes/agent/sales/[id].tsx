/*
 * Follows one assisted sale from quote to policy and lets the agent ask the client for payment or
 * give the sale up. The page loads the record once and passes it to four sections, which take
 * their conditions from saleStage so that they agree on where the sale stands. The payment section
 * hands changed records back through setData, which redraws the other sections without another
 * load.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { AgentApi, type SaleRecord } from '@/core/api/agent';
import { isProviderNotConfigured } from '@/core/domain/errors';
import { ProviderNotConfigured } from '@/features/purchase/payment/ProviderNotConfigured';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { askClientToPay, giveUpSale } from '@/partner/agent/paymentPrompt';
import { saleStage } from '@/partner/agent/saleStage';
import { saleProductName } from '@/partner/saleProducts';
import { DetailRow } from '@/ui/brand/DetailRow';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { goBack } from '@/ui/goBack';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { InSight } from '@/ui/kit/InSight';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Step } from '@/ui/kit/Step';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * Owns the loaded sale. Its sections get the record as a prop and hold no copy of it, so a reload
 * or a setData reaches them together.
 */
export default function AgentSaleDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // The id stands in the dependency list because the loader closes over it; another id must load
  // another sale.
  const sale = useLoad(() => AgentApi.sale(id), [id], 'sales');

  // SalePayment is keyed by the id: if the route changes to another sale, it is mounted anew and
  // the errors or running state of the earlier sale are dropped. The refresh button keeps the
  // record on screen and puts a load error beneath itself.
  return (
    <DetailScreen
      title={t('agAssistedSaleTitle')}
      subtitle={({ customer_name }) => customer_name ?? undefined}
      record={sale}
    >
      {(record) => (
        <>
          <SaleSummary sale={record} />
          <SaleProgress sale={record} />
          <Button
            variant="secondary"
            icon="refresh-cw"
            label={t('refresh')}
            loading={sale.loading}
            onPress={sale.reload}
          />
          <ErrorNotice error={sale.error} />
          <SaleRecords sale={record} />
          <SalePayment key={id} sale={record} show={sale.setData} />
          <Text type="meta" color={colors.neutral600}>
            {t('agPaymentConfirmedByBackend')}
          </Text>
        </>
      )}
    </DetailScreen>
  );
}

/**
 * Heads the page with status, product, premium and payment facts. The status text comes from
 * sale.status, but its colour comes from saleStage.
 */
function SaleSummary({ sale }: { sale: SaleRecord }) {
  const { t, td, date } = useTranslation();
  const { issued, failed, awaitsPolicy } = saleStage(sale);
  // The order decides: an issued sale is 'success' even if another flag is set, then a missing
  // policy or a failed payment gives 'warning', and what remains is 'info'.
  const tone = issued ? 'success' : awaitsPolicy || failed ? 'warning' : 'info';
  return (
    <Card feature>
      <StatusChip label={td(`saleStatus_${sale.status}`, sale.status)} tone={tone} />
      <Text type="cardTitle">{saleProductName(t, sale.product)}</Text>
      <Text type="pageTitle">{fcfa(sale.premium_minor)}</Text>
      <DetailRow label={t('slClientPhone')} value={sale.payment_phone_e164} />
      <DetailRow
        label={t('slPayment')}
        value={sale.payment_status && td(`paymentStatus_${sale.payment_status}`, sale.payment_status)}
      />
      <DetailRow label={t('slVerifiedAt')} value={date(sale.payment_verified_at, true)} />
    </Card>
  );
}

/**
 * Draws the four steps and, below them, a card for a sale that awaits its policy or whose payment
 * failed. The first step is complete without a check, since a sale that can be opened here has its
 * quote. An empty failure reason gives way to a standard text.
 */
function SaleProgress({ sale }: { sale: SaleRecord }) {
  const { t } = useTranslation();
  const { asked, paid, issued, failed, awaitsPolicy } = saleStage(sale);
  return (
    <>
      <DetailSection title={t('slProgress')}>
        <View>
          <Step label={t('slQuoted')} complete />
          <Step label={t('slPaymentRequested')} complete={asked} />
          <Step label={t('slPaymentVerified')} complete={paid} />
          <Step label={t('slIssued')} complete={issued} />
        </View>
      </DetailSection>
      {awaitsPolicy && (
        <Card>
          <Text type="cardTitle">{t('slIssuancePending')}</Text>
          <Text>{t('slIssuancePendingBody')}</Text>
        </Card>
      )}
      {failed && (
        <Card>
          <Text type="cardTitle" color={colors.dangerText}>
            {t('slPaymentFailed')}
          </Text>
          <Text>{sale.payment_failure_reason || t('slPaymentFailedBody')}</Text>
        </Card>
      )}
    </>
  );
}

/** What the sale led to: the application, the policy and the agent's commission. */
function SaleRecords({ sale }: { sale: SaleRecord }) {
  const { t, td } = useTranslation();
  const { issued } = saleStage(sale);
  // The application, the policy and the commission status may each be missing; the parts below are
  // drawn according to what is there.
  const { proposal_id, policy_id, commission_minor, commission_status } = sale;
  // The status may be missing. It is filtered out before the join below, so that no separator is
  // left hanging after the amount.
  const commission = [
    fcfa(commission_minor),
    commission_status && td(`commissionStatus_${commission_status}`, commission_status),
  ];
  // With a policy id the button opens that policy. An issued sale without an id leads to the
  // policy list instead, and a sale that is neither gets no policy button. Until the sale is
  // issued, the commission is labelled as an estimate and the ledger is not offered.
  return (
    <>
      {proposal_id && (
        <Button
          variant="secondary"
          label={t('slOpenProposal')}
          onPress={() => router.push('/agent/proposals')}
        />
      )}
      {policy_id ? (
        <Button
          label={t('slOpenPolicy')}
          onPress={() => router.push({ pathname: '/agent/policies/[id]', params: { id: policy_id } })}
        />
      ) : (
        issued && <Button label={t('slOpenPolicies')} onPress={() => router.push('/agent/policies')} />
      )}
      <DetailSection title={t('agCommissions')}>
        <DetailRow
          label={t(issued ? 'slCommissionAccrual' : 'slCommissionEstimated')}
          value={commission.filter(Boolean).join(' · ')}
        />
        {issued && (
          <Button variant="secondary" label={t('pcLedger')} onPress={() => router.push('/agent/wallet')} />
        )}
      </DetailSection>
    </>
  );
}

/**
 * Offers the payment request and the way out of the sale. Both actions pass their result to the
 * page through show.
 */
function SalePayment({ sale, show }: { sale: SaleRecord; show: (sale: SaleRecord) => void }) {
  const { t } = useTranslation();
  // Two separate actions, so that each button has its own spinner and its own error; each button
  // is disabled while the other action runs.
  const asking = useAction();
  const leaving = useAction();
  const { paid, failed, waits } = saleStage(sale);
  // A paid sale can be neither asked for again nor given up here. The return has to stay below the
  // hooks, because React needs the same hooks in the same order at each render.
  if (paid) return null;

  const giveUp = () =>
    leaving.run(() => giveUpSale(sale, show), {
      ask: { title: t('slGiveUpTitle'), body: t('slGiveUpBody'), confirm: t('slGiveUp'), danger: true },
      // The page is left only if giveUpSale answers with a truthy value; otherwise the agent stays
      // on the sale.
      after: (isGivenUp) => isGivenUp && goBack('/agent'),
    });

  // While the sale waits, the request button is disabled and the give-up button is not drawn.
  // After a failed payment the same request button is labelled as a retry. An error about a
  // provider that is not configured gets its own panel in place of the ordinary message.
  return (
    <>
      <Button
        label={t(failed ? 'slRetryPayment' : 'agSendPaymentRequest')}
        loading={asking.running}
        disabled={waits || leaving.running}
        onPress={() => asking.run(() => askClientToPay(sale, show))}
      />
      {isProviderNotConfigured(asking.error) ? (
        <InSight>
          <ProviderNotConfigured isSeller />
        </InSight>
      ) : (
        <ActionError error={asking.error} />
      )}
      {!waits && (
        <Button
          variant="tertiary"
          label={t('slGiveUp')}
          loading={leaving.running}
          disabled={asking.running}
          onPress={giveUp}
        />
      )}
      <ActionError error={leaving.error} />
    </>
  );
}
