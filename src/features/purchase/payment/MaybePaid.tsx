import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { num } from '@/core/domain/num';
import { proposalProductName } from '@/core/domain/proposals';
import { paymentStatusInfo } from '@/core/domain/statuses';
import { type Money, moneyOf } from '@/core/purchase/moneyOf';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { useReturn } from '@/ui/data/useReturn';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { underWay } from './purchaseUnderWay';
import type { MaybePaidError } from './samePurchase';

interface Props {
  error: MaybePaidError;
  /** Pays, once the other payment has failed or the person has said that it is for something else. */
  onPay: (() => void) | undefined;
}

/** In place of an error: another payment may be for the same, and only the person can tell. */
export function MaybePaid({ error, onPay }: Props) {
  const { t, language } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const { application, payment, deny } = error;
  const { proposalId } = error.underWay;
  // It may have moved on while the person looked at it. Once it has failed or gone back, nothing is left to ask.
  const [latest, setLatest] = useState<Money | null>(null);
  useReturn(() => void moneyOf(proposalId).then(setLatest, () => {}));
  const found = latest ? underWay(proposalId, latest) : error.underWay;
  const status = latest?.payment?.status ?? payment.status;
  const product = application ? proposalProductName(application, language) : payment.product_name;
  const insurer =
    application?.carrier_name || application?.offer?.carrier?.party?.display_name || payment.carrier_name;
  const insured = application?.vehicle_label || application?.risk_summary;
  return (
    <Card>
      {found && (
        <>
          <Text type="cardTitle" role="alert">
            {t('mpTitle')}
          </Text>
          <Text>{t('mpBody')}</Text>
        </>
      )}
      <View style={styles.payment}>
        <StatusChip {...paymentStatusInfo(status, language)} />
        <Text type="label">{[product, insurer].filter(Boolean).join(' · ') || t('insurancePolicy')}</Text>
        {insured && <Text type="meta">{insured}</Text>}
        <Text type="meta" color={colors.neutral700}>
          {`${xaf(num(payment.amount_minor))} · ${dateTime(payment.created_at)}`}
        </Text>
      </View>
      {found ? (
        <>
          <Button
            label={t('mpSee')}
            onPress={() => router.push({ pathname: found.screen, params: { proposalId, asked: '1' } })}
          />
          <Button
            variant="tertiary"
            label={t('mpOther')}
            onPress={() => {
              deny();
              onPay?.();
            }}
          />
        </>
      ) : (
        <Button label={t('qtContinuePayment')} onPress={onPay} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ payment: { gap: space.x1, alignItems: 'flex-start' } });
