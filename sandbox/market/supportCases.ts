/*
 * Runs support conversations in which the team's side is automatic. openCase stores a case and
 * schedules a first answer, which moves it from OPEN to WAITING_CUSTOMER. A reply moves it to
 * IN_PROGRESS, or to RESOLVED when it says thanks, and a case that has ended takes no more replies
 * or attachments. All messages go through say, which leaves the status to its callers.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { found, Refusal } from '../http';
import type { User } from '../people';
import type { Text } from '../text';
import { text } from '../text';
import { notify } from './notifications';
import { numbered } from './numbered';

/**
 * How long a new case waits for its automatic answer: 15 seconds.
 */
const ANSWER_MS = 15_000;
const DAY_MS = 86_400_000;
/**
 * Cases in these states refuse both replies and attachments; the functions here offer no way back
 * out of them.
 */
const CLOSED = ['RESOLVED', 'CLOSED', 'CANCELLED'];

export interface SupportCase {
  readonly id: string;
  readonly reference: string;
  readonly user_id: string;
  /** Who hears of an answer; partners have none. */
  readonly customer_id: string | null;
  readonly subject: string;
  readonly description: string;
  readonly category: string;
  readonly priority: 'NORMAL' | 'HIGH';
  readonly created_at: string;
  readonly claim_id: string | null;
  readonly payment_id: string | null;
  readonly policy_id: string | null;
  readonly parent_case_id: string | null;
  status: 'OPEN' | 'IN_PROGRESS' | 'WAITING_CUSTOMER' | 'RESOLVED' | 'CLOSED' | 'CANCELLED';
  /**
   * Read-only protects the array from being replaced, not from growing: messages and attachments
   * are pushed into it.
   */
  readonly messages: Message[];
  readonly attachments: { readonly id: string; readonly file_name: string; readonly added_at: number }[];
}

/**
 * A customer's words are stored as typed, in one language; the prepared answers carry both.
 */
interface Message {
  readonly id: string;
  readonly sender: 'CUSTOMER' | 'SUPPORT';
  /** The team writes in the language of whoever reads. */
  readonly body: string | Text;
  readonly created_at: string;
}

const ANSWER: Text = {
  en: 'Thank you for writing. We are looking into it: can you tell us when you noticed it?',
  fr: "Merci de votre message. Nous vérifions : pouvez-vous nous dire quand vous l'avez remarqué ?",
};
const SOLVED: Text = {
  en: 'Your certificate is in your documents again. Sorry for the wait.',
  fr: "Votre attestation est de nouveau dans vos documents. Désolés pour l'attente.",
};
const WELCOME: Text = {
  en: 'You are welcome. We close this case; write to us any time.',
  fr: 'Avec plaisir. Nous clôturons ce dossier ; écrivez-nous à tout moment.',
};

const AMINATA = { user_id: 'user-aminata', customer_id: 'customer-aminata' };
/**
 * The links a case has by default, which is none. Its keys also name the optional links in
 * Question, so a new kind of link has to be added here as well.
 */
const UNLINKED = { claim_id: null, payment_id: null, policy_id: null, parent_case_id: null };

/**
 * Dates count back from the box's clock, so the examples stay recent. One case is resolved and
 * refuses replies; the other waits for the customer and accepts them.
 */
export const supportCases = slice<SupportCase[]>('supportCases', (box) => {
  const year = box.time().slice(0, 4);
  const at = (days: number) => box.time(-days * DAY_MS);
  return [
    {
      ...AMINATA,
      ...UNLINKED,
      id: 'case-certificate',
      reference: `SUP-${year}-00001`,
      subject: 'Attestation introuvable',
      description: "Je ne retrouve plus l'attestation de ma Corolla dans l'application.",
      category: 'POLICY_DOCUMENT',
      priority: 'NORMAL',
      status: 'RESOLVED',
      created_at: at(21),
      messages: [{ id: 'message-solved', sender: 'SUPPORT', body: SOLVED, created_at: at(20) }],
      attachments: [],
    },
    {
      ...AMINATA,
      ...UNLINKED,
      id: 'case-payment',
      reference: `SUP-${year}-00002`,
      subject: 'Paiement débité deux fois ?',
      description: 'Mon opérateur affiche deux retraits pour la même prime.',
      category: 'PAYMENT',
      priority: 'HIGH',
      status: 'WAITING_CUSTOMER',
      created_at: at(2),
      messages: [{ id: 'message-payment', sender: 'SUPPORT', body: ANSWER, created_at: at(1) }],
      attachments: [{ id: 'attachment-payment', file_name: 'releve-momo.pdf', added_at: 0 }],
    },
  ];
});

export type Question = Pick<SupportCase, 'subject' | 'description' | 'category' | 'priority'> &
  Partial<Pick<SupportCase, keyof typeof UNLINKED>>;

export function openCase(box: Box, user: User, question: Question): SupportCase {
  // The order matters: links in the question replace the empty defaults, while id, status and
  // owner come last, so the question cannot set them. The reference is drawn before the case joins
  // the list.
  const opened: SupportCase = {
    ...UNLINKED,
    ...question,
    id: box.id('case'),
    reference: numbered(box, 'SUP', supportCases(box)),
    user_id: user.id,
    customer_id: user.workspaces.find(({ customer_id }) => customer_id)?.customer_id ?? null,
    status: 'OPEN',
    created_at: box.time(),
    messages: [],
    attachments: [],
  };
  // Stored before the answer is scheduled, because the task finds the case by its id.
  supportCases(box).push(opened);
  answerLater(box, ANSWER_MS, opened.id);
  return opened;
}

function refuseClosed({ status }: SupportCase): void {
  if (CLOSED.includes(status))
    throw new Refusal(409, 'CASE_CLOSED', text('This case is closed.', 'Ce dossier est clos.'));
}

/**
 * The status is not touched here, so each caller sets it along with the message.
 */
function say(box: Box, { messages }: SupportCase, sender: Message['sender'], body: Message['body']): void {
  messages.push({ id: box.id('message'), sender, body, created_at: box.time() });
}

/** Thanks, in either language of the house, settle the matter. */
export function reply(box: Box, asked: SupportCase, body: string): void {
  // Checked before anything is written, so a refused reply leaves no message behind.
  refuseClosed(asked);
  say(box, asked, 'CUSTOMER', body);
  // The customer's message is already stored at this point, so the closing words follow it in the
  // conversation. Once the case is resolved, the next reply is refused.
  if (/merci/i.test(body)) {
    say(box, asked, 'SUPPORT', WELCOME);
    asked.status = 'RESOLVED';
  } else {
    // This also cancels an automatic answer that is still due: its task acts only on cases that
    // are OPEN.
    asked.status = 'IN_PROGRESS';
  }
}

export function attach(box: Box, asked: SupportCase, file_name: string): void {
  refuseClosed(asked);
  // The time is a number from the box's clock, unlike the text timestamps of messages. An
  // attachment leaves the status as it is.
  asked.attachments.push({ id: box.id('attachment'), file_name, added_at: box.now() });
}

const answerLater = task('support.answer', (box, id) => {
  const asked = found(supportCases(box).find((each) => each.id === id));
  // A customer who wrote again within the wait has already moved the case on, and the standard
  // answer would then come out of turn.
  if (asked.status !== 'OPEN') return;
  say(box, asked, 'SUPPORT', ANSWER);
  asked.status = 'WAITING_CUSTOMER';
  // The answer is stored by now, so a partner still finds it in the case; only the notification is
  // left out.
  if (!asked.customer_id) return;
  notify(box, {
    customer_id: asked.customer_id,
    type: 'SUPPORT_REPLY',
    severity: 'INFO',
    path: `/support/${asked.id}`,
    title: { en: 'Our team has answered you', fr: 'Notre équipe vous a répondu' },
    body: { en: asked.subject, fr: asked.subject },
  });
});
