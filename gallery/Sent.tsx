import { Text } from '@/ui/Text';

/** What a form would send. */
export const Sent = ({ facts }: { facts: object }) => (
  <Text role="status" type="meta">
    {JSON.stringify(facts, null, 2)}
  </Text>
);
