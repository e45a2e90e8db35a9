/*
 * Draws the two buttons at the foot of an offer card, side by side and equally wide. It holds no
 * state: the parent owns the expanded flag and hands in both callbacks. Expiry changes the second
 * button on its own, giving it another label, no arrow and no press.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { space } from '@/ui/theme';

interface Props {
  expanded: boolean;
  onToggle: () => void;
  /** The best value of its list. */
  best?: boolean;
  /**
   * Blocks the choice whatever disabled says. The details toggle does not look at it, so an
   * expired offer can still be read.
   */
  expired: boolean;
  selecting?: boolean;
  disabled?: boolean;
  onSelect: () => void;
}

/** What can be done with an offer: read all of it, or take it while its price holds. */
export function OfferActions({ expanded, onToggle, best, expired, selecting, disabled, onSelect }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.actions}>
      <Button
        size="small"
        variant="secondary"
        label={t(expanded ? 'roHideDetails' : 'roViewDetails')}
        icon={expanded ? 'chevron-up' : 'chevron-down'}
        iconPosition="right"
        expanded={expanded}
        onPress={onToggle}
        style={styles.action}
      />
      <Button
        size="small"
        variant={best ? 'gold' : 'primary'}
        label={t(expired ? 'offerExpired' : 'roSelect')}
        icon={expired ? undefined : 'arrow-right'}
        loading={selecting}
        disabled={disabled || expired}
        onPress={onSelect}
        style={styles.action}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: space.x2 },
  action: { flex: 1, paddingHorizontal: space.x2 },
});
