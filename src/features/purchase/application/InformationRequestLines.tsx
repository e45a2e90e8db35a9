/*
 * Prints the request's message, then one bullet per item.
 */
import type { ProposalChecklist } from '@/core/domain/purchaseRecords';
import { rows } from '@/core/page';
import { Text } from '@/ui/Text';

/** What the insurer wants to know, in its own words. */
export function InformationRequestLines({ request }: { request: ProposalChecklist['information_request'] }) {
  // Message and items are independent, so either may be absent. An item without a code is keyed by
  // its position, and one without a description still gets its bullet.
  return (
    <>
      {Boolean(request?.message) && <Text>{request?.message}</Text>}
      {rows(request?.items).map(({ code, description }, index) => (
        <Text key={code ?? index}>{`• ${description ?? ''}`}</Text>
      ))}
    </>
  );
}
