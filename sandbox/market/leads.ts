/*
 * Holds each partner's sales leads from first contact to client or loss. Leads are read through
 * leadsOf and leadOf, which stay within one partner, and the objects they return are the stored
 * ones, so moveLead, addActivity and convertLead change them in place. nextStages is the rule that
 * moveLead enforces; convertLead sets CONVERTED by itself, outside that rule.
 */
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import { placeOf } from '../seed/geography';
import { LEADS } from '../seed/leads';
import { type Client, registerClient } from './clients';

const DAY_MS = 86_400_000;

/**
 * The order is the sales path: nextStages takes the following entry as the next step.
 */
const STAGES = ['NEW', 'CONTACTED', 'QUALIFIED', 'QUOTE', 'NEGOTIATION'] as const;
export type LeadStage = (typeof STAGES)[number] | 'CONVERTED' | 'LOST';

export interface Activity {
  readonly id: string;
  readonly entry_type: 'NOTE' | 'CALL' | 'MEETING' | 'FOLLOW_UP';
  readonly body: string;
  readonly follow_up_at: string | null;
  readonly created_at: string;
}

export interface Lead {
  readonly id: string;
  readonly partner_id: string;
  assigned_user_id: string | null;
  readonly source: string;
  readonly full_name: string;
  readonly phone_e164: string;
  readonly city: string | null;
  readonly product_interest: string | null;
  status: LeadStage;
  lost_reason: string | null;
  notes: string | null;
  converted_customer_id: string | null;
  readonly created_at: string;
  /** The latest first. */
  readonly activities: Activity[];
}

const leads = slice<Lead[]>('leads', () => []);

/**
 * filter returns a new array, so sorting newest first leaves the stored order untouched.
 */
export const leadsOf = (box: Box, partnerId: string): Lead[] =>
  leads(box)
    .filter(({ partner_id }) => partner_id === partnerId)
    .sort((a, b) => b.created_at.localeCompare(a.created_at));

/**
 * Searches only this partner's leads, so an id that belongs to another partner is not among them.
 */
export const leadOf = (box: Box, partnerId: string, id: string): Lead =>
  byId(leadsOf(box, partnerId), id, 'Lead');

type NewLead = Pick<Lead, 'partner_id' | 'assigned_user_id' | 'source' | 'full_name' | 'phone_e164'> & {
  [Member in 'city' | 'product_interest' | 'notes']?: string | undefined;
};

export function createLead(box: Box, lead: NewLead): Lead {
  // Members left out become null, as Lead has no undefined values. They are set again after the
  // spread below for that reason.
  const { city = null, product_interest = null, notes = null } = lead;
  const created: Lead = {
    ...lead,
    city: city && placeOf(city).en,
    product_interest,
    notes,
    id: box.id('lead'),
    status: 'NEW',
    lost_reason: null,
    converted_customer_id: null,
    created_at: box.time(),
    activities: [],
  };
  leads(box).push(created);
  return created;
}

/** One stage on, or lost; a lost lead can be called again. Converting is an action of its own. */
export function nextStages({ status }: Pick<Lead, 'status'>): LeadStage[] {
  if (status === 'CONVERTED') return [];
  if (status === 'LOST') return ['CONTACTED'];
  // From QUALIFIED, index 2, the slice starts at 3 and keeps one entry, giving QUOTE and LOST.
  // From NEGOTIATION nothing follows, so only LOST remains.
  return [...STAGES.slice(STAGES.indexOf(status) + 1).slice(0, 1), 'LOST'];
}

export function moveLead(lead: Lead, status: string, reason?: string | null): void {
  // Looking the text up among the allowed stages both checks it and narrows it to LeadStage.
  const next = nextStages(lead).find((stage) => stage === status);
  if (!next) throw new Refusal(409, 'INVALID_STATE', `A lead cannot go from ${lead.status} to ${status}.`);
  // A reason of spaces alone counts as none. Both checks come before the first assignment, so a
  // refused move leaves the lead unchanged.
  if (next === 'LOST' && !reason?.trim()) {
    const detail = 'Say why the lead was lost.';
    throw new Refusal(422, 'VALIDATION_FAILED', detail, { lost_reason: [detail] });
  }
  lead.status = next;
  // Calling a lost lead again wipes the old reason.
  lead.lost_reason = next === 'LOST' ? (reason ?? null) : null;
}

export function addActivity(box: Box, lead: Lead, entry: Omit<Activity, 'id' | 'created_at'>): Activity {
  const activity = { ...entry, id: box.id('activity'), created_at: box.time() };
  // Put in front to keep the latest first.
  lead.activities.unshift(activity);
  return activity;
}

/** The prospect has agreed. Asked for again, it is the same client. */
export function convertLead(box: Box, lead: Lead, producer_user_id: string): Client {
  const { full_name, phone_e164, city, partner_id } = lead;
  // The client is registered before the lead is touched, so if this throws, the lead keeps its
  // stage.
  const client = registerClient(box, {
    full_name,
    phone_e164,
    city: city ?? '',
    partner_id,
    producer_user_id,
  });
  lead.status = 'CONVERTED';
  lead.converted_customer_id = client.id;
  return client;
}

export function seedLeads(box: Box): void {
  for (const { name, daysAgo, activities = [], ...lead } of LEADS) {
    // Values before the spread are defaults that a seed entry can override; those after it always
    // win. Ids are built from the seed's name and the activity's position from 1, so they are the
    // same on every run.
    leads(box).push({
      lost_reason: null,
      notes: null,
      converted_customer_id: null,
      source: lead.partner_id === 'tenant-agent' ? 'AGENT' : 'BROKER',
      ...lead,
      id: `lead-${name}`,
      created_at: box.time(-daysAgo * DAY_MS),
      activities: activities.map(({ ago, ...entry }, index) => ({
        ...entry,
        follow_up_at: null,
        id: `activity-${name}-${index + 1}`,
        created_at: box.time(-ago * DAY_MS),
      })),
    });
  }
}
