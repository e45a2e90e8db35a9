import { ActivityIndicator, View } from 'react-native';
import { colors } from '../theme';

interface Props {
  color?: string;
  size?: 'small' | 'large';
}

/** Turns while something is under way; what that is, the text or control around it says. */
export function Spinner({ color = colors.blue600, size }: Props) {
  return (
    <View aria-hidden>
      <ActivityIndicator color={color} size={size} />
    </View>
  );
}
