/*
 * Draws an icon in the middle of a coloured square or circle, taking both colours from the shared
 * `tints` table.
 */
import { View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { tints } from './tints';

interface Props {
  icon: IconName;
  tint?: BrandTint;
  /**
   * Corners and icon follow from it: 44 gives a corner radius of 12 and an icon of 22.
   */
  size?: number;
  round?: boolean;
}

/** An icon on a tinted tile; it decorates the text beside it. */
export function TintedIcon({ icon, tint = 'blue', size = 44, round = false }: Props) {
  const { bg, fg } = tints[tint];
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: round ? size / 2 : Math.round(size * 0.28),
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: bg,
      }}
    >
      <Icon name={icon} size={Math.round(size * 0.5)} color={fg} />
    </View>
  );
}
