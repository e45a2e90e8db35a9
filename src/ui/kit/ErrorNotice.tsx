import { errorMessage } from './errorMessage';
import { Notice } from './Notice';

/** Why an action failed, in one line beside it. */
export const ErrorNotice = ({ error }: { error: unknown }) => (
  <Notice tone="error" text={error ? errorMessage(error) : null} />
);
