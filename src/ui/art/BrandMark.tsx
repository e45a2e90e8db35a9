/*
 * Sets the app's icon and, unless `compact`, the wordmark side by side, both scaled from `size`.
 * The row is one image with one label, so a screen reader hears the name in either form.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '../Picture';
import { Wordmark } from './Wordmark';

interface Props {
  /** The mark alone. */
  compact?: boolean;
  /** For a dark surface. */
  inverse?: boolean;
  size?: number;
}

export function BrandMark({ compact = false, inverse = false, size = 36 }: Props) {
  // The default 36 would give 19.8 and is lifted to 20; 60 gives 33.
  const fontSize = Math.max(20, size * 0.55);
  return (
    <View accessible role="img" aria-label="Velmora" style={styles.row}>
      <Picture
        source={require('../../../assets/icon.png')}
        style={{ width: size, height: size, borderRadius: size * 0.22 }}
      />
      {!compact && <Wordmark inverse={inverse} style={{ fontSize, lineHeight: fontSize * 1.2 }} />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 10 } });
