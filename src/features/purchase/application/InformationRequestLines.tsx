import type { ProposalChecklist } from '@/core/domain/purchaseRecords';
import { rows } from '@/core/page';
import { Text } from '@/ui/Text';

type Request = ProposalChecklist['information_request'];
type InformationItem = NonNullable<NonNullable<Request>['items']>[number];

/** What the insurer wants to know, in its own words. */
export function InformationRequestLines({ request }: { request: Request }) {
  return (
    <>
      {Boolean(request?.message) && <Text>{request?.message}</Text>}
      {rows<InformationItem>(request?.items).map(({ code, description }, index) => (
        <Text key={code ?? index}>{`• ${description ?? ''}`}</Text>
      ))}
    </>
  );
}
