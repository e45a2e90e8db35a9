import type { ViewProps } from 'react-native';

/** A browser announces what has the role of an alert or a status; Android hears only whether a region is live. */
export const liveness = ({ role, 'aria-live': live }: Pick<ViewProps, 'role' | 'aria-live'>) =>
  live ?? (role === 'alert' || role === 'status' ? 'polite' : undefined);
