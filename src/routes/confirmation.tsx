import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { useInsurance } from '@/core/purchase';
import { CertificateCard } from '@/features/purchase/payment/CertificateCard';
import type { PurchaseStage } from '@/features/purchase/payment/purchaseStage';
import { ReceiptCard } from '@/features/purchase/payment/ReceiptCard';
import { useCertificate } from '@/features/purchase/payment/useCertificate';
import { usePurchaseStatus } from '@/features/purchase/payment/usePurchaseStatus';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { BrandArt } from '@/ui/art/BrandArt';
import { ActionTile } from '@/ui/brand/ActionTile';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { DetailRow } from '@/ui/brand/DetailRow';
import { HeroCard } from '@/ui/brand/HeroCard';
import { Stepper } from '@/ui/brand/Stepper';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/icons';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';

export default function Confirmation() {
  const params = useLocalSearchParams<{ proposalId?: string }>();
  const heldId = useInsurance(({ proposal, payment }) => proposal?.id ?? payment?.proposal_id);
  const proposalId = params.proposalId || heldId || undefined;
  return <Purchase key={proposalId} proposalId={proposalId} />;
}

function Purchase({ proposalId }: { proposalId: string | undefined }) {
  const { t } = useTranslation();
  const { purchase, stage, error, refreshing, refresh } = usePurchaseStatus(proposalId, t('cfMissingRef'));
  const policy = stage === 'issued' ? purchase?.policy : null;

  return (
    <Screen
      footer={
        <CtaBar>
          {policy && (
            <Button icon="arrow-right" label={t('cfGoMyPolicy')} onPress={() => openPolicy(policy.id)} />
          )}
          {stage === 'payment failed' && (
            <Button
              icon="refresh-cw"
              label={t('payTryAgain')}
              onPress={() => router.replace({ pathname: '/checkout', params: { proposalId } })}
            />
          )}
          {!policy && (
            <Button
              variant={stage === 'payment failed' ? 'secondary' : 'primary'}
              label={t('cfRefresh')}
              loading={refreshing}
              onPress={refresh}
            />
          )}
          <Button
            variant="tertiary"
            label={t('cfGoPolicies')}
            onPress={() => router.replace('/(customer)/(tabs)/policies')}
          />
        </CtaBar>
      }
    >
      <BrandHeader back={false} right={null} />
      <Headline stage={stage} />
      <Stepper
        steps={[t('cfStepPaid'), t('cfStepIssuing'), t('cfStepIssued')]}
        current={policy ? 2 : stage === 'issuing' || stage === 'issuance failed' ? 1 : 0}
        done={Boolean(policy)}
        failed={stage === 'issuance failed' || stage === 'payment failed'}
      />
      {purchase && policy ? (
        <Issued proposalId={proposalId} purchase={purchase} policy={policy} />
      ) : (
        <Progress purchase={purchase} stage={stage} />
      )}
      {Boolean(error) && <ErrorCard error={error} fallback={t('cfUnavailable')} />}
    </Screen>
  );
}

const openPolicy = (id: string) => router.replace({ pathname: '/policy/[id]', params: { id } });

interface Words {
  title: CopyKey;
  subtitle: CopyKey;
  icon: IconName;
  color: string;
}

const headlines: Record<PurchaseStage, Words> = {
  issued: {
    title: 'cfCoveredTitle',
    subtitle: 'cfCoveredSubtitle',
    icon: 'check',
    color: colors.successText,
  },
  unknown: { title: 'cfVerifying', subtitle: 'cfInProgressBody', icon: 'clock', color: colors.blue600 },
  issuing: { title: 'cfInProgress', subtitle: 'cfInProgressBody', icon: 'clock', color: colors.blue600 },
  'issuance failed': {
    title: 'cfIssuanceFailedTitle',
    subtitle: 'errPaymentOkIssuanceFailed',
    icon: 'clock',
    color: colors.gold600,
  },
  paying: { title: 'ppAwaiting', subtitle: 'ppActivationNote', icon: 'clock', color: colors.blue600 },
  'payment failed': {
    title: 'payNotCompleted',
    subtitle: 'payFailedBody',
    icon: 'x',
    color: colors.danger,
  },
};

function Headline({ stage }: { stage: PurchaseStage }) {
  const { t } = useTranslation();
  const provider = useInsurance((state) => networkName(state.payment?.provider));
  const { title, subtitle, icon, color } = headlines[stage];
  const facts = { provider: provider || t('coNetwork'), status: t('payFailedDefault') };
  return (
    <View aria-live="polite" style={styles.headline}>
      <View style={styles.row}>
        <View style={[styles.badge, { backgroundColor: color }]}>
          <Icon name={icon} size={32} strokeWidth={3} color={colors.white} />
        </View>
        <View style={styles.words}>
          <Text role="heading" aria-level={1} maxFontSizeMultiplier={1.6} style={styles.title}>
            {t(title)}
          </Text>
          {stage === 'issued' && <BrandArt name="gold_swoosh" width={180} style={styles.swoosh} />}
        </View>
      </View>
      <Text>{t(subtitle, facts)}</Text>
      {stage === 'issued' && (
        <Text color={colors.neutral600}>{`${t('cfCoveredBody')} ${t('cfIssuedBody')}`}</Text>
      )}
    </View>
  );
}

interface IssuedProps {
  proposalId: string | undefined;
  purchase: PurchaseRecord;
  policy: NonNullable<PurchaseRecord['policy']>;
}

function Issued({ proposalId, purchase, policy }: IssuedProps) {
  const { t, td } = useTranslation();
  const { date } = useFormatters();
  const certificate = useCertificate(policy.id);
  const { product_name: product, carrier_name: carrier } = purchase;
  const number = policy.policy_number ?? '';

  const share = () =>
    shareText(t('cfShareMessage', { number, product: product ?? '', carrier: carrier ?? '' }));

  return (
    <>
      <HeroCard
        icon="shield-check"
        compact
        title={product || number}
        provider={carrier}
        chip={
          policy.status ? (
            <StatusChip label={td(`policyStatus_${policy.status}`, policy.status)} tone="success" />
          ) : undefined
        }
        lines={[product && `${t('cfProduct')} · ${product}`]}
        metaColumns={2}
        meta={[
          { icon: 'file-text', label: t('pdPolicyNumber'), value: number },
          {
            icon: 'calendar-days',
            label: t('cfValidFrom'),
            value: date(policy.coverage_starts_at ?? purchase.coverage_starts_at),
          },
          {
            icon: 'calendar-check',
            label: t('cfValidTo'),
            value: date(policy.coverage_ends_at ?? purchase.coverage_ends_at),
          },
        ]}
      >
        {Boolean(policy.certificate_number) && (
          <DetailRow icon="file-badge" label={t('pdCertificate')} value={policy.certificate_number} />
        )}
      </HeroCard>
      <CertificateCard />
      <View style={styles.tiles}>
        <ActionTile
          icon="eye"
          label={t('viewPolicy')}
          style={styles.tile}
          onPress={() => openPolicy(policy.id)}
        />
        <ActionTile
          icon="download"
          label={t('cfDownloadCert')}
          style={styles.tile}
          loading={certificate.busy}
          onPress={certificate.open}
        />
        <ActionTile icon="share-2" label={t('cfShare')} style={styles.tile} onPress={share} />
      </View>
      {certificate.message !== '' && (
        <Text type="meta" role="status" color={colors.neutral600}>
          {certificate.message}
        </Text>
      )}
      <ReceiptCard proposalId={proposalId} paymentId={purchase.payment?.id} />
      <Banner
        icon="headset"
        title={t('cfHelpTitle')}
        body={t('cfHelpBody')}
        onPress={() => router.push('/support/new')}
      />
      <BrandArt name="wave_ribbons_lux" width={320} />
    </>
  );
}

const chips: Partial<Record<PurchaseStage, CopyKey>> = {
  paying: 'paymentStatus_PROCESSING',
  'payment failed': 'paymentStatus_FAILED',
  issuing: 'policyStatus_PAID_PENDING_ISSUANCE',
  'issuance failed': 'policyStatus_PAID_PENDING_ISSUANCE',
};

function Progress({ purchase, stage }: { purchase: PurchaseRecord | undefined; stage: PurchaseStage }) {
  const { t } = useTranslation();
  return (
    <Card>
      <StatusChip
        label={t(chips[stage] ?? 'cfVerifying')}
        tone={stage === 'payment failed' ? 'danger' : 'warning'}
      />
      {Boolean(purchase?.product_name) && (
        <Text type="cardTitle">
          {[purchase?.product_name, purchase?.carrier_name].filter(Boolean).join(' · ')}
        </Text>
      )}
      <View style={styles.row}>
        <Icon name="sparkles" size={22} color={colors.gold500} />
        <Text style={styles.words}>{t('cfIssuedNote')}</Text>
      </View>
      {stage === 'issuance failed' && (
        <Button variant="secondary" label={t('contactSupport')} onPress={() => router.push('/support/new')} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  headline: { gap: space.x3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  badge: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
  title: type.pageTitle,
  swoosh: { alignItems: 'flex-start' },
  tiles: { flexDirection: 'row', gap: space.x2 },
  tile: { flexDirection: 'column', paddingHorizontal: space.x1 },
});
