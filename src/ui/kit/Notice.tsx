import { Text } from '../Text';
import { colors } from '../theme';

/** What became of an action, in one line; nothing while there is nothing to say. */
export function Notice({ text, tone }: { text?: string | null; tone: 'ok' | 'error' }) {
  if (!text) return null;
  return (
    <Text type="meta" role="alert" color={tone === 'error' ? colors.dangerText : colors.successText}>
      {text}
    </Text>
  );
}
