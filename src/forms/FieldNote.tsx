import { fieldStyles } from '@/ui/kit/field';
import { Text } from '@/ui/Text';

/** What stands under a field: its error, else its hint. */
export function FieldNote({ error, hint }: { error?: string; hint?: string }) {
  if (error) {
    return (
      <Text role="alert" aria-live="polite" style={fieldStyles.error}>
        {error}
      </Text>
    );
  }
  return hint ? <Text style={fieldStyles.hint}>{hint}</Text> : null;
}
