import { Hono } from 'hono';
import { slice } from '../box';
import { nullable, oneOf, read, text } from '../check';
import type { Env } from '../http';

const BUSINESS_ZONE = 'Africa/Douala';

const TIMEZONES = [
  { timezone: 'Africa/Douala', countries: ['Cameroon'] },
  { timezone: 'Africa/Lagos', countries: ['Nigeria', 'Benin'] },
  { timezone: 'Africa/Abidjan', countries: ["Côte d'Ivoire", 'Senegal'] },
  { timezone: 'Europe/Paris', countries: ['France'] },
  { timezone: 'America/Toronto', countries: ['Canada'] },
  { timezone: 'UTC' },
];

/** The zone that each person chose for the dates on screen. */
const zones = slice<Record<string, string | null>>('displayZones', () => ({}));

/** The phones that get each person's push messages. */
const pushTokens = slice<Record<string, string[]>>('pushTokens', () => ({}));

const settingsOf = (own: string | null = null) => ({
  display_timezone: own,
  effective_display_timezone: own ?? BUSINESS_ZONE,
  business_timezone: BUSINESS_ZONE,
});

export const settingsArea = new Hono<Env>()
  .get('/settings/timezones', (c) => c.json({ data: TIMEZONES }))
  .get('/me/settings', (c) => c.json({ data: settingsOf(zones(c.var.box)[c.var.user.id]) }))
  .patch('/me/settings', async (c) => {
    const { display_timezone } = await read(c, {
      display_timezone: nullable(oneOf(...TIMEZONES.map(({ timezone }) => timezone))),
    });
    zones(c.var.box)[c.var.user.id] = display_timezone;
    return c.json({ data: settingsOf(display_timezone) });
  })
  .put('/mobile/account/locale', async (c) => {
    const { locale } = await read(c, { locale: oneOf('en', 'fr') });
    return c.json({ data: { locale } });
  })
  .post('/mobile/account/push-tokens', async (c) => {
    const { token } = await read(c, { token: text, provider: oneOf('expo'), platform: oneOf('android') });
    const tokens = pushTokens(c.var.box);
    // A phone belongs to the person who signed in on it last.
    for (const id of Object.keys(tokens)) tokens[id] = (tokens[id] ?? []).filter((other) => other !== token);
    tokens[c.var.user.id] = [...(tokens[c.var.user.id] ?? []), token];
    return c.body(null, 204);
  });
