/*
 * Groups the offers by insurer and shows a row for each, with its mark, its number of offers and
 * its lowest price. Pressing a row narrows the list of offers to that insurer or lifts this again.
 * The card does not hold the choice: it reports the insurer's id and draws whatever selection the
 * parent passes back.
 */
import { StyleSheet, View } from 'react-native';
import { num } from '@/core/domain/num';
import { insurerSummary } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { pressedState } from '@/ui/kit/chosenState';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, radius, space, type } from '@/ui/theme';

interface Props {
  /**
   * Should be the offers before narrowing by insurer. Given a narrowed list, the card would lose
   * the rows of the insurers not chosen, and with them the way to add one.
   */
  offers: readonly OfferRecord[];
  /** The insurers to which the list of offers is narrowed. */
  selected: readonly string[];
  /**
   * Called with the id for both choosing and unchoosing; the parent decides which it is by what is
   * already selected.
   */
  onToggle: (carrierId: string) => void;
  /** Others still work out their price. */
  awaitsMore: boolean;
}

/** Who answered, and from which price on. */
export function InsurersCard({ offers, selected, onToggle, awaitsMore }: Props) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  // The hook runs once here and gives a function that can be called for each row. Calling the hook
  // itself inside the map would vary the number of hooks with the insurers.
  const markOf = useInsurerMark();
  const insurers = insurerSummary(offers);
  // Stands after the hooks, so that they run in the same order whether or not there are insurers.
  if (insurers.length === 0) return null;

  // The closing note about a single insurer appears only when no more answers are awaited, because
  // a second insurer could still join. The heading counts insurers and offers apart: two insurers
  // with three offers give 2 and 3.
  return (
    <Card>
      <SectionHeading
        icon="building-2"
        title={t('ofInsurersAnswered', { insurers: insurers.length, offers: offers.length })}
      />
      {insurers.map(({ carrierId, name, offers: count, cheapest }) => {
        // The selection is shown by the row's border and fill and also passed on as its pressed
        // state, so it does not rest on colour alone.
        const isSelected = selected.includes(carrierId);
        return (
          <Press
            key={carrierId}
            label={name}
            {...pressedState(isSelected)}
            accessibilityHint={t('ofInsurerFilterHint')}
            onPress={() => onToggle(carrierId)}
            style={[styles.row, isSelected && styles.selected]}
          >
            <InstitutionMark size={40} {...markOf(cheapest)} />
            <View style={styles.texts}>
              <Text type="label">{name}</Text>
              <Text type="meta" color={colors.neutral600}>
                {`${t('ofInsurerOffers', { count })} · `}
                <Text style={styles.from}>{t('ofFrom', { amount: xaf(num(cheapest.total_minor)) })}</Text>
              </Text>
            </View>
            <Icon name="chevron-right" color={colors.neutral500} />
          </Press>
        );
      })}
      {insurers.length === 1 && !awaitsMore && (
        <Text type="meta" color={colors.neutral600}>
          {t('ofSingleInsurer')}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x3,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.control,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  texts: { flex: 1, gap: space.x1 },
  from: { fontFamily: type.cardTitle.fontFamily },
});
