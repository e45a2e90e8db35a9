import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '@/ui/Picture';

interface Props {
  size: number;
  /** How much of the square the map and the script take. */
  map: number;
  script: number;
  scriptTop?: number;
  style?: StyleProp<ViewStyle>;
}

/** The map with the script over its corner, beside the entry lockup. */
export function SideArt({ size, map, script, scriptTop = 0, style }: Props) {
  return (
    <View aria-hidden pointerEvents="none" style={[{ width: size, height: size }, style]}>
      <Picture
        source={require('../../../assets/brand/map_network.webp')}
        style={{ width: size * map, height: size }}
      />
      <Picture
        source={require('../../../assets/brand/script_tagline.webp')}
        style={[styles.script, { top: size * scriptTop, width: size * script, height: size * script }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ script: { position: 'absolute', right: 0 } });
