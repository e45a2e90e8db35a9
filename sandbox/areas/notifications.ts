import { Hono } from 'hono';
import { byId, type Call, type Env } from '../http';
import { newestFirst } from '../market/mine';
import { type Notification, notifications } from '../market/notifications';
import { newsOfWorkspace } from '../market/partnerNews';
import { spoken } from '../text';

const own = (c: Call) =>
  newestFirst(
    notifications(c.var.box).filter(({ customer_id }) => customer_id === c.var.workspace.customer_id),
  );

const asked = (c: Call) => byId(own(c), c.req.param('id'), 'Notification');

const shown = (c: Call, { customer_id, title, body, ...notification }: Notification) => ({
  ...notification,
  category: notification.type.split('_')[0],
  title: spoken(c.var.user, title),
  body: spoken(c.var.user, body),
});

/** Partners have nothing to mark as read. */
const news = (c: Call) =>
  newestFirst(newsOfWorkspace(c.var.box, c.var.workspace)).map(({ title, body, ...each }) => ({
    ...each,
    title: typeof title === 'string' ? title : spoken(c.var.user, title),
    body: spoken(c.var.user, body),
    read: false,
    path: null,
  }));

export const notificationsArea = new Hono<Env>()
  .get('/mobile/notifications', (c) =>
    c.json({
      data: c.var.workspace.role_code === 'CUSTOMER' ? own(c).map((each) => shown(c, each)) : news(c),
    }),
  )
  .get('/mobile/notifications/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .post('/mobile/notifications/read-all', (c) => {
    for (const each of own(c)) each.read = true;
    return c.json({ data: null });
  })
  .post('/mobile/notifications/:id/read', (c) => {
    const notification = asked(c);
    notification.read = true;
    return c.json({ data: shown(c, notification) });
  });
