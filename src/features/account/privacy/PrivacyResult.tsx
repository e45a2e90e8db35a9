import { InSight } from '@/ui/kit/InSight';
import { Notice } from '@/ui/kit/Notice';
import type { PrivacyAction, usePrivacy } from './usePrivacy';

interface Props {
  privacy: Pick<ReturnType<typeof usePrivacy>, 'result'>;
  /** What was pressed beside it. */
  of: PrivacyAction;
}

/** What has become of an action, where it was pressed. */
export const PrivacyResult = ({ privacy: { result }, of }: Props) =>
  result?.of === of && (
    <InSight>
      <Notice tone={result.ok ? 'ok' : 'error'} text={result.text} />
    </InSight>
  );
