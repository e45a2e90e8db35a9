/*
 * Draws one of the bundled ornaments by name, at the width asked for and with a height worked out
 * from its stored ratio. The keys of `catalogue` are also the type of `name`, so a new entry can
 * be used at once and a misspelt name does not compile. Each entry wraps its `require` in a
 * function, which puts off loading the asset's module until the ornament is drawn.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '../Picture';

/** Each picture with its width divided by its height. */
const catalogue = {
  map_gold_network: { picture: () => require('../../../assets/brand/map_gold_network.webp'), ratio: 0.988 },
  border_band: { picture: () => require('../../../assets/brand/border_band.webp'), ratio: 5.414 },
  corner_ornament: { picture: () => require('../../../assets/brand/corner_ornament.webp'), ratio: 0.816 },
  tribal_divider: { picture: () => require('../../../assets/brand/tribal_divider.webp'), ratio: 7.826 },
  africa_dots_gold: { picture: () => require('../../../assets/brand/africa_dots_gold.webp'), ratio: 0.926 },
  africa_dots_blue: { picture: () => require('../../../assets/brand/africa_dots_blue.webp'), ratio: 1.048 },
  wave_ribbon_blue: { picture: () => require('../../../assets/brand/wave_ribbon_blue.webp'), ratio: 5.902 },
  tribal_border_gold: {
    // The bundler finds assets by the literal text in `require`, so a path can't be put together
    // from the key.
    picture: () => require('../../../assets/brand/tribal_border_gold.webp'),
    ratio: 18.462,
  },
  mist_wave: { picture: () => require('../../../assets/brand/mist_wave.webp'), ratio: 1.5 },
  wave_lines_icy: { picture: () => require('../../../assets/brand/wave_lines_icy.webp'), ratio: 5.538 },
  network_arcs: { picture: () => require('../../../assets/brand/network_arcs.webp'), ratio: 1.087 },
  wave_ribbons_lux: { picture: () => require('../../../assets/brand/wave_ribbons_lux.webp'), ratio: 3.243 },
  gold_swoosh: { picture: () => require('../../../assets/brand/gold_swoosh.webp'), ratio: 8.462 },
  map_neon: { picture: () => require('../../../assets/brand/map_neon.webp'), ratio: 0.93 },
  logo_africa_lockup: {
    picture: () => require('../../../assets/brand/logo_africa_lockup.webp'),
    ratio: 4.444,
  },
  logo_protection_together: {
    picture: () => require('../../../assets/brand/logo_protection_together.webp'),
    ratio: 1.148,
  },
  tribal_wallpaper: { picture: () => require('../../../assets/brand/tribal_wallpaper.webp'), ratio: 1 },
  logo_wide: { picture: () => require('../../../assets/brand/logo_wide.webp'), ratio: 3.96 },
  logo_wide_alt: { picture: () => require('../../../assets/brand/logo_wide_alt.webp'), ratio: 4.167 },
};

interface Props {
  name: keyof typeof catalogue;
  width: number;
  opacity?: number;
  /**
   * Goes to the holder around the picture, so it places the ornament; `opacity` fades the picture
   * itself.
   */
  style?: StyleProp<ViewStyle>;
}

/** An ornament: it takes no touch and no screen reader speaks of it. */
export function BrandArt({ name, width, opacity = 1, style }: Props) {
  const { picture, ratio } = catalogue[name];
  // "tribal_divider" at a width of 320 gives 320 / 7.826 = 40.89, so 41. A width below half the
  // ratio rounds to a height of 0 and nothing shows.
  const height = Math.round(width / ratio);
  return (
    <View aria-hidden pointerEvents="none" style={[styles.holder, style]}>
      <Picture source={picture()} style={[styles.picture, { width, height, opacity }]} />
    </View>
  );
}

/**
 * In a parent narrower than `width` the picture is held to the parent's width while its height
 * stays as computed; `Picture` fits by "contain", so the drawing shrinks in proportion instead of
 * being cut.
 */
const styles = StyleSheet.create({
  holder: { alignItems: 'center', alignSelf: 'stretch', maxWidth: '100%' },
  picture: { maxWidth: '100%' },
});
