import type { Href } from 'expo-router';
import { takePendingPath } from '@/core/links';
import type { PortalRoute } from '@/core/portals';

/** Where somebody's work begins: at the link that started the app, when it leads into their own portal. */
export const homeOrLink = (home: PortalRoute): Href =>
  typeof home === 'string' ? ((takePendingPath(home) as Href | null) ?? home) : home;
