/*
 * Derives the papers of a policy on demand, with nothing stored: KINDS lists what can exist,
 * papersOf picks the kinds that apply and paper fills each one in from the policy. documentCentre
 * sorts the result into groups for display, while paperByNumber walks through the policies to find
 * a paper by its number. A change of the policy's status therefore shows in its papers at the next
 * call.
 */
import type { Box } from '../box';
import type { Text } from '../text';
import { type Policy, type PolicyStatus, policies } from './policies';

const SITE = 'https://velmora.test';
const DAY_MS = 86_400_000;

type Group = 'POLICY_PACK' | 'CERTIFICATES' | 'SERVICING' | 'CLAIMS' | 'FINANCIAL';

interface Kind {
  readonly group: Group;
  readonly code: string;
  readonly title: Text;
  readonly prefix: string;
  /** Others can check it under its number. */
  readonly verifiable?: boolean;
  /** An earlier version. */
  readonly replaced?: boolean;
  /**
   * Left out, the kind applies to every issued policy.
   */
  readonly only?: (policy: Policy) => boolean;
}

const isMotor = ({ line_code }: Policy) => line_code === 'MOTOR';

/** The papers of a policy. The name of a kind begins the ids and the files of its papers. */
const KINDS: Readonly<Record<string, Kind>> = {
  conditions: {
    group: 'POLICY_PACK',
    code: 'SPECIAL_CONDITIONS',
    title: { en: 'Policy schedule', fr: 'Conditions particulières' },
    prefix: 'CP',
  },
  wording: {
    group: 'POLICY_PACK',
    code: 'GENERAL_CONDITIONS',
    title: { en: 'Policy wording', fr: 'Conditions générales' },
    prefix: 'CG',
  },
  certificate: {
    group: 'CERTIFICATES',
    code: 'INSURANCE_CERTIFICATE',
    title: { en: 'Insurance certificate', fr: "Attestation d'assurance" },
    prefix: 'ATT',
    verifiable: true,
  },
  sticker: {
    group: 'CERTIFICATES',
    code: 'WINDSCREEN_STICKER',
    title: { en: 'Windscreen sticker', fr: "Vignette d'assurance" },
    prefix: 'VIG',
    verifiable: true,
    only: isMotor,
  },
  provisional: {
    group: 'CERTIFICATES',
    code: 'PROVISIONAL_CERTIFICATE',
    title: { en: 'Provisional certificate', fr: 'Attestation provisoire' },
    prefix: 'PRV',
    verifiable: true,
    replaced: true,
    only: isMotor,
  },
  endorsement: {
    group: 'SERVICING',
    code: 'ENDORSEMENT',
    title: { en: 'Endorsement', fr: 'Avenant' },
    prefix: 'AVN',
    only: ({ status }) => status === 'ENDORSEMENT_PENDING',
  },
  invoice: {
    group: 'FINANCIAL',
    code: 'PREMIUM_INVOICE',
    title: { en: 'Premium invoice', fr: 'Quittance de prime' },
    prefix: 'QUI',
  },
};

/**
 * A status that is not listed gives undefined, which paper turns into VALID.
 */
const ENDED: Partial<Record<PolicyStatus, string>> = {
  EXPIRED: 'EXPIRED',
  LAPSED: 'EXPIRED',
  CANCELLED: 'CANCELLED',
  SUSPENDED: 'REVOKED',
};

export const fileUrl = (box: Box, name: string) => box.url(`/public/files/${name}.pdf`);

function paper(box: Box, policy: Policy, kind: string, { group, replaced, ...rest }: Kind) {
  // The papers of one policy share its year and counter: POL-2027-00012 gives ATT-2027-00012 for
  // the certificate and VIG-2027-00012 for the sticker.
  const number = policy.policy_number.replace('POL', rest.prefix);
  // The first match decides: a provisional certificate stays REPLACED even on a cancelled policy,
  // and only kinds without a rule of their own follow the policy's status.
  const status = replaced ? 'REPLACED' : kind === 'endorsement' ? 'PENDING_SIGNATURE' : ENDED[policy.status];
  return {
    id: `${kind}-${policy.id}`,
    group,
    title: rest.title.en,
    title_fr: rest.title.fr,
    subject_label: rest.verifiable ? policy.insured_object : null,
    document_type_code: rest.code,
    status: status ?? 'VALID',
    is_current: !replaced,
    issued_at: policy.issued_at,
    document_number: number,
    language: kind === 'wording' ? 'FR' : 'BILINGUAL',
    verification_code: rest.verifiable ? number : null,
    verification_url: rest.verifiable ? `${SITE}/verify/${number}?t=${policy.id}` : null,
    is_carrier_original: group === 'POLICY_PACK',
    replaced_by: replaced ? policy.certificate_number : null,
    download_url: fileUrl(box, `${kind}-${policy.id}`),
  };
}

export type Paper = ReturnType<typeof paper>;

export const papersOf = (box: Box, policy: Policy): Paper[] =>
  policy.issued_at
    ? Object.entries(KINDS)
        .filter(([, { only }]) => only?.(policy) ?? true)
        .map(([name, kind]) => paper(box, policy, name, kind))
    : [];

/**
 * Sets the order of the groups in the answer. A group without papers is still returned with empty
 * lists, except CLAIMS, which is dropped when it has no current paper.
 */
const GROUPS: readonly Group[] = ['POLICY_PACK', 'CERTIFICATES', 'SERVICING', 'CLAIMS', 'FINANCIAL'];

/** The document centre of a policy. The insurer's own wording takes a day to arrive. */
export function documentCentre(box: Box, policy: Policy) {
  // A policy issued at 10:00 stops being fresh at exactly 10:00 the next day. One that is not
  // issued is not fresh either, but it has no papers to show.
  const fresh = policy.issued_at !== null && Date.parse(policy.issued_at) + DAY_MS > box.now();
  // Relies on paper ids beginning with the name used in KINDS; renaming "wording" there would end
  // the wait.
  const papers = papersOf(box, policy).filter(({ id }) => !(fresh && id.startsWith('wording')));
  return {
    groups: GROUPS.map((group) => {
      const ofGroup = papers.filter((each) => each.group === group);
      return {
        group,
        documents: ofGroup.filter(({ is_current }) => is_current),
        history: ofGroup.filter(({ is_current }) => !is_current),
      };
    }).filter(({ group, documents }) => group !== 'CLAIMS' || documents.length > 0),
    packs: [{ items: [{ state: 'READY' }, { state: fresh ? 'AWAITING_CARRIER_DOCUMENT' : 'READY' }] }],
    pack_download_url: policy.issued_at ? fileUrl(box, `pack-${policy.id}`) : null,
  };
}

/** The paper with this number, and its policy. A policy's own number stands for its certificate. */
export function paperByNumber(box: Box, reference: string) {
  const wanted = reference.trim().toUpperCase();
  for (const policy of policies(box)) {
    // A policy number matches each verifiable paper of its policy, and find takes the first. The
    // certificate comes out because KINDS names it before the sticker and the provisional one, so
    // that order must stay.
    const found = papersOf(box, policy).find(
      ({ verification_code: code }) => code && [code, policy.policy_number].includes(wanted),
    );
    if (found) return { policy, paper: found };
  }
  // Also the answer for a paper that has no verification code, such as a schedule numbered
  // CP-2027-00012.
  return null;
}
