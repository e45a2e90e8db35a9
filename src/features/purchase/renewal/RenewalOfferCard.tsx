/*
 * Shows one renewal offer as a card that can be picked, opened for details and accepted. Whether
 * it is picked, expanded or best comes in as props, and three callbacks report presses to the
 * parent, which has to change those props. The coverage is normalized once and feeds the excess,
 * the cover names and the small print, while the validity feeds the costs and the actions. Head
 * draws the insurer and the price from the same props.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeCoverage } from '@/core/domain/coverage';
import { num } from '@/core/domain/num';
import { COVER_LEVEL_KEYS } from '@/core/domain/offerComparison';
import { carrierRating, coverLevel, providerName, validityLeft } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { localized } from '@/core/domain/text';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { CoverNames } from '@/features/purchase/offers/CoverNames';
import { OfferActions } from '@/features/purchase/offers/OfferActions';
import { OfferCosts } from '@/features/purchase/offers/OfferCosts';
import { OfferSmallPrint } from '@/features/purchase/offers/OfferSmallPrint';
import { useNow } from '@/features/purchase/offers/useNow';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { MetaGrid } from '@/ui/brand/MetaGrid';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { chosenState } from '@/ui/kit/chosenState';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';

interface Props {
  offer: OfferRecord;
  /** The offers among which its cover is rated. */
  all: readonly OfferRecord[];
  picked: boolean;
  /**
   * Adds the costs and the small print, and asks CoverNames for all names.
   */
  expanded: boolean;
  /** Of the insurer who covers the person now. */
  current: boolean;
  /**
   * Wins over current for the chip, but gives way to picked for the border.
   */
  best: boolean;
  /**
   * Null leaves out the line of dates; the twelve-month entry in the grid stays.
   */
  period: { start: string; end: string } | null;
  onToggle: () => void;
  /** Takes the offer and goes on. */
  onSelect: () => void;
  onPick: () => void;
}

/** One insurer's offer to renew a policy. */
export function RenewalOfferCard(props: Props) {
  const { offer, all, picked, expanded, best, period, onToggle, onSelect, onPick } = props;
  const { t, language } = useTranslation();
  const { xaf, range } = useFormatters();
  const coverage = normalizeCoverage(offer.coverage_snapshot, language);
  // Judged against the time from useNow; one result supplies both the label in the costs and the
  // expired flag for the actions.
  const validity = validityLeft(offer.valid_until, useNow(), language);

  // The radio spans head, figures and cover names, while the actions stand outside it as controls
  // of their own. The picked style replaces the best one instead of adding to it. An excess of 0
  // is printed as an amount; only null reads as not stated.
  return (
    <Card style={picked ? styles.picked : best && styles.best}>
      <Press
        role="radio"
        label={providerName(offer, language)}
        {...chosenState(picked)}
        onPress={onPick}
        style={styles.choice}
      >
        <Head {...props} />
        <MetaGrid
          columns={3}
          items={[
            {
              icon: 'shield-check',
              label: t('ofCoverLevel'),
              value: t(COVER_LEVEL_KEYS[coverLevel(offer, all)]),
            },
            {
              icon: 'coins',
              label: t('sumExcess'),
              value: coverage.excessMinor === null ? t('sumNotStated') : xaf(coverage.excessMinor),
            },
            { icon: 'calendar', label: t('roPeriod'), value: t('roMonths12') },
          ]}
        />
        {period && (
          <Text type="meta" color={colors.neutral600}>
            {t('roPeriod') + colon(language) + range(period.start, period.end)}
          </Text>
        )}
        <CoverNames coverage={coverage} all={expanded} />
      </Press>
      {expanded && (
        <>
          <Rule />
          <OfferCosts offer={offer} validity={validity.label} />
          <OfferSmallPrint coverage={coverage} />
        </>
      )}
      <OfferActions
        expanded={expanded}
        onToggle={onToggle}
        best={best}
        expired={validity.expired}
        onSelect={onSelect}
      />
      {picked && (
        <View style={styles.line}>
          <Icon name="circle-check" size={18} color={colors.successText} />
          <Text type="label" color={colors.successText}>
            {t('roSelected')}
          </Text>
        </View>
      )}
    </Card>
  );
}

/**
 * Insurer on one side, chip and price on the other. It takes the card's whole props so that they
 * can be spread in, but reads only three of them.
 */
function Head({ offer, best, current }: Props) {
  const { t, language } = useTranslation();
  const { xaf } = useFormatters();
  const name = providerName(offer, language);
  const mark = useInsurerMark()(offer);
  // Null drops the star row; the check is against null, so a rating of 0 would still be shown.
  const rating = carrierRating(offer);
  // At most one chip is shown: an offer that is both best and from the current insurer gets the
  // best-value one. A product without a usable name is called by a general text.
  return (
    <View style={styles.head}>
      <View style={styles.insurer}>
        <InstitutionMark size={48} {...mark} />
        <View style={styles.names}>
          <Text type="label">
            {name}
            <View style={styles.verified}>
              <Icon name="badge-check" size={16} color={colors.blue600} />
            </View>
          </Text>
          <Text type="meta" color={colors.neutral600}>
            {localized(offer.product?.name, language) || t('insuranceOffer')}
          </Text>
          {rating !== null && (
            <View style={styles.line}>
              <Icon name="star" size={16} color={colors.gold500} />
              <Text type="meta" color={colors.neutral600}>
                {rating}
              </Text>
            </View>
          )}
        </View>
      </View>
      <View style={styles.price}>
        {best ? (
          <StatusChip label={t('roBestValue')} tone="warning" />
        ) : (
          current && <StatusChip label={t('roCurrentProvider')} tone="info" />
        )}
        <Text type="cardTitle" color={colors.blue700} style={styles.total}>
          {xaf(num(offer.total_minor))}
        </Text>
        <Text type="meta" color={colors.neutral600}>
          {t('roPerYear')}
        </Text>
      </View>
    </View>
  );
}

/**
 * The insurer asks for 150 and the price may take 46 percent. In a head 260 wide that is up to
 * 119.6, and 150 + 119.6 does not fit, so a price that wide wraps below, where its automatic left
 * margin keeps it at the right edge.
 */
const styles = StyleSheet.create({
  picked: { borderColor: colors.blue600, borderWidth: 1.5, backgroundColor: colors.blue50 },
  best: { borderColor: colors.gold500, borderWidth: 1.5 },
  choice: { gap: space.x3 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.x2 },
  // The price moves under a name that would break in the middle of its words.
  insurer: { flexGrow: 1, flexShrink: 1, flexBasis: 150, flexDirection: 'row', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
  verified: { width: 20, height: 16, paddingLeft: space.x1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  price: { maxWidth: '46%', marginLeft: 'auto', alignItems: 'flex-end', gap: space.x1 },
  total: { textAlign: 'right', fontVariant: ['tabular-nums'], fontFamily: type.display.fontFamily },
});
