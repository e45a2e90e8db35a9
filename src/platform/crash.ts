import type * as Sentry from '@sentry/react-native';

/** Requests can carry signed links and identifiers: reports do without them. */
const LEFT_OUT = ['fetch', 'xhr', 'http', 'console'];

/** The reporter is large: a build without an address for the reports leaves it out. */
const reporter: typeof Sentry | null = process.env.EXPO_PUBLIC_CRASH_DSN
  ? require('@sentry/react-native')
  : null;

export const crash = {
  start: (): void =>
    reporter?.init({
      dsn: process.env.EXPO_PUBLIC_CRASH_DSN,
      environment: process.env.EXPO_PUBLIC_APP_ENV,
      sendDefaultPii: false,
      beforeBreadcrumb: (crumb) => (LEFT_OUT.includes(crumb.category ?? '') ? null : crumb),
    }),
  /** The only thing that reports say about the user. */
  setRole: (role: string | null): void => reporter?.setTag('role', role),
  capture: (error: unknown): void => {
    reporter?.captureException(error);
  },
};
