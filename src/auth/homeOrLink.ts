import type { Href } from 'expo-router';
import { takePendingPath } from '@/core/links';
import type { PortalRoute } from '@/core/portals';

/** Where somebody's work begins: at the link that started the app, when it leads into their own portal. */
export function homeOrLink(home: PortalRoute): Href {
  // Whose portal it is, is known only when the workspace has been chosen.
  if (typeof home !== 'string' || home === '/(auth)/role') return home;
  return (takePendingPath(home) as Href | null) ?? home;
}
