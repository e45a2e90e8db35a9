import { errorMessage } from './errorMessage';
import { Notice } from './Notice';

/** Why an action failed, in one line beside it. */
export const ErrorNotice = ({ error, fallback }: { error: unknown; fallback?: string }) => (
  <Notice tone="error" text={error ? errorMessage(error, fallback) : null} />
);
