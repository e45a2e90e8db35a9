import { router } from 'expo-router';
import { useState } from 'react';
import { num } from '@/core/domain/num';
import { proposalProductName } from '@/core/domain/proposals';
import { paymentStatusInfo } from '@/core/domain/statuses';
import { type Money, moneyOf } from '@/core/purchase/moneyOf';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { useReturn } from '@/ui/data/useReturn';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { AskedRecord, AskFirst } from './AskFirst';
import { underWay } from './purchaseUnderWay';
import type { MaybePaidError } from './samePurchase';

interface Props {
  error: MaybePaidError;
  /** Pays, once the other payment has failed or the person has said that it is for something else. */
  onPay: (() => void) | undefined;
}

/** Another payment of the person may be for the same. */
export function MaybePaid({ error, onPay }: Props) {
  const { t, language } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const { application, payment } = error;
  const { proposalId } = error.underWay;
  // It may have moved on while the person looked at it. Once it has failed or gone back, nothing is left to ask.
  const [latest, setLatest] = useState<Money | null>(null);
  useReturn(() => void moneyOf(proposalId).then(setLatest, () => {}));
  const found = latest ? underWay(proposalId, latest) : error.underWay;
  const status = latest?.payment?.status ?? payment.status;
  const product = application ? proposalProductName(application, language) : payment.product_name;
  const insurer =
    application?.carrier_name || application?.offer?.carrier?.party?.display_name || payment.carrier_name;
  const record = (
    <AskedRecord
      status={paymentStatusInfo(status, language)}
      names={[product, insurer]}
      insured={application?.vehicle_label || application?.risk_summary}
      facts={`${xaf(num(payment.amount_minor))} · ${dateTime(payment.created_at)}`}
    />
  );
  if (!found) {
    return (
      <Card>
        {record}
        <Button label={t('qtContinuePayment')} onPress={onPay} />
      </Card>
    );
  }
  return (
    <AskFirst
      error={error}
      body={t('mpBody')}
      seeLabel={t('mpSee')}
      onSee={() => router.push({ pathname: found.screen, params: { proposalId, asked: '1' } })}
      onPay={onPay}
    >
      {record}
    </AskFirst>
  );
}
