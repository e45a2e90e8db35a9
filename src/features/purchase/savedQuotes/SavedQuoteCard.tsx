import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { daysUntil, isExpiringSoon } from '@/core/domain/dates';
import { lineFamily, lineName } from '@/core/domain/lines';
import { num } from '@/core/domain/num';
import type { SavedQuoteSummary } from '@/core/domain/purchaseRecords';
import { quoteOutcome, quoteTone } from '@/core/domain/quotes';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { FamilyTile } from '../FamilyTile';
import { quoteStanding } from './savedQuoteList';

interface Props {
  quote: SavedQuoteSummary;
  isDeleting: boolean;
  /** Another quote is being deleted. */
  disabled: boolean;
  onDelete: () => void;
}

export function SavedQuoteCard({ quote, isDeleting, disabled, onDelete }: Props) {
  const { t, td, language } = useTranslation();
  const { xaf } = useFormatters();
  const { id, line_code, vehicle_label, product_name, offer_count } = quote;
  const family = lineFamily(line_code);
  const line = lineName(line_code, language);
  const insurer = useInsurerMark()({ ...quote, carrier_name: quote.carrier_name || quote.provider_name });
  const price = num(quote.lowest_total_minor);
  const outcome = quoteOutcome(quote);
  const isUrgent = !outcome && isExpiringSoon(quote.expires_at);
  const standing = quoteStanding(quote);

  return (
    <Card>
      <View style={styles.head}>
        <FamilyTile family={family} otherwise="clock" />
        <View style={styles.words}>
          <Text type="label">{line}</Text>
          {insurer.name ? (
            <InstitutionLine {...insurer} name={insurer.name} />
          ) : (
            <Text type="meta" color={colors.neutral600}>
              {quote.quote_number}
            </Text>
          )}
          {isUrgent ? (
            <StatusChip label={t('quotesExpiringSoon')} tone="warning" />
          ) : (
            <StatusChip label={td(`quoteStatus_${standing}`, standing)} tone={quoteTone(quote)} />
          )}
        </View>
      </View>
      <View style={styles.offer}>
        <View style={styles.name}>
          <Text type="cardTitle">{product_name || vehicle_label || line}</Text>
          {product_name && vehicle_label && (
            <Text type="meta" color={colors.neutral600}>
              {vehicle_label}
            </Text>
          )}
          {typeof offer_count === 'number' && (
            <Text type="meta" color={colors.neutral600}>
              {t('quotesOfferCount', { count: offer_count })}
            </Text>
          )}
        </View>
        {price !== null && (
          <View style={styles.price}>
            <Text type="label">
              {(offer_count ?? 0) > 1 ? t('quotesFromPrice', { price: xaf(price) }) : xaf(price)}
            </Text>
            {family !== 'travel' && (
              <Text type="meta" color={colors.neutral600}>
                {t('quotesPerYear')}
              </Text>
            )}
          </View>
        )}
      </View>
      <Dates quote={quote} isUrgent={isUrgent} />
      <View style={styles.actions}>
        <Button
          size="small"
          variant={quote.can_resume === false ? 'secondary' : 'gold'}
          label={t(quote.can_resume === false ? 'quotesViewQuote' : 'quotesResume')}
          onPress={() => router.push({ pathname: '/quotes/[id]', params: { id } })}
          style={styles.main}
        />
        <Button
          size="small"
          variant="secondary"
          label={t('quotesCompare')}
          onPress={() => router.push({ pathname: '/quote-comparison/[id]', params: { id } })}
          style={styles.action}
        />
        <Button
          size="small"
          variant="danger"
          label={t('quotesDelete')}
          loading={isDeleting}
          disabled={disabled}
          onPress={onDelete}
          style={styles.action}
        />
      </View>
    </Card>
  );
}

function Dates({ quote, isUrgent }: { quote: SavedQuoteSummary; isUrgent: boolean }) {
  const { t } = useTranslation();
  const { date } = useFormatters();
  const outcome = quoteOutcome(quote);
  const days = daysUntil(quote.expires_at);
  const validity = () => {
    if (outcome) return t(`quoteStatus_${outcome}`);
    if (days === null) return t('quotesValidUntil', { date: '—' });
    const isToday = date(quote.expires_at) === date(Date.now());
    return isToday ? t('quotesExpiresToday') : t('quotesExpiresIn', { days });
  };
  return (
    <View style={styles.dates}>
      <Icon name="calendar-days" size={16} color={colors.neutral600} />
      <Text type="meta" color={isUrgent ? colors.gold600 : colors.neutral600}>
        {validity()}
      </Text>
      {quote.created_at && (
        <Text type="meta" color={colors.neutral600}>
          {t('quotesSavedOn', { date: date(quote.created_at) })}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.x3 },
  words: { flex: 1, gap: space.x1 },
  offer: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: space.x1 },
  price: { alignItems: 'flex-end' },
  dates: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.x2 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  main: { flexBasis: '100%' },
  action: { flex: 1 },
});
