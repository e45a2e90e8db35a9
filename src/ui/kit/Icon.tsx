import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../theme';
import { type IconName, iconPaths } from './iconPaths';

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  strokeWidth?: number;
}

/** A line icon. It only decorates: what it means stands in the text or the label beside it. */
export function Icon({ name, size = 20, color = colors.navy900, strokeWidth = 2 }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" style={styles.icon}>
      <Path
        d={iconPaths[name]}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

// A long text beside it wraps; the icon keeps its size.
const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
