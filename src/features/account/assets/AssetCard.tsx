/*
 * Draws one asset as a pressable card with icon, title and facts above, and chips for status and
 * type below. Everything comes from the asset passed in; the card keeps no state and leaves the
 * press to its caller. Screen readers get title, facts and status joined into one label, with
 * empty parts dropped so that no stray commas are read out.
 */
import { StyleSheet, View } from 'react-native';
import { type Asset, assetFacts, isVerifiedAsset } from '@/core/domain/assets';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * A type that is not listed here gets the 'package' icon.
 */
const ICONS: Partial<Record<string, IconName>> = { VEHICLE: 'car', PROPERTY: 'building' };

export function AssetCard({ asset, onPress }: { asset: Asset; onPress: () => void }) {
  const { t, td } = useTranslation();
  const { type, label, registration_number: plate, status } = asset;
  // An empty label counts as none. With label '' and plate 'LT 1 AA' the plate becomes the title,
  // and the line for the plate below is left out so that it does not stand there twice.
  const title = label || plate || t('assetVehicle');
  const facts = assetFacts(asset);
  // Used for both the chip and the spoken label, so the two cannot differ.
  const words = td(`status_${status}`, status);

  return (
    <Card onPress={onPress} accessibilityLabel={[title, facts, words].filter(Boolean).join(', ')}>
      <View style={styles.row}>
        <TintedIcon icon={ICONS[type] ?? 'package'} />
        <View style={styles.texts}>
          <Text type="label">{title}</Text>
          {facts !== '' && <Text color={colors.neutral700}>{facts}</Text>}
          {Boolean(label && plate) && (
            <Text type="meta" color={colors.neutral600}>
              {plate}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.row}>
        <View style={styles.chips}>
          <StatusChip label={words} tone={isVerifiedAsset(asset) ? 'success' : 'warning'} />
          {type !== '' && <StatusChip label={`• ${td(`assetType_${type}`, type)}`} />}
        </View>
        <Text type="label" color={colors.blue600}>
          {t('docActionView')}
        </Text>
        <Icon name="chevron-right" size={18} color={colors.blue600} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
});
