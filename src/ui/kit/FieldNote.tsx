import { Text } from '../Text';
import { fieldStyles } from './field';
import { InSight } from './InSight';
import { Notice } from './Notice';

/** What stands under a field: its error, else its hint. */
export function FieldNote({ error, hint }: { error?: string; hint?: string }) {
  if (error) {
    return (
      <InSight>
        <Notice tone="error" text={error} />
      </InSight>
    );
  }
  return hint ? <Text style={fieldStyles.hint}>{hint}</Text> : null;
}
