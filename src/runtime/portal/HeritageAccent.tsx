import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { BrandArt } from '@/ui/art/BrandArt';

/** The pictures, each with its width divided by its height. */
const PICTURES = {
  africa: ['africa_dots_gold', 88 / 95],
  pattern: ['tribal_wallpaper', 1],
  network: ['network_arcs', 25 / 23],
} as const;

interface Props {
  variant?: keyof typeof PICTURES;
  /** Its height. */
  size?: number;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
}

/** A picture in the top right corner, never strong enough to disturb the text over it. */
export function HeritageAccent({ variant = 'africa', size = 140, opacity = 0.06, style }: Props) {
  const [name, ratio] = PICTURES[variant];
  return (
    <BrandArt
      name={name}
      width={size * ratio}
      opacity={Math.min(Math.max(opacity, 0.03), 0.08)}
      style={[styles.corner, style]}
    />
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 0, right: 0 } });
