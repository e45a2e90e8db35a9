/*
 * Merges two sources into one list of requirements. It starts with what is asked for, from the
 * checklist or else from the proposal, then goes through the sent documents, which complete an
 * entry with the same code or add a new one. Entries keep the order of asking, with the extra
 * documents last.
 */
import type { ProposalChecklist, ProposalRecord, RequiredDocument } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { humanize, localized } from '@/core/domain/text';
import { rows } from '@/core/page';

export interface Requirement {
  code: string;
  label: string;
  mandatory: boolean;
  /** Null while nothing was sent. */
  status: string | null;
  notes: string | null;
}

/**
 * An absent status, MISSING and REQUIRED all mean that nothing has been sent.
 */
export const isUnsent = (status: string | null | undefined): boolean =>
  ['', 'MISSING', 'REQUIRED'].includes(statusCode(status));

/**
 * An explicit label goes first, then the translated name, then the code made readable, as
 * EXTRA_PAPER becomes "Extra paper".
 */
export const requirementLabel = ({ label, name, code }: RequiredDocument, language: string) =>
  label || localized(name, language) || humanize(code);

/** The documents of an application: what the insurer asks for, with what was sent, and what else was sent. */
export function requirementsOf(
  proposal: ProposalRecord,
  language: string,
  checklist: ProposalChecklist | null | undefined,
): Requirement[] {
  const listed = rows(checklist?.required_documents);
  // The lists are never mixed: one entry in the checklist is enough to set the proposal's own list
  // aside.
  const asked = listed.length > 0 ? listed : rows(proposal.required_documents);
  const requirements = asked.map(
    (document): Requirement => ({
      code: document.code ?? '',
      label: requirementLabel(document, language),
      mandatory: document.mandatory !== false,
      status: isUnsent(document.status) ? null : (document.status ?? null),
      notes: null,
    }),
  );

  for (const { requirement_code, status = null, review_notes = null } of rows(proposal.documents)) {
    const code = requirement_code ?? '';
    const requirement = requirements.find((each) => each.code === code);
    if (requirement) {
      // Fills only a null, which is why unsent statuses were turned into null above. A status from
      // the list itself, such as VERIFIED, is kept.
      requirement.status ??= status;
      requirement.notes = review_notes;
    } else {
      // Counts as mandatory, so its status is always shown.
      requirements.push({ code, label: humanize(code), mandatory: true, status, notes: review_notes });
    }
  }
  return requirements;
}
