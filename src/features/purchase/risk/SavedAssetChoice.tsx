/*
 * Lets the person pick one of their saved assets or go on to add a new one. Picking only reports
 * the asset; the parent decides what to do with it and says through `chosen` which card is marked.
 * With no saved assets, or none known yet, nothing is drawn, the button for adding one included.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { AssetRecord } from '@/core/api/assets';
import { useTranslation } from '@/i18n/useTranslation';
import { RadioCard } from '@/ui/brand/RadioCard';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import type { SavedAssets } from './savedAssets';

interface Props {
  line: string;
  saved: SavedAssets | undefined;
  /**
   * The id of the marked asset, or null when none is.
   */
  chosen: string | null;
  onChoose: (asset: AssetRecord) => void;
}

export function SavedAssetChoice({ line, saved, chosen, onChoose }: Props) {
  const { t } = useTranslation();
  if (!saved?.assets.length) return null;

  // Any line but MOTOR and HOME gets the general wording.
  const title =
    { MOTOR: t('qtUseSavedVehicle'), HOME: t('qtUseSavedProperty') }[line] ?? t('qtUseSavedObject');

  return (
    <View style={styles.block}>
      <SectionHeading title={title} />
      <Text type="meta" color={colors.neutral600}>
        {t('qtAssetPrefilled')}
      </Text>
      {saved.assets.map((asset) => {
        const plate = asset.registration_number;
        // An asset without a label goes by its plate. The subtitle then turns to the general text,
        // so that the plate does not stand there twice.
        const name = asset.label || plate || t('qtSavedAsset');
        return (
          <RadioCard
            key={asset.id}
            icon="car"
            tint="gold"
            title={name}
            subtitle={plate && plate !== name ? plate : t('qtSavedAssetSub')}
            selected={asset.id === chosen}
            onPress={() => onChoose(asset)}
          />
        );
      })}
      <Button
        variant="secondary"
        icon="plus"
        label={t('qtAddNew')}
        onPress={() =>
          router.push({ pathname: '/assets/new', params: saved.newType ? { type: saved.newType } : {} })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: space.x3 } });
