/*
 * Keeps the customers' notifications in one slice of the box, appended as they happen.
 */
import { type Box, slice } from '../box';
import type { Text } from '../text';

export interface Notification {
  readonly id: string;
  readonly customer_id: string;
  readonly type: string;
  readonly severity: 'INFO' | 'SUCCESS' | 'WARNING' | 'CRITICAL';
  readonly title: Text;
  readonly body: Text;
  readonly path: string | null;
  readonly created_at: string;
  read: boolean;
}

export const notifications = slice<Notification[]>('notifications', () => []);

type News = Omit<Notification, 'id' | 'read' | 'created_at'>;

export function notify(box: Box, news: News): void {
  // The id, time and unread mark stand after the spread, so nothing carried in by the news can
  // replace them.
  notifications(box).push({ ...news, id: box.id('notification'), created_at: box.time(), read: false });
}
