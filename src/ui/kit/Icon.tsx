import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../theme';
import { type IconName, icons } from './icons';

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  strokeWidth?: number;
}

/** A line icon. It only decorates: what it means stands in the text or the label beside it. */
export function Icon({ name, size = 20, color = colors.navy900, strokeWidth = 2 }: Props) {
  return createElement(icons[name](), { size, color, strokeWidth, style: styles.icon });
}

// A long text beside it wraps; the icon keeps its size.
const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
