/*
 * Serves what signed-in users manage about themselves: customer profile, name and e-mail,
 * notification switches, consents and privacy requests. Switches, consents and requests are kept
 * in the box under the user's id, and someone who has saved nothing gets defaults. Name and e-mail
 * are written to the user object itself. Bodies go through read before anything is changed.
 */
import { Hono } from 'hono';
import { type Box, slice } from '../box';
import { anything, flag, listOf, nullable, number, oneOf, optional, read, shape, text } from '../check';
import { type Env, Refusal } from '../http';
import { numbered } from '../market/numbered';
import { changeProfile, profileOf } from '../market/profiles';
import type { User } from '../people';
import { requireStepUp } from '../stepUp';
import { text as says } from '../text';

const DAY_MS = 86_400_000;
const NOTICE_VERSION = '2026.2';
const PURPOSES = ['MARKETING', 'ANALYTICS', 'PARTNER_SHARING', 'WHATSAPP_UPDATES'] as const;

interface Consent {
  readonly purpose: (typeof PURPOSES)[number];
  readonly granted: boolean;
  readonly updated_at?: string;
  readonly notice_version?: string;
}

interface PrivacyRequest {
  readonly id: string;
  readonly type: 'EXPORT' | 'DELETE';
  readonly reference: string;
  readonly created_at: string;
  readonly due_on: string;
}

const SWITCHES = { push: true, sms: true, email: false, renewals: true, claims: true, payments: true };

/**
 * Holds only the users who saved a choice. The others are answered with the shared SWITCHES
 * object, so it must not be changed in place.
 */
const switches = slice<Record<string, typeof SWITCHES>>('notificationSwitches', () => ({}));
const consents = slice<Record<string, readonly Consent[]>>('consents', () => ({}));
const privacyRequests = slice<Record<string, PrivacyRequest[]>>('privacyRequests', () => ({}));

/**
 * Until the first answer is saved, each purpose counts as refused and carries neither a date nor a
 * notice version.
 */
const consentsOf = (box: Box, { id }: User): readonly Consent[] =>
  consents(box)[id] ?? PURPOSES.map((purpose) => ({ purpose, granted: false }));

/** A copy of the data is ready after a day; a deletion waits for the person who decides it. */
const statusOf = (box: Box, { type, created_at }: PrivacyRequest) =>
  type === 'EXPORT' && Date.parse(created_at) + DAY_MS <= box.now() ? 'COMPLETED' : 'RECEIVED';

const beneficiary = shape({
  name: text,
  relationship: text,
  relationship_other: optional(text),
  share_percent: number,
});

const EMAIL = /^\S+@\S+\.\S+$/;

/**
 * The empty beneficiaries list stands before the spread of the profile, so a saved list replaces
 * it.
 */
export const accountArea = new Hono<Env>()
  .get('/mobile/account/customer-profile', (c) =>
    c.json({ data: { beneficiaries: [], ...profileOf(c.var.box, c.var.user) } }),
  )
  .patch('/mobile/account/customer-profile', async (c) => {
    // A field may be left out or sent as null, and the two differ: null is passed on as a value, a
    // missing field is not.
    const words = optional(nullable(text));
    const change = await read(c, {
      date_of_birth: words,
      occupation: words,
      occupation_other: words,
      region: words,
      department: words,
      city: words,
      city_other: words,
      address_line1: words,
      latitude: optional(number),
      longitude: optional(number),
      beneficiaries: optional(listOf(beneficiary)),
    });
    // Without a list the sum is undefined and goes unchecked. An empty list sums to 0, which is
    // let through so that all beneficiaries can be removed; 60 and 40 pass, 60 and 30 are refused.
    const shares = change.beneficiaries?.reduce((sum, { share_percent }) => sum + share_percent, 0);
    if (shares !== undefined && shares !== 0 && shares !== 100) {
      const detail = 'The shares must add up to 100%.';
      throw new Refusal(422, 'VALIDATION_FAILED', detail, { beneficiaries: [detail] });
    }
    // Drops the fields that were not sent, so changeProfile sees just what the user changed, nulls
    // included.
    const given = Object.fromEntries(Object.entries(change).filter(([, value]) => value !== undefined));
    return c.json({ data: changeProfile(c.var.box, c.var.user, given) });
  })
  .patch('/mobile/account/profile', async (c) => {
    const { full_name, email: typed } = await read(c, { full_name: text, email: nullable(text) });
    // Addresses are compared and stored in lower case, so a change of capitals alone needs no
    // step-up.
    const email = typed?.toLowerCase() ?? null;
    const { user } = c.var;
    if (email && !EMAIL.test(email)) {
      throw new Refusal(
        422,
        'VALIDATION_FAILED',
        says('This is not an e-mail address.', "Ce n'est pas une adresse e-mail."),
        {
          email: [says('This is not an e-mail address.', "Ce n'est pas une adresse e-mail.")],
        },
      );
    }
    // Removing the address counts as a change too. The step-up comes before the first write, so a
    // refused request leaves the user as they were; an accepted one makes the new address
    // unverified.
    if (email !== (user.email?.toLowerCase() ?? null)) {
      requireStepUp(c, 'PROFILE_SECURITY_CHANGE');
      user.email_verified_at = null;
    }
    Object.assign(user, { full_name, email });
    return c.json({ data: { full_name, email } });
  })
  .post('/me/email/verification', (c) => c.json({ data: { sent: c.var.user.email !== null } }))
  .get('/mobile/account/notification-preferences', (c) =>
    c.json({ data: switches(c.var.box)[c.var.user.id] ?? SWITCHES }),
  )
  .put('/mobile/account/notification-preferences', async (c) => {
    const chosen = await read(c, {
      push: flag,
      sms: flag,
      email: flag,
      renewals: flag,
      claims: flag,
      payments: flag,
    });
    // The six switches are all required, so the saved set is replaced whole and never merged.
    switches(c.var.box)[c.var.user.id] = chosen;
    return c.json({ data: chosen });
  })
  .get('/mobile/account/consents', (c) => c.json({ data: consentsOf(c.var.box, c.var.user) }))
  .put('/mobile/account/consents', async (c) => {
    const { box, user } = c.var;
    const body = await read(c, {
      consents: listOf(shape({ purpose: oneOf(...PURPOSES), granted: flag })),
    });
    // Goes through the held consents and not the sent ones: a purpose left out keeps its old
    // answer and date, and of a purpose sent twice the first counts. Each purpose that is sent
    // gets a new date, even if the answer is the same.
    consents(box)[user.id] = consentsOf(box, user).map((held) => {
      const chosen = body.consents.find(({ purpose }) => purpose === held.purpose);
      return chosen ? { ...chosen, updated_at: box.time(), notice_version: NOTICE_VERSION } : held;
    });
    return c.json({ data: consentsOf(box, user) });
  })
  .get('/mobile/account/privacy-requests', (c) => {
    const { box, user } = c.var;
    const asked = privacyRequests(box)[user.id] ?? [];
    // The status is worked out at each reading and not stored, so an export turns from RECEIVED to
    // COMPLETED once 24 hours have passed, with no task to change it.
    return c.json({ data: asked.map((request) => ({ ...request, status: statusOf(box, request) })) });
  })
  .post('/mobile/account/privacy-requests', async (c) => {
    const { box, user } = c.var;
    const { type } = await read(c, { type: oneOf('EXPORT', 'DELETE'), reason: optional(anything) });
    // The reference is numbered from the requests of all users, not from this user's alone.
    const all = Object.values(privacyRequests(box)).flat();
    // The due date lies 30 days ahead and keeps the first ten characters of the time, its date
    // part.
    const request: PrivacyRequest = {
      id: box.id('privacy'),
      type,
      reference: numbered(box, 'DPO', all),
      created_at: box.time(),
      due_on: box.time(30 * DAY_MS).slice(0, 10),
    };
    // The newest request goes first, the order in which the list is answered.
    privacyRequests(box)[user.id] = [request, ...(privacyRequests(box)[user.id] ?? [])];
    return c.json({ data: { ...request, status: statusOf(box, request) } }, 201);
  });
