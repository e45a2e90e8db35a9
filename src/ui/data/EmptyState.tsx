import { Button } from '../kit/Button';
import { StateNotice } from './StateNotice';

interface Props {
  title: string;
  message: string;
  /** Label of the button; without one there is no button. */
  action?: string;
  onPress?: () => unknown;
}

export function EmptyState({ title, message, action, onPress }: Props) {
  return (
    <StateNotice icon="inbox" tint="neutral" title={title} message={message}>
      {action ? <Button variant="secondary" label={action} onPress={() => void onPress?.()} /> : null}
    </StateNotice>
  );
}
