type ErrorLocalizer = (code: string, status?: number) => string | null | undefined;

let localizer: ErrorLocalizer | null = null;

/** Gives errors their text in the person's language. The last one installed is asked. */
export function setApiErrorLocalizer(next: ErrorLocalizer): void {
  localizer = next;
}

/** The code under which the localizer is asked for the text of an answer that says nothing itself. */
export const UNEXPLAINED = 'UNEXPLAINED';

export function localizeErrorCode(code: string, status?: number): string | null {
  return localizer?.(code, status) || null;
}

export type FieldErrors = Readonly<Record<string, readonly string[]>> | readonly unknown[];

/** An error whose message is written for the person at the phone. Any other has words for developers only. */
export class SpokenError extends Error {
  override readonly name: string = 'SpokenError';
}

/** What the app itself misses or refuses. The code brings the text, as with an `ApiError`. */
export class AppError extends SpokenError {
  override readonly name: string = 'AppError';

  constructor(readonly code: string) {
    super(localizeErrorCode(code) ?? '');
  }
}

/** Whatever the server or the network refused. Status 0: no connection; 408: no answer in time. */
export class ApiError extends SpokenError {
  override readonly name = 'ApiError';

  constructor(
    readonly status: number,
    readonly code: string,
    /** The server's words; `message` holds the text to show. */
    readonly detail: string,
    readonly fields?: FieldErrors,
    /** Seconds. */
    readonly retryAfter?: number,
  ) {
    super(localizeErrorCode(code, status) ?? detail);
  }
}

/** For a record that its screen cannot do without: an answer that holds none is a refusal like any other. */
export function existing<Record>(record: Record | null | undefined): Record {
  if (record === null || record === undefined)
    throw new ApiError(404, 'NOT_FOUND', 'There is no such record.');
  return record;
}

export class ApiConfigurationError extends Error {
  override readonly name = 'ApiConfigurationError';

  constructor() {
    super('EXPO_PUBLIC_API_BASE_URL is required for production builds.');
  }
}

interface ServerError {
  readonly code?: string | null;
  readonly detail?: string | null;
  readonly meta?: { readonly fields?: FieldErrors | null } | null;
}

export interface ErrorBody {
  readonly errors?: readonly (ServerError | null)[] | null;
  readonly code?: string | null;
  readonly message?: string | null;
}

const firstOf = (body: ErrorBody) => (Array.isArray(body.errors) ? (body.errors[0] as ServerError) : null);

/** The server wants the person to verify this action: the session itself is fine. */
export function asksForStepUp(body: ErrorBody): boolean {
  return body.code === 'STEP_UP_REQUIRED' || firstOf(body)?.code === 'STEP_UP_REQUIRED';
}

export function errorFrom(status: number, body: ErrorBody, retryAfter: string | null): ApiError {
  const first = firstOf(body);
  const english =
    status === 429
      ? 'Too many attempts. Please wait a moment and try again.'
      : 'The request could not be completed.';
  return new ApiError(
    status,
    first?.code ?? body.code ?? 'REQUEST_FAILED',
    first?.detail ?? body.message ?? localizeErrorCode(UNEXPLAINED, status) ?? english,
    first?.meta?.fields ?? (status === 422 && Array.isArray(body.errors) ? body.errors : undefined),
    Number(retryAfter) || undefined,
  );
}
