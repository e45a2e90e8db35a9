/*
 * Draws the top card of an insurer's page: mark, name, verification, licence, and a row of buttons
 * for calling, writing, visiting the website or getting directions. The facts come from two
 * sources: the institution record gives names and licence, while the directory gives the
 * verification and the contacts. `Ways` turns the contacts into links and shows only those that
 * exist.
 */
import { StyleSheet, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { mapsLink } from '@/platform/mapsLink';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { useIsNarrow } from '@/ui/useColumns';
import { BranchChip } from '../BranchChip';
import { type DirectoryInfo, verificationText } from '../registerEntry';
import { directionsText, firstCallable } from './insurerFacts';

interface Props {
  insurer: InstitutionRecord;
  directory: DirectoryInfo;
}

/** Who the insurer is, how far that has been checked, and the ways to reach them. */
export function InsurerHero({ insurer, directory }: Props) {
  const { t, language } = useTranslation();
  const isNarrow = useIsNarrow();
  const { name, legal_name, branch, canonical_id } = insurer;
  // Both flags must be exactly `true`: a licence on an entry outside the official register isn't
  // shown, nor is one that is unknown.
  const isLicensed = insurer.is_official_register === true && insurer.licensed === true;
  const badge = directory.verification;
  // The directory's verification comes first and the licence stands in for it. With neither, this
  // is false or empty and the pill is left out.
  const verified = badge ? verificationText(badge, language, t) : isLicensed && t('licensedStatus');

  // The licence chip needs `badge` as well, because without one the pill beneath the name already
  // says "licensed" and the card would say it twice. The legal name appears only if it differs
  // from the name by more than upper and lower case. The picture in the corner is hidden from
  // screen readers, takes no touches, and is dropped on narrow screens.
  return (
    <Card feature style={styles.card}>
      {!isNarrow && (
        <View aria-hidden pointerEvents="none" style={styles.art}>
          <Picture source={require('../../../../assets/brand/header_network.webp')} style={styles.network} />
        </View>
      )}
      <View style={styles.top}>
        <View style={styles.mark}>
          <InstitutionMark size={64} {...markOf(insurer)} />
        </View>
        <View style={styles.names}>
          <Text type="sectionTitle" role="heading" aria-level={1}>
            {name}
          </Text>
          {verified && (
            <View style={styles.pill}>
              <Icon name="shield-check" size={16} color={colors.successText} />
              <Text type="caption" color={colors.successText} style={styles.shrink}>
                {verified}
              </Text>
            </View>
          )}
        </View>
      </View>
      {legal_name && legal_name.toLowerCase() !== name.toLowerCase() && (
        <Text color={colors.neutral700}>{legal_name}</Text>
      )}
      <ChipRow>
        <BranchChip branch={branch} />
        {badge && isLicensed && <StatusChip label={t('licensedStatus')} tone="success" />}
      </ChipRow>
      {canonical_id && (
        <Text type="meta" color={colors.neutral600} style={styles.number}>
          {t('canonicalId', { id: canonical_id })}
        </Text>
      )}
      <Ways directory={directory} />
    </Card>
  );
}

/**
 * Returns nothing when no contact is known, so no empty row is left in the card.
 */
function Ways({ directory }: { directory: DirectoryInfo }) {
  const { t } = useTranslation();
  const { emails, website, hq } = directory;
  // Icon, label and link of each button, in the order shown. A missing contact leaves its link
  // null or undefined: without emails, `emails[0]` is undefined and no "mailto:" is built around
  // it.
  const ways: readonly [IconName, CopyKey, string | null | undefined][] = [
    ['phone', 'insurerCall', firstCallable(directory)],
    ['mail', 'insurerEmail', emails[0] && `mailto:${emails[0]}`],
    ['globe', 'insurerWebsite', website],
    ['map-pin', 'insurerDirections', hq && mapsLink(directionsText(hq))],
  ];
  // Drops the entries without a link. TypeScript doesn't narrow the tuple through this filter,
  // hence the `?? ''` at `openLink`, which doesn't come into play for the entries kept.
  const open = ways.filter(([, , link]) => link);
  if (open.length === 0) return null;
  return (
    <View style={styles.ways}>
      {open.map(([icon, label, link]) => (
        <Press key={label} label={t(label)} onPress={() => openLink(link ?? '')} style={styles.way}>
          <View style={styles.circle}>
            <Icon name={icon} size={22} color={colors.blue600} />
          </View>
          <Text type="caption" numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.centred}>
            {t(label)}
          </Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * `overflow` on the card clips the corner picture to its rounded edge. The buttons share the width
 * evenly up to 96 each, and the circle's radius is half its size of 48.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  art: { position: 'absolute', top: 0, right: 0 },
  network: { width: 88, height: 88, opacity: 0.25 },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.x4 },
  mark: {
    borderRadius: radius.card,
    backgroundColor: colors.white,
    shadowColor: colors.navy950,
    shadowOpacity: 0.1,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    elevation: 2,
  },
  names: { flex: 1, gap: space.x2 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.x1,
    paddingHorizontal: space.x2,
    paddingVertical: space.x1,
    borderRadius: radius.pill,
    backgroundColor: colors.successSoft,
  },
  shrink: { flexShrink: 1 },
  number: { fontVariant: ['tabular-nums'] },
  // Into the card's edges: "Directions" needs the room on a small phone.
  ways: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: -space.x3 },
  way: { flex: 1, maxWidth: 96, alignItems: 'center', gap: space.x2 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue50,
  },
  centred: { textAlign: 'center' },
});
