/*
 * Shows the end of a successful purchase: the policy's main facts, what can be done with it, the
 * receipt and a way to support. The purchase gives the product and insurer, and fills in dates
 * that the policy lacks. Opening the certificate runs through useCertificate, whose busy flag and
 * message come back into the tiles and the line below them.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { BrandArt } from '@/ui/art/BrandArt';
import { ActionTile } from '@/ui/brand/ActionTile';
import { Banner } from '@/ui/brand/Banner';
import { DetailRow } from '@/ui/brand/DetailRow';
import { HeroCard } from '@/ui/brand/HeroCard';
import { useFormatters } from '@/ui/data/useFormatters';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { CertificateCard } from './CertificateCard';
import { ReceiptCard } from './ReceiptCard';
import { useCertificate } from './useCertificate';

interface Props {
  /**
   * May be unknown; it is handed on to the receipt card together with the payment's id.
   */
  proposalId: string | undefined;
  purchase: PurchaseRecord;
  /**
   * Not nullable, unlike the field on the purchase: the caller has to check that a policy exists
   * before it renders this.
   */
  policy: NonNullable<PurchaseRecord['policy']>;
}

/** The policy that was bought, with its certificate and the receipt. */
export function IssuedPolicy({ proposalId, purchase, policy }: Props) {
  const { t, td } = useTranslation();
  const { date } = useFormatters();
  // Called here and not in the tile, because the tile needs its busy flag and the text below the
  // tiles its message.
  const certificate = useCertificate(policy.id, purchase.product_name ?? undefined);
  const { product_name: product, carrier_name: carrier } = purchase;
  // A missing number becomes an empty text, since it goes into the share message and may have to
  // serve as the title.
  const number = policy.policy_number ?? '';

  // Product and insurer may be null on the purchase, so the message gets empty texts for them
  // rather than the word "null".
  const share = () =>
    shareText(t('cfShareMessage', { number, product: product ?? '', carrier: carrier ?? '' }));

  // The title falls back to the policy number when there is no product name. Cover dates are taken
  // from the policy first and from the purchase when the policy has none. Viewing the policy
  // replaces this screen, so going back does not return to it, while support is pushed on top and
  // does lead back here.
  return (
    <>
      <HeroCard
        icon="shield-check"
        compact
        title={product || number}
        provider={carrier}
        mark={useInsurerMark()({ carrier_name: carrier })}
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
      <Text color={colors.neutral700}>{t('docOpenOnce')}</Text>
      <View style={styles.tiles}>
        <ActionTile
          icon="eye"
          label={t('viewPolicy')}
          style={styles.tile}
          onPress={() => router.replace({ pathname: '/policy/[id]', params: { id: policy.id } })}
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

/**
 * The tiles wrap onto a new row when the screen cannot hold them side by side at their least width
 * of 96.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  tile: { flexDirection: 'column', minWidth: 96, paddingHorizontal: space.x1 },
});
