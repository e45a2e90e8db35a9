import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/ui/Picture';
import { SideEdges } from './SideEdges';

interface Props {
  waveHeight?: number;
  /** A share of the window's width unless given. */
  edgeWidth?: number;
}

/** The ornaments behind the first screens of the app. */
export function OnboardingCanvas({ waveHeight = 150, edgeWidth }: Props) {
  const window = useWindowDimensions();
  const width = edgeWidth ?? Math.min(40, Math.max(24, window.width * 0.09));
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <SideEdges width={width} />
      <Picture
        fit="cover"
        source={require('../../../assets/brand/footer_wave.webp')}
        style={[styles.wave, { height: waveHeight }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wave: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
