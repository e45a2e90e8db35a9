/*
 * Shows one offer as a card: the insurer and the total, a line of ratings, a grid of four facts,
 * the cover names and the two actions. The coverage snapshot and the validity are worked out once
 * per render and passed down, so the grid, the details and the buttons agree with each other. The
 * card itself remembers just whether it is expanded. Comparison, selection and the current time
 * belong to the parent, which has to hand in a newer time before an offer can turn expired on
 * screen.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { normalizeCoverage } from '@/core/domain/coverage';
import { lineFamily } from '@/core/domain/lines';
import { num } from '@/core/domain/num';
import { COVER_LEVEL_KEYS } from '@/core/domain/offerComparison';
import {
  carrierClaimsDays,
  carrierRating,
  coverLevel,
  providerName,
  validityLeft,
} from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { localized } from '@/core/domain/text';
import type { StatusTone } from '@/core/domain/tones';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { MetaGrid } from '@/ui/brand/MetaGrid';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TickBox } from '@/ui/kit/TickBox';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';
import { CoverNames } from './CoverNames';
import { carrierVerified } from './carrierVerified';
import { OfferActions } from './OfferActions';
import { OfferDetails } from './OfferDetails';

interface Props {
  offer: OfferRecord;
  /** The offers among which its cover is rated. */
  all?: readonly OfferRecord[];
  /**
   * Sits at the left of the top row. When it is missing but the tick box is there, an empty view
   * takes its place, so that the tick box stays at the right edge.
   */
  badge?: { label: string; tone: StatusTone };
  /** The best value of its list. */
  best?: boolean;
  compareSelected?: boolean;
  /** Without it there is no tick box. */
  onToggleCompare?: () => void;
  onSelect: () => void;
  /**
   * Puts the select button of this card into its loading state.
   */
  selecting?: boolean;
  /**
   * Blocks the choice, not the reading: neither the details toggle nor the tick box receives it.
   */
  disabled?: boolean;
  /**
   * The moment against which valid_until is measured. It comes from outside, so cards that are
   * given the same value agree on what has expired.
   */
  now: number;
}

/** One insurer's priced offer. */
export function OfferCard({
  offer,
  all,
  badge,
  best = false,
  compareSelected = false,
  onToggleCompare,
  onSelect,
  selecting = false,
  disabled = false,
  now,
}: Props) {
  const { t, language } = useTranslation();
  const { xaf } = useFormatters();
  // Kept per card, so opening one leaves the others as they are. It also asks CoverNames for its
  // full list, besides showing the details.
  const [expanded, setExpanded] = useState(false);
  // One reading serves the excess in the grid, the cover names and the details. An excessMinor of
  // null means that no excess is stated and gets its own wording; an excess of 0 is still
  // formatted as an amount.
  const coverage = normalizeCoverage(offer.coverage_snapshot, language);
  // Carries both a wording and a flag. The flag sets the icon and tone of the validity entry and
  // blocks the select button; the wording goes to the grid and on to the details.
  const validity = validityLeft(offer.valid_until, now, language);
  // Amounts go through num before they are formatted, because the record may hold them as
  // something other than a number.
  const amount = (minor: unknown) => xaf(num(minor));

  // The top row is left out when there is neither a badge nor a tick box to put in it. The cover
  // level is relative to the list in all; when that list is missing or empty, the offer is rated
  // among itself alone, so that coverLevel is not handed an empty list.
  return (
    <Card style={best && styles.best}>
      {(badge || onToggleCompare) && (
        <View style={styles.top}>
          {badge ? <StatusChip {...badge} /> : <View />}
          {onToggleCompare && (
            <Pressable
              role="checkbox"
              aria-label={t('offerAddCompare')}
              aria-checked={compareSelected}
              onPress={onToggleCompare}
              hitSlop={8}
              style={styles.compare}
            >
              <TickBox checked={compareSelected} />
              <Text type="label">{t('offerCompare')}</Text>
            </Pressable>
          )}
        </View>
      )}

      <View style={styles.head}>
        <Insurer offer={offer} />
        <View style={styles.price}>
          {best && <StatusChip label={t('roBestValue')} tone="warning" />}
          <Text type="cardTitle" color={colors.blue700} style={styles.total}>
            {amount(offer.total_minor)}
          </Text>
          {/* A journey is insured once. */}
          {lineFamily(offer.product?.line_code) !== 'travel' && (
            <Text type="meta" color={colors.neutral600}>
              {t('ofPerYear')}
            </Text>
          )}
        </View>
      </View>
      <Rating offer={offer} />

      <MetaGrid
        columns={2}
        items={[
          {
            icon: 'shield-check',
            label: t('ofCoverLevel'),
            value: t(COVER_LEVEL_KEYS[coverLevel(offer, all?.length ? all : [offer])]),
          },
          {
            icon: 'coins',
            label: t('sumExcess'),
            value: coverage.excessMinor === null ? t('sumNotStated') : xaf(coverage.excessMinor),
          },
          { icon: 'wallet', label: t('sumPremium'), value: amount(offer.premium_minor) },
          {
            icon: validity.expired ? 'clock' : 'calendar',
            label: t('roValidity'),
            value: validity.label,
            tone: validity.expired ? 'danger' : undefined,
          },
        ]}
      />

      <CoverNames coverage={coverage} all={expanded} />

      {expanded && <OfferDetails offer={offer} coverage={coverage} validity={validity.label} />}

      <OfferActions
        expanded={expanded}
        onToggle={() => setExpanded(!expanded)}
        best={best}
        expired={validity.expired}
        selecting={selecting}
        disabled={disabled}
        onSelect={onSelect}
      />
    </Card>
  );
}

/**
 * The insurer's mark and name, with the product beneath. The name is pressed to open the insurer's
 * page, and a badge follows it when carrierVerified accepts the carrier. A product without a
 * usable name falls back to the general wording for an insurance offer.
 */
function Insurer({ offer }: { offer: OfferRecord }) {
  const { t, language } = useTranslation();
  // The nested carrier comes before the plain carrier_id. With neither of them a press does
  // nothing, as the route cannot be built without an id.
  const id = offer.carrier?.id ?? offer.carrier_id;
  const name = providerName(offer, language);
  // The hook returns a function, which is then called with the offer; what it gives is spread as
  // props onto InstitutionMark.
  const mark = useInsurerMark()(offer);

  return (
    <View style={styles.insurer}>
      <InstitutionMark size={56} {...mark} />
      <View style={styles.names}>
        <Press
          role="link"
          label={name}
          onPress={() => id && router.push({ pathname: '/institutions/insurer/[id]', params: { id } })}
          hitSlop={8}
        >
          <Text type="label" color={colors.blue700}>
            {name}
            {carrierVerified(offer.carrier) && (
              <View style={styles.verified}>
                <Icon name="badge-check" size={16} color={colors.blue600} />
              </View>
            )}
          </Text>
        </Press>
        <Text type="meta" color={colors.neutral600}>
          {localized(offer.product?.name, language) || t('insuranceOffer')}
        </Text>
      </View>
    </View>
  );
}

/**
 * One line of facts about the insurer, the rating first and then the days for claims, joined by a
 * dot. The star belongs to the rating, so it is missing when just the days are known. With neither
 * fact nothing is drawn.
 */
function Rating({ offer }: { offer: OfferRecord }) {
  const { t } = useTranslation();
  const rating = carrierRating(offer);
  const days = carrierClaimsDays(offer);
  // Compared with null and not tested for truth, so a claims time of 0 days would still be shown.
  const facts = [rating, days === null ? null : t('offerClaimsDays', { days })].filter(
    (fact) => fact !== null,
  );
  if (facts.length === 0) return null;
  return (
    <View style={styles.rating}>
      {rating !== null && <Icon name="star" size={16} color={colors.gold500} />}
      <Text type="meta" color={colors.neutral600} style={styles.shrink}>
        {facts.join(' · ')}
      </Text>
    </View>
  );
}

/**
 * The wrapping head and the basis of 150 on the insurer work together to move the price to a line
 * of its own, and the automatic left margin keeps it at the right edge there too. Changing one of
 * them alone can undo the effect.
 */
const styles = StyleSheet.create({
  best: { borderColor: colors.gold500, borderWidth: 1.5 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x2 },
  compare: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 32 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.x2 },
  // The price moves under a name that would break in the middle of its words.
  insurer: { flexGrow: 1, flexShrink: 1, flexBasis: 150, flexDirection: 'row', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
  verified: { width: 20, height: 16, paddingLeft: space.x1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  shrink: { flexShrink: 1 },
  price: { maxWidth: '46%', marginLeft: 'auto', alignItems: 'flex-end', gap: space.x1 },
  total: { textAlign: 'right', fontVariant: ['tabular-nums'], fontFamily: type.display.fontFamily },
});
