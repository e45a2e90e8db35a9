import { actionErrorText } from './actionErrorText';
import { Notice } from './Notice';

/** Why an action failed, in one line beside it. */
export const ErrorNotice = ({ error, fallback }: { error: unknown; fallback?: string }) => (
  <Notice tone="error" text={error ? actionErrorText(error, fallback) : null} />
);
