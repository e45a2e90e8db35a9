/*
 * Keeps one identity check per user and moves it from draft to decision. Adding a number or a
 * document goes through changeable, which opens or restarts the check, and submitIdentity verifies
 * completeness before scheduling two tasks, a review and then a decision. Those tasks carry only
 * the user's id and read the check's status again when they run, so a step out of turn changes
 * nothing. The functions share the stored Check object and change it in place, while identityFile
 * builds a masked copy for display.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { Refusal } from '../http';
import { people, type User } from '../people';
import type { Text } from '../text';
import { text } from '../text';
import { notify } from './notifications';
import { scanStatus } from './virusScan';

/**
 * Used as the distance from submission: the review is scheduled one step after it, at 10 seconds,
 * and the decision two steps after it, at 20.
 */
const STEP_MS = 10_000;
const DAY_MS = 86_400_000;

/** What each requirement asks for. */
const PAPERS: Readonly<Record<string, readonly string[]>> = {
  NATIONAL_ID: ['ID_FRONT', 'ID_BACK'],
  PASSPORT: ['PASSPORT'],
  PROOF_OF_ADDRESS: ['PROOF_OF_ADDRESS'],
};

export const PURPOSES = ['ID_FRONT', 'ID_BACK', 'PASSPORT', 'PROOF_OF_ADDRESS', 'RCCM', 'NIU'] as const;
export const NUMBER_TYPES = ['NATIONAL_ID', 'PASSPORT', 'RESIDENCE_PERMIT', 'DRIVING_LICENCE'] as const;

type Status =
  | 'NOT_STARTED'
  | 'DRAFT'
  | 'SUBMITTED'
  | 'UNDER_REVIEW'
  | 'MORE_INFO_REQUIRED'
  | 'APPROVED'
  | 'REJECTED'
  | 'EXPIRED';

interface Check {
  status: Status;
  /**
   * Order matters: the last entry is the one that requirements and decideLater go by.
   */
  identifiers: { type: string; number: string; verified_at: string | null }[];
  /**
   * At most one per purpose, since addDocument replaces an earlier one.
   */
  documents: { id: string; purpose: string; added_at: number }[];
  /** Asked for after a first look at the file. */
  wantsAddress: boolean;
  submitted_at: string | null;
  /**
   * Set on approval, a year ahead, and compared as text with box.time().
   */
  expires_at: string | null;
  remark: Text | null;
}

/**
 * A template. Code that will change a check clones it, because a plain spread would leave every
 * check sharing the same two arrays.
 */
const NEW: Check = {
  status: 'NOT_STARTED',
  identifiers: [],
  documents: [],
  wantsAddress: false,
  submitted_at: null,
  expires_at: null,
  remark: null,
};

const ADDRESS_WANTED: Text = {
  en: 'Add a proof of address of the last three months.',
  fr: 'Ajoutez un justificatif de domicile de moins de trois mois.',
};
const UNREADABLE: Text = {
  en: 'The number does not match the photo. Check it and send the document again.',
  fr: 'Le numéro ne correspond pas à la photo. Vérifiez-le et renvoyez la pièce.',
};

/** Aminata's file came back to her; the others have not begun. */
const checks = slice<Record<string, Check>>('identityChecks', (box) => ({
  'user-aminata': {
    ...NEW,
    status: 'MORE_INFO_REQUIRED',
    identifiers: [{ type: 'NATIONAL_ID', number: '1163824821', verified_at: null }],
    documents: [
      { id: 'document-id-front', purpose: 'ID_FRONT', added_at: box.now() - 17 * DAY_MS },
      { id: 'document-id-back', purpose: 'ID_BACK', added_at: box.now() - 17 * DAY_MS },
    ],
    wantsAddress: true,
    submitted_at: box.time(-17 * DAY_MS),
    remark: ADDRESS_WANTED,
  },
}));

/** An approval lapses by itself. */
function checkOf(box: Box, user: User): Check {
  // The first look creates the record and stores it, so later changes to the returned object
  // persist. Reading a status is enough to do this.
  const check = checks(box)[user.id] ?? structuredClone(NEW);
  checks(box)[user.id] = check;
  // No task ends an approval; the change happens when someone next looks. At the exact moment of
  // expires_at it already counts as lapsed.
  if (check.status === 'APPROVED' && check.expires_at && check.expires_at <= box.time()) {
    check.status = 'EXPIRED';
  }
  return check;
}

export const identityStatus = (box: Box, user: User): string => checkOf(box, user).status;

function requirements({ identifiers, documents, wantsAddress }: Check) {
  // The last number decides which papers are wanted. Only a passport asks for PASSPORT; a
  // residence permit or a driving licence still asks for ID_FRONT and ID_BACK, as does a check
  // with no number yet.
  const identity = identifiers.at(-1)?.type === 'PASSPORT' ? 'PASSPORT' : 'NATIONAL_ID';
  return [
    { requirement_code: identity, mandatory: true },
    { requirement_code: 'PROOF_OF_ADDRESS', mandatory: wantsAddress },
  ].map((each) => ({
    ...each,
    satisfied: (PAPERS[each.requirement_code] ?? []).every((wanted) =>
      documents.some(({ purpose }) => purpose === wanted),
    ),
  }));
}

/** The file as its owner sees it: numbers are masked. */
export function identityFile(box: Box, user: User) {
  const check = checkOf(box, user);
  const { status, identifiers, documents, submitted_at, expires_at, remark } = check;
  // Worked out once, so the full list and the missing codes below cannot disagree.
  const asked = requirements(check);
  return {
    status,
    identifiers: identifiers.map(({ number, ...identifier }) => ({
      ...identifier,
      masked_value: masked(number),
    })),
    submission:
      status === 'NOT_STARTED'
        ? null
        : {
            status,
            kyc_level: 'STANDARD',
            submitted_at,
            expires_at,
            expired_at: status === 'EXPIRED' ? expires_at : null,
            documents: documents.map(({ added_at, ...document }) => ({
              ...document,
              scan_status: scanStatus(box, added_at),
            })),
            requirements: asked,
            missing_requirements: asked
              .filter(({ mandatory, satisfied }) => mandatory && !satisfied)
              .map(({ requirement_code }) => requirement_code),
            remark,
          },
  };
}

/**
 * The count of dots is fixed and does not reveal the length: a number ending in 4821 shows six
 * dots and 4821.
 */
export const masked = (number: string) => `••••••${number.slice(-4)}`;

/**
 * Refuses while a review is running or an approval holds. As checkOf runs first, a lapsed approval
 * has become EXPIRED by now and passes, as does a REJECTED check.
 */
function openCheck(box: Box, user: User): Check {
  const check = checkOf(box, user);
  if (check.status === 'SUBMITTED' || check.status === 'UNDER_REVIEW') {
    throw new Refusal(
      409,
      'KYC_REVIEW_IN_PROGRESS',
      text('A verification is already under review.', 'Une vérification est déjà en cours.'),
    );
  }
  if (check.status === 'APPROVED') {
    throw new Refusal(
      409,
      'KYC_ALREADY_APPROVED',
      text('This identity is already verified.', 'Cette identité est déjà vérifiée.'),
    );
  }
  return check;
}

/** A file that was refused or has lapsed starts anew with its first change, without its old documents. */
function changeable(box: Box, user: User): Check {
  const check = openCheck(box, user);
  if (check.status === 'DRAFT' || check.status === 'MORE_INFO_REQUIRED') return check;
  const { identifiers } = check;
  // Later sources win, so the old numbers and DRAFT override the blank values, while documents,
  // dates, remark and wantsAddress are reset. Assigning into the same object keeps the stored
  // record current.
  return Object.assign(check, structuredClone(NEW), { identifiers, status: 'DRAFT' });
}

export function addNumber(box: Box, user: User, type: string, number: string): void {
  const check = changeable(box, user);
  // The number of a document can be corrected.
  check.identifiers = check.identifiers.filter((each) => each.type !== type);
  // Going to the end makes this the number that counts, even when it corrects an older entry.
  check.identifiers.push({ type, number, verified_at: null });
}

export function addDocument(box: Box, user: User, id: string, purpose: string): void {
  const check = changeable(box, user);
  // A second ID_FRONT replaces the first, whereas ID_BACK stays.
  check.documents = check.documents.filter((each) => each.purpose !== purpose);
  check.documents.push({ id, purpose, added_at: box.now() });
}

export function submitIdentity(box: Box, user: User): void {
  // Uses openCheck and not changeable, so that submitting alone never restarts a refused check: it
  // stays REJECTED and gets the 422 below until a number or document is added.
  const check = openCheck(box, user);
  // A proof of address holds up submission only once wantsAddress is set.
  const complete = requirements(check).every(({ mandatory, satisfied }) => satisfied || !mandatory);
  if (!['DRAFT', 'MORE_INFO_REQUIRED'].includes(check.status) || !complete || !check.identifiers.length) {
    throw new Refusal(
      422,
      'KYC_INCOMPLETE',
      text(
        'Add a document number and all the documents asked for.',
        'Ajoutez un numéro de pièce et tous les documents demandés.',
      ),
    );
  }
  // Clearing the remark matters later: tell shows its approval text only when no remark is left.
  Object.assign(check, { status: 'SUBMITTED', submitted_at: box.time(), remark: null });
  reviewLater(box, STEP_MS, user.id);
  decideLater(box, 2 * STEP_MS, user.id);
}

const userById = (box: Box, id: string) => people(box).find((user) => user.id === id);

const reviewLater = task('identity.review', (box, id) => {
  const check = checks(box)[id];
  // Anything but SUBMITTED is left alone, so the task cannot pull a check back from a later state.
  if (check?.status === 'SUBMITTED') check.status = 'UNDER_REVIEW';
});

/** By the last digit of the number: 2 is refused, 3 must add a proof of address, any other is approved. */
const decideLater = task('identity.decide', (box, id) => {
  const check = checks(box)[id];
  const user = userById(box, id);
  // Decides only what reviewLater has moved to UNDER_REVIEW, which is why it must run after it.
  if (check?.status !== 'UNDER_REVIEW' || !user) return;
  const digit = check.identifiers.at(-1)?.number.slice(-1);
  // A number ending in 3 is sent back once. That sets wantsAddress, so when it is submitted again
  // with the proof, the second branch no longer applies and it is approved.
  if (digit === '2') {
    Object.assign(check, { status: 'REJECTED', remark: UNREADABLE });
  } else if (digit === '3' && !check.wantsAddress) {
    Object.assign(check, { status: 'MORE_INFO_REQUIRED', wantsAddress: true, remark: ADDRESS_WANTED });
  } else {
    Object.assign(check, { status: 'APPROVED', expires_at: box.time(365 * DAY_MS) });
    // Stamps all the numbers on the check, not just the last one that decided the outcome.
    for (const identifier of check.identifiers) identifier.verified_at = box.time();
  }
  tell(box, user, check);
});

function tell(box: Box, user: User, { status, remark }: Check): void {
  // The first workspace that has a customer_id receives the notice; a user without one is decided
  // on all the same, but not notified.
  const customer_id = user.workspaces.find((workspace) => workspace.customer_id)?.customer_id;
  if (!customer_id) return;
  const approved = status === 'APPROVED';
  notify(box, {
    customer_id,
    type: `KYC_${status}`,
    severity: approved ? 'SUCCESS' : 'WARNING',
    path: '/onboarding/kyc',
    title: approved
      ? { en: 'Your identity is verified', fr: 'Votre identité est vérifiée' }
      : { en: 'Your identity check needs you', fr: "Votre vérification d'identité vous attend" },
    body: remark ?? { en: 'Nothing more to do for a year.', fr: "Rien d'autre à faire pendant un an." },
  });
}
