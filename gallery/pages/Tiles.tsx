/*
 * Compares tinted icons, icon tiles and action tiles in their variants. One list of tints feeds
 * the first two samples, and useColumns supplies the styles that lay them out; the action tiles
 * use plain rows.
 */
import { View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { ActionTile } from '@/ui/brand/ActionTile';
import { IconTile } from '@/ui/brand/IconTile';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useColumns } from '@/ui/useColumns';
import { Sample, Samples } from '../Samples';

const press = () => {};
/**
 * The type catches a wrong name but not a missing one, so a new tint must be added here to be
 * seen. The names double as React keys and may not repeat.
 */
const tints: BrandTint[] = ['blue', 'gold', 'red', 'green', 'neutral', 'purple'];

export function Tiles() {
  const { t } = useTranslation();
  // Three items of 96 with two gaps of 8 take 304 in width. The row style goes on the container
  // and the item style on a wrapper around each icon tile.
  const { row, item } = useColumns({ max: 3, minItem: 96, gap: 8 });
  return (
    <Samples title="Tiles">
      <Sample name="tinted icons">
        <View style={row}>
          {tints.map((tint) => (
            <TintedIcon key={tint} icon="umbrella" tint={tint} />
          ))}
          <TintedIcon icon="umbrella" size={56} round />
        </View>
      </Sample>
      <Sample name="icon tiles">
        <View style={row}>
          {tints.map((tint) => (
            <View key={tint} style={item}>
              <IconTile icon="heart-pulse" label={t('policyServiceRequests')} tint={tint} onPress={press} />
            </View>
          ))}
          <View style={item}>
            <IconTile icon="car" label={t('catHealth')} disabled onPress={press} />
          </View>
        </View>
      </Sample>
      <Sample name="action tiles">
        <View style={{ flexDirection: 'row', gap: 8 }}>
          <ActionTile icon="file-plus" label={t('claimSubmitClaim')} filled />
          <ActionTile icon="download" label={t('claimViewTimeline')} />
        </View>
        <View style={{ flexDirection: 'row', gap: 8 }}>
          <ActionTile icon="refresh-cw" label={t('payRefresh')} loading />
          <ActionTile icon="download" label={t('claimEdit')} disabled />
        </View>
      </Sample>
    </Samples>
  );
}
