/*
 * Gives customers and partners their news through the same routes. A customer's notifications are
 * stored records that carry their own read flag, while a partner's news is derived on each request
 * and its read ids are kept per user in the box. The role in the workspace picks the source in one
 * place, and listing, lookup and marking build on that.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { byId, type Call, type Env } from '../http';
import { newestFirst } from '../market/mine';
import { type Notification, notifications } from '../market/notifications';
import { newsOfWorkspace } from '../market/partnerNews';
import { spoken } from '../text';

const own = (c: Call) =>
  newestFirst(
    notifications(c.var.box).filter(({ customer_id }) => customer_id === c.var.workspace.customer_id),
  );

/**
 * The customer's id is left out of the answer. The category is the part of the type before its
 * first underscore: "CLAIM_PAID" gives "CLAIM".
 */
const shown = (c: Call, { customer_id, title, body, ...notification }: Notification) => ({
  ...notification,
  category: notification.type.split('_')[0],
  title: spoken(c, title),
  body: spoken(c, body),
});

/** The news of partners is made anew each time; what each person has read of it is kept by its ids. */
const readNews = slice<Record<string, readonly string[]>>('readNews', () => ({}));
/**
 * A person who has read nothing yet has no entry, which counts as an empty list.
 */
const readBy = (c: Call) => readNews(c.var.box)[c.var.user.id] ?? [];

const news = (c: Call) =>
  newestFirst(newsOfWorkspace(c.var.box, c.var.workspace)).map(({ title, body, ...each }) => ({
    ...each,
    category: each.type.split('_')[0],
    title: typeof title === 'string' ? title : spoken(c, title),
    body: spoken(c, body),
    read: readBy(c).includes(each.id),
  }));

const isCustomer = (c: Call) => c.var.workspace.role_code === 'CUSTOMER';
const all = (c: Call) => (isCustomer(c) ? own(c).map((each) => shown(c, each)) : news(c));
const asked = (c: Call) => byId(all(c), c.req.param('id'), 'Notification');

/**
 * The set joins old and new ids without repeats: a, b and then b, c are kept as a, b, c. The loop
 * sets the flag on the records that own returns, so own must hand out the stored objects and not
 * copies.
 */
function markRead(c: Call, ids: readonly string[]): void {
  if (!isCustomer(c)) readNews(c.var.box)[c.var.user.id] = [...new Set([...readBy(c), ...ids])];
  for (const each of own(c)) if (ids.includes(each.id)) each.read = true;
}

export const notificationsArea = new Hono<Env>()
  .get('/mobile/notifications', (c) => c.json({ data: all(c) }))
  .get('/mobile/notifications/:id', (c) => c.json({ data: asked(c) }))
  .post('/mobile/notifications/read-all', (c) => {
    markRead(
      c,
      all(c).map(({ id }) => id),
    );
    return c.json({ data: null });
  })
  .post('/mobile/notifications/:id/read', (c) => {
    markRead(c, [asked(c).id]);
    // Looked up again, because the first answer was a copy made before the mark and would still
    // show the old read flag.
    return c.json({ data: asked(c) });
  });
