import { validityLeft } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useNow } from '@/features/purchase/offers/useNow';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import type { Renewal } from './useRenewal';

interface Props {
  renewal: Renewal;
  /** Whose price the screen is about. */
  offer?: OfferRecord | null;
  /** The screen says in its own way that the price is being asked for. */
  quiet?: boolean;
}

/** Why there is no price to go on with, and the way to one; nothing while there is one. */
export function RenewalPriceNotice({ renewal, offer, quiet = false }: Props) {
  const { t } = useTranslation();
  const now = useNow();
  const { result, offers, busy, error, isExpired, prepare } = renewal;
  const isOld = isExpired || (offer ? validityLeft(offer.valid_until, now).expired : false);
  const again = (
    <Button
      variant="secondary"
      icon="refresh-cw"
      label={t('rnRetryQuote')}
      loading={busy}
      onPress={() => void prepare()}
    />
  );
  return (
    <>
      {busy && !result && !quiet && <LoadingState label={t('rqPreparing')} />}
      {Boolean(error) && (
        <ErrorCard
          error={error}
          fallback={t('renewUnavailable')}
          retryLabel={t('rnRetryQuote')}
          onRetry={() => void prepare()}
        />
      )}
      {result && offers.length === 0 && (
        <Card>
          <Text>{t('rnNoOffers')}</Text>
          {again}
        </Card>
      )}
      {offers.length > 0 && isOld && !error && (
        <Card>
          <Text role="alert" color={colors.dangerText}>
            {t('ofExpiredBody')}
          </Text>
          {again}
        </Card>
      )}
    </>
  );
}
