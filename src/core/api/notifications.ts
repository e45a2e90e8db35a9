import { api, apiList } from '../request';
import { path, post } from './calls';

export interface NotificationRecord {
  id: string;
  type?: string | null;
  category?: string | null;
  title?: string | null;
  body?: string | null;
  severity?: string | null;
  read?: boolean | null;
  created_at?: string | null;
  /** The link to what it is about is the first of these four that holds a text. */
  path?: string | null;
  target?: string | null;
  deep_link?: string | null;
  url?: string | null;
}

/** The notifications of whoever is signed in. */
export const NotificationsApi = {
  list: () => apiList<NotificationRecord>('/mobile/notifications'),
  show: (id: string) => api<NotificationRecord>(path`/mobile/notifications/${id}`),
  markRead: (id: string) =>
    post<NotificationRecord>(path`/mobile/notifications/${id}/read`, undefined, { changes: 'notifications' }),
  markAllRead: () => post('/mobile/notifications/read-all', undefined, { changes: 'notifications' }),
};
