/*
 * Lets customers open a claim and follow it through evidence, inspection, repair, settlement and
 * appeal. Handlers find a claim with asked, which searches the caller's own claims, and then
 * change that object in place or hand it to a market function. The answer is built afterwards from
 * the same object and so shows the new state. Which steps are still open depends on the claim's
 * status, which refuseAfter checks for incident facts, evidence and appeals. A changed inspection
 * appointment is confirmed later by a scheduled task.
 */
import { Hono } from 'hono';
import type { ClaimStatus } from '@/core/domain/claims';
import { task } from '../agenda';
import { flag, nullable, number, oneOf, optional, read, text } from '../check';
import { byId, type Call, type Env, found, Refusal } from '../http';
import { type Evidence, INCIDENT_TYPES, papersNeeded } from '../market/claimPapers';
import {
  addEvidence,
  answerOffer,
  type Claim,
  claims,
  contest,
  declare,
  incidentOf,
  openClaim,
} from '../market/claims';
import { mine, newestFirst } from '../market/mine';
import { policies, policyById } from '../market/policies';
import { requireStepUp } from '../stepUp';
import { text as says, spoken } from '../text';
import { storedDocument } from './documents';
import { takeUpload } from './uploads';

/**
 * The list and the lookup by id share this source, so a customer can open exactly the claims that
 * the list shows.
 */
const all = (c: Call) => newestFirst(mine(c, claims(c.var.box)));
const asked = (c: Call) => byId(all(c), c.req.param('id'), 'Claim');

/**
 * The carrier's details come from the claim, the rest of the nested policy from the policy record.
 * Two statuses appear in the answer: the inner one belongs to the policy, the outer one to the
 * claim.
 */
function shown(c: Call, claim: Claim) {
  const { id, policy_number, product_name, line_code, status } = policyById(c.var.box, claim.policy_id);
  const { carrier_id, carrier_name, carrier_logo_url } = claim;
  const policy = {
    id,
    policy_number,
    product_name: spoken(c, product_name),
    line_code,
    carrier_id,
    carrier_name,
    status,
  };
  const { incident_at, incident_location, description, created_at, allowed_actions } = claim;
  return {
    id: claim.id,
    claim_number: claim.claim_number,
    status: claim.status,
    policy_id: claim.policy_id,
    policy,
    incident_at,
    incident_type: claim.incident.incident_type,
    incident_location,
    description,
    created_at,
    estimated_loss_minor: claim.estimated_loss_minor,
    approved_amount_minor: claim.approved_amount_minor,
    carrier_logo_url,
    allowed_actions,
  };
}

/**
 * Takes the statuses in which a step is still allowed and refuses with 409 in any other. A claim
 * in ASSESSMENT fails against UP_TO_EVIDENCE and passes against UP_TO_ASSESSMENT.
 */
function refuseAfter(claim: Claim, last: readonly ClaimStatus[]): void {
  if (last.includes(claim.status)) return;
  throw new Refusal(
    409,
    'CLAIM_STEP_CLOSED',
    says(
      'The insurer no longer takes this for the claim.',
      "L'assureur n'en a plus besoin pour ce sinistre.",
    ),
  );
}

const UP_TO_EVIDENCE: readonly ClaimStatus[] = ['DRAFT', 'SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING'];
/**
 * Built from the list above, so a status added there opens these steps too.
 */
const UP_TO_ASSESSMENT: readonly ClaimStatus[] = [...UP_TO_EVIDENCE, 'ASSESSMENT'];

/**
 * Fixed details that are merged into every inspection answer; they are not stored on the claim.
 */
const SURVEYOR = { surveyor_name: 'Martin Ekani', contact_phone: '+237 233 42 10 10' };
const TERMS = {
  en: 'Paid to your mobile money account within five days of your acceptance.',
  fr: 'Versé sur votre compte Mobile Money dans les cinq jours qui suivent votre accord.',
};
const NOTES = {
  en: 'Bring the registration card and keep the damaged parts.',
  fr: 'Apportez la carte grise et gardez les pièces endommagées.',
};

/**
 * A claim without an inspection is refused by found. The place is spread last, so its fields win
 * over fields of the same name on the stored inspection.
 */
function inspection(c: Call, { inspection: held, incident_location }: Claim) {
  const place = { location: incident_location, ...SURVEYOR, notes: spoken(c, NOTES) };
  return { ...found(held, 'Inspection'), ...place };
}

const CONFIRM_MS = 10_000;
/**
 * Gets only the claim's id and looks the claim up again when it runs. The status test makes a late
 * or repeated run harmless: an inspection that has meanwhile moved on, say to COMPLETED, keeps its
 * status.
 */
const confirmLater = task('claim.inspection', (box, id) => {
  const { inspection: held } = byId(claims(box), id);
  if (held?.status === 'RESCHEDULE_REQUESTED') held.status = 'SCHEDULED';
});

const settlement = (c: Call, { settlement: held }: Claim) => ({
  ...found(held, 'Settlement'),
  terms: spoken(c, TERMS),
});

/**
 * The list puts the timeline into each claim; the detail route leaves it out, and it has a route
 * of its own.
 */
export const claimsArea = new Hono<Env>()
  .get('/mobile/claims', (c) =>
    c.json({ data: all(c).map((claim) => ({ ...shown(c, claim), timeline: newestEvents(claim) })) }),
  )
  .post('/mobile/claims', async (c) => {
    // The rest, told, holds the fields that go to openClaim nearly as sent. Inside this handler
    // the name hides the function told at the end of the file.
    const { policy_id, incident_type, latitude, longitude, ...told } = await read(c, {
      policy_id: text,
      incident_at: text,
      incident_type: oneOf(...INCIDENT_TYPES),
      incident_location: text,
      description: text,
      estimated_loss_minor: optional(number),
      latitude: optional(number),
      longitude: optional(number),
    });
    const { box } = c.var;
    // The policy is sought among the caller's own, so a claim cannot be opened on somebody else's.
    const policy = byId(mine(c, policies(box)), policy_id, 'Policy');
    const place = { latitude: latitude ?? null, longitude: longitude ?? null };
    // The incident starts from what incidentOf gives for its type, and the place is laid over it,
    // with null for a missing coordinate.
    const claim = openClaim(box, policy, {
      ...told,
      estimated_loss_minor: told.estimated_loss_minor ?? null,
      incident: { ...incidentOf(incident_type), ...place },
    });
    return c.json({ data: shown(c, claim) }, 201);
  })
  .post('/mobile/claims/emergency-assistance', async (c) => {
    const { policy_id } = await read(c, {
      policy_id: optional(text),
      service: oneOf('MEDICAL', 'POLICE', 'TOWING'),
      location: text,
      callback_phone: text,
    });
    const { box } = c.var;
    // The result is dropped on purpose: the lookup is there to refuse a policy that is not the
    // caller's. Help can also be asked for without naming a policy.
    if (policy_id) byId(mine(c, policies(box)), policy_id, 'Policy');
    // The reference is a newly drawn id with its prefix swapped. The request itself is not stored
    // here.
    return c.json({ data: { reference: box.id('assistance').replace('assistance-', 'SOS-2027-') } }, 201);
  })
  .get('/mobile/claims/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .get('/mobile/claims/:id/timeline', (c) => c.json({ data: newestEvents(asked(c)) }))

  .get('/mobile/claims/:id/incident', (c) => c.json({ data: asked(c).incident }))
  .put('/mobile/claims/:id/incident', async (c) => {
    const { declaration_confirmed, ...facts } = await read(c, {
      incident_type: optional(oneOf(...INCIDENT_TYPES)),
      police_report_number: optional(nullable((value) => String(value))),
      latitude: optional(nullable(number)),
      longitude: optional(nullable(number)),
      injuries_reported: optional(flag),
      vehicle_drivable: optional(flag),
      towing_required: optional(flag),
      declaration_confirmed: optional(flag),
    });
    const claim = asked(c);
    // Leaves out the fields that were not sent, so they cannot overwrite known facts. Null and
    // false are kept: a null police report number clears the old one.
    const changes = Object.fromEntries(Object.entries(facts).filter(([, value]) => value !== undefined));
    // Facts may change up to EVIDENCE_PENDING, but a bare confirmation is still taken in
    // ASSESSMENT. There, a body with only declaration_confirmed passes, while one that also sends
    // towing_required is refused.
    refuseAfter(claim, Object.keys(changes).length > 0 ? UP_TO_EVIDENCE : UP_TO_ASSESSMENT);
    Object.assign(claim.incident, changes);
    // Comes after the changes are written, so the claim is declared with the facts from this same
    // request.
    if (declaration_confirmed) declare(c.var.box, claim);
    return c.json({ data: claim.incident });
  })

  .get('/mobile/claims/:id/evidence', (c) => c.json({ data: newestSent(asked(c)) }))
  .post('/mobile/claims/:id/evidence', async (c) => {
    const { evidence_type, document_id, upload_session_id } = await read(c, {
      evidence_type: text,
      purpose: oneOf('CLAIM_EVIDENCE'),
      document_id: optional(text),
      upload_session_id: optional(text),
    });
    const claim = asked(c);
    // Checked before takeUpload is called, so a refused claim leaves the upload session untouched.
    refuseAfter(claim, UP_TO_ASSESSMENT);
    // An upload session takes precedence when both ids are sent. Either way the result supplies
    // the id, type and size of the file.
    const { id, mime_type, size_bytes } = upload_session_id
      ? takeUpload(c, upload_session_id)
      : storedDocument(c, document_id ?? '');
    const file = { document_id: id, evidence_type, mime_type, size_bytes };
    return c.json({ data: told(addEvidence(c.var.box, claim, file)) }, 201);
  })
  .get('/mobile/claims/:id/evidence-requirements', (c) => {
    const needed = papersNeeded(asked(c)).map(({ label, guidance, ...paper }) => ({
      ...paper,
      label: spoken(c, label),
      guidance: guidance && spoken(c, guidance),
    }));
    return c.json({ data: needed });
  })

  .get('/mobile/claims/:id/parties', (c) => c.json({ data: asked(c).parties }))
  .post('/mobile/claims/:id/parties', async (c) => {
    const { role, full_name, phone_e164 } = await read(c, {
      role: text,
      full_name: text,
      // The phone number may be missing and then becomes an empty string, unlike the role and
      // name, which go through the text check.
      phone_e164: (value) => String(value ?? ''),
    });
    // Spaces are removed from the whole phone number but only from the ends of the name: "+237 600
    // 00" is kept as "+23760000".
    const party = {
      id: c.var.box.id('party'),
      role,
      full_name: full_name.trim(),
      phone_e164: phone_e164.replace(/\s/g, ''),
    };
    asked(c).parties.push(party);
    return c.json({ data: party }, 201);
  })

  .get('/mobile/claims/:id/inspection', (c) => c.json({ data: inspection(c, asked(c)) }))
  .post('/mobile/claims/:id/inspection/reschedule', async (c) => {
    const { appointment_at } = await read(c, { appointment_at: text });
    const claim = asked(c);
    const held = found(claim.inspection, 'Inspection');
    if (held.status === 'COMPLETED') {
      throw new Refusal(
        409,
        'INSPECTION_DONE',
        says('The inspection has already taken place.', "L'expertise a déjà eu lieu."),
      );
    }
    // Tested before anything is written, because toISOString below throws on an invalid date.
    const wanted = Date.parse(appointment_at);
    if (Number.isNaN(wanted)) {
      const errors = {
        appointment_at: [says('This is not a date and time.', "Ce n'est pas une date avec une heure.")],
      };
      throw new Refusal(
        422,
        'VALIDATION_FAILED',
        says('This is not a date and time.', "Ce n'est pas une date avec une heure."),
        errors,
      );
    }
    // Stored in UTC whatever offset was sent: 10:00+01:00 becomes 09:00Z.
    Object.assign(held, { status: 'RESCHEDULE_REQUESTED', appointment_at: new Date(wanted).toISOString() });
    // The task acts only on the status set just above, so the change has to come first.
    confirmLater(c.var.box, CONFIRM_MS, claim.id);
    return c.json({ data: inspection(c, claim) });
  })
  .get('/mobile/claims/:id/repair', (c) => {
    // The repair is not a record of its own: it is derived from the settlement, and until there is
    // one the route answers as not found. The approved amount is the settlement's offer, and claim
    // SIN-12 would get the reference REP-12.
    const { settlement: held, estimated_loss_minor, claim_number } = asked(c);
    const { offered_minor, deductible_minor } = found(held, 'Repair assessment');
    return c.json({
      data: {
        status: 'APPROVED',
        garage_name: 'Garage du Wouri',
        estimate_minor: estimated_loss_minor,
        approved_minor: offered_minor,
        deductible_minor,
        authorization_reference: claim_number.replace('SIN', 'REP'),
      },
    });
  })

  .get('/mobile/claims/:id/settlement', (c) => c.json({ data: settlement(c, asked(c)) }))
  .post('/mobile/claims/:id/settlement/decision', async (c) => {
    // The step-up is demanded before the body is read or the claim is looked up.
    requireStepUp(c, 'CLAIM_SETTLEMENT_DECISION');
    const { decision } = await read(c, { decision: oneOf('ACCEPT', 'REJECT') });
    const claim = asked(c);
    // Arguments are evaluated first, so a claim without a settlement is refused before answerOffer
    // runs.
    answerOffer(c.var.box, claim, found(claim.settlement, 'Settlement'), decision === 'ACCEPT');
    return c.json({ data: settlement(c, claim) });
  })
  .post('/mobile/claims/:id/appeals', async (c) => {
    const { reason } = await read(c, { reason: text });
    // The lower bound ignores spaces at the ends, the upper one counts them. Thirty blanks are
    // refused, and exactly 4,000 characters are accepted.
    if (reason.trim().length < 30 || reason.length > 4000) {
      const errors = { reason: [says('Between 30 and 4,000 characters.', 'Entre 30 et 4 000 caractères.')] };
      throw new Refusal(
        422,
        'VALIDATION_FAILED',
        says('Between 30 and 4,000 characters.', 'Entre 30 et 4 000 caractères.'),
        errors,
      );
    }
    const claim = asked(c);
    // Only a refusal, whole or in part, can be contested.
    refuseAfter(claim, ['DECLINED', 'PARTIALLY_APPROVED']);
    contest(c.var.box, claim);
    return c.json({ data: { status: claim.status } }, 201);
  });

/** Without the name under which the file is kept. */
const told = ({ document_id, ...item }: Evidence) => item;
/**
 * The map already makes a new array, so reversing it leaves the claim's evidence in its stored
 * order.
 */
const newestSent = ({ evidence }: Claim) => evidence.map(told).reverse();
/**
 * Copied first because reverse works in place and would flip the stored timeline on every read.
 */
const newestEvents = ({ timeline }: Claim) => [...timeline].reverse();
