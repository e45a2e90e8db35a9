/*
 * Shows agents their own profile and lets them change name, identity number and payout phone. The
 * profile is made at the first request, kept in the box under the user's id and changed in place
 * afterwards. Another payout phone needs a step-up first.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { anything, nullable, optional, read, text } from '../check';
import type { Call, Env } from '../http';
import { partnerOf } from '../partner';
import { requireStepUp } from '../stepUp';
import { spoken, type Text } from '../text';

interface Profile {
  agent_code: string;
  status: string;
  full_name: string;
  national_id_number: string | null;
  momo_phone_e164: string | null;
  /**
   * Labels are kept in both languages, and shown picks one for each request.
   */
  compliance_items: { label: Text; status: string }[];
  email: string | null;
  parent_entity_name: string | null;
  region: string | null;
}

const profiles = slice<Record<string, Profile>>('agentProfiles', () => ({}));

/** Estelle's file is complete; whoever else sells for the agency has just begun. */
function profileOf({ var: { box, user, workspace } }: Call): Profile {
  const done = user.id === 'user-agent';
  // Filled just once. Name and e-mail are copied at that moment, so a later change to the user
  // does not reach this profile.
  profiles(box)[user.id] ??= {
    agent_code: done ? 'AG-2024-0037' : 'AG-2027-0004',
    status: done ? 'ACTIVE' : 'PENDING_REVIEW',
    full_name: user.full_name,
    national_id_number: done ? '108734512' : null,
    // As it was typed years ago, without the country.
    momo_phone_e164: done ? '677100003' : null,
    compliance_items: [
      {
        label: { en: 'National identity card', fr: "Carte nationale d'identité" },
        status: done ? 'COMPLETE' : 'PENDING',
      },
      {
        label: { en: 'Professional card', fr: 'Carte professionnelle' },
        status: done ? 'COMPLETE' : 'PENDING',
      },
      { label: { en: 'Signed mandate', fr: 'Mandat signé' }, status: 'COMPLETE' },
    ],
    email: user.email,
    parent_entity_name: workspace.tenant_name,
    region: 'Littoral',
  };
  return profiles(box)[user.id] as Profile;
}

/**
 * Puts the labels into the language of the request in a copy, so the stored profile keeps both.
 */
function shown(c: Call, { compliance_items, ...profile }: Profile) {
  const items = compliance_items.map(({ label, status }) => ({ label: spoken(c, label), status }));
  return { ...profile, compliance_items: items };
}

/**
 * Removes white space and nothing else: "677 100 003" becomes "677100003", but a country code
 * stays. Null gives an empty text.
 */
const digits = (phone?: string | null) => (phone ?? '').replace(/\s/g, '');

export const agentProfileArea = new Hono<Env>()
  .get('/mobile/agent/profile', (c) => {
    // Called for its check of the role; the partner it returns is not needed here.
    partnerOf(c, 'AGENT');
    return c.json({ data: shown(c, profileOf(c)) });
  })
  .patch('/mobile/agent/profile', async (c) => {
    partnerOf(c, 'AGENT');
    // The fields from agent_code on may be sent back with the form, but they are not picked out
    // and so change nothing.
    const { full_name, national_id_number, momo_phone_e164 } = await read(c, {
      full_name: text,
      national_id_number: optional(nullable(anything)),
      momo_phone_e164: optional(nullable(anything)),
      agent_code: optional(anything),
      status: optional(anything),
      compliance_items: optional(anything),
      email: optional(anything),
      parent_entity_name: optional(anything),
      region: optional(anything),
    });
    const profile = profileOf(c);
    // A blank phone becomes null, the same value as no phone, so the comparison below does not see
    // a change between the two.
    const phone = digits(momo_phone_e164 as string | null) || null;
    // Compared as text: "+237677100003" differs from the stored "677100003" and asks for a
    // step-up, while added spaces do not. It has to come before the write, so that a refusal
    // changes nothing.
    if (phone !== profile.momo_phone_e164) requireStepUp(c, 'PAYOUT_DESTINATION_CHANGE');
    Object.assign(profile, { full_name, national_id_number, momo_phone_e164: phone });
    return c.json({ data: shown(c, profile) });
  });
