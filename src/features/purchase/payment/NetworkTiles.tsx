/*
 * Offers the mobile-money operators as a group of radio tiles. The choice is held by the caller: a
 * tap reports the operator's code through onChange, and the tile looks selected once that value
 * comes back in. The same tiles can be shown read-only, to display a choice made earlier.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { networkName } from '@/core/domain/receipts';
import { useTranslation } from '@/i18n/useTranslation';
import { RadioDot } from '@/ui/kit/RadioDot';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { colors, operatorColors, radius, space, type } from '@/ui/theme';

/**
 * The codes also form the Network type below, which is why the list is declared as const: a new
 * entry here widens the type by itself.
 */
const networks = [
  {
    code: 'mtn_momo',
    label: 'rrMtn',
    sub: 'rrMtnSub',
    badge: 'MTN',
    ground: operatorColors.mtn,
    ink: colors.navy950,
  },
  {
    code: 'orange_money',
    label: 'rrOrange',
    sub: 'rrOrangeSub',
    badge: 'orange',
    ground: operatorColors.orange,
    ink: colors.white,
  },
] as const;

/** The code of a mobile-money operator, as payments carry it. */
export type Network = (typeof networks)[number]['code'];

interface Props {
  /**
   * A plain string rather than a Network, so a provider taken from a payment record can be passed
   * as it is. When it matches no tile, none is selected.
   */
  value?: string | null;
  onChange?: (network: Network) => void;
  disabled?: boolean;
  /** Shows the choice and takes no taps. */
  readOnly?: boolean;
}

export function NetworkTiles({ value, onChange, disabled = false, readOnly = false }: Props) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" style={styles.tiles}>
      {networks.map((network) => {
        // Both sides go through networkName, so a value selects a tile when the two resolve to the
        // same operator name, even if it is written differently from the code.
        const selected = networkName(value) === networkName(network.code);
        const look = [styles.tile, selected && styles.selected];
        // Shared by both forms of the tile, so they are announced alike. A read-only tile is not
        // reported as disabled, even when disabled is set too.
        const state = {
          role: 'radio' as const,
          'aria-label': t(network.label),
          'aria-checked': selected,
          // The phone says "selected"; a browser knows only "checked" for a radio.
          accessibilityState: { selected, disabled: disabled && !readOnly },
        };
        // The badge has a fixed size, so its text ignores the phone's font scale and shrinks when
        // long: "MTN" has 3 letters and stays at 12, "orange" has 6 and drops to 10.
        const content = (
          <>
            <View style={[styles.badge, { backgroundColor: network.ground }]}>
              <Text
                color={network.ink}
                maxFontSizeMultiplier={1}
                style={[styles.badgeText, network.badge.length > 3 && styles.longBadge]}
              >
                {network.badge}
              </Text>
            </View>
            <View style={styles.texts}>
              <Text type="label">{t(network.label)}</Text>
              <Text type="meta" color={colors.neutral600}>
                {t(network.sub)}
              </Text>
            </View>
            <RadioDot selected={selected} />
          </>
        );
        // A plain view cannot be pressed; accessible makes it a single element for screen readers,
        // as the pressable tile is.
        if (readOnly) {
          return (
            <View key={network.code} accessible {...state} style={look}>
              {content}
            </View>
          );
        }
        return (
          <Pressable
            key={network.code}
            {...state}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => onChange?.(network.code)}
            android_ripple={ripple()}
            style={[look, disabled && styles.disabled]}
          >
            {content}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A tile starts from a width of 220 and grows. Two therefore share a row from 440 plus the gap,
 * and stand below each other on anything narrower. Hidden overflow keeps the ripple inside the
 * rounded corners.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
  tile: {
    flexGrow: 1,
    flexBasis: 220,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 64,
    padding: space.x3,
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  disabled: { opacity: 0.5 },
  badge: { width: 40, height: 28, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  badgeText: { fontFamily: type.cardTitle.fontFamily, fontSize: 12, lineHeight: 16 },
  longBadge: { fontSize: 10 },
  texts: { flex: 1 },
});
