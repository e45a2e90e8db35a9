/*
 * Carries an application from an accepted offer through disclosure answers, documents and
 * information requests to review or withdrawal. Once it exists, changing routes fetch it from the
 * caller's own list, check its status, and then edit the record in place or hand it to the market
 * functions. Answers are saved first and submitted in a separate call, and review is started from
 * here only when no required document is missing. Responses are built as separate views, which
 * translate texts and leave out internal fields.
 */
import { Hono } from 'hono';
import { accepted, nullable, optional, read, record, text } from '../check';
import { byId, type Call, type Env, found, page, Refusal } from '../http';
import { lineOf } from '../market/lines';
import { mine, newestFirst } from '../market/mine';
import {
  createProposal,
  isUnpaid,
  missingDocuments,
  moveTo,
  type Proposal,
  proposals,
  review,
  submitAnswers,
  UNPAID,
} from '../market/proposals';
import { quotes } from '../market/quotes';
import { riskLabel } from '../market/riskLabel';
import { text as says, spoken, type Text } from '../text';
import { storedDocument } from './documents';

/**
 * Handlers write straight to the object they get here, for example to its answers, so the lookup
 * has to give out the stored record and not a copy.
 */
const asked = (c: Call): Proposal => byId(mine(c, proposals(c.var.box)), c.req.param('id'), 'Application');

/**
 * Guards a route by status: it returns quietly on a match and throws otherwise, so it must run
 * before the first write. A submit on a withdrawn application answers "Not possible while the
 * application is WITHDRAWN.", both as the message and under the status field.
 */
function only(proposal: Proposal, ...statuses: Proposal['status'][]): void {
  if (statuses.includes(proposal.status)) return;
  const detail = `Not possible while the application is ${proposal.status}.`;
  throw new Refusal(422, 'INVALID_STATE', detail, { status: [detail] });
}

/**
 * The listed actions follow the same statuses that the routes test through only. When a route's
 * statuses change, this list has to change with it, or the app offers a step that is then refused.
 */
function shown(c: Call, proposal: Proposal) {
  // Taking these fields out keeps them from slipping through the spread of told. Answers, verdict
  // and information_request stay out of the response; the counteroffer returns with translated
  // notes, and the underwriting case is cut down to the notes of its decisions.
  const { answers, verdict, information_request, counteroffer, underwriting_case, ...told } = proposal;
  const say = (text: Text) => spoken(c, text);
  return {
    ...told,
    product_name: say(proposal.product_name),
    risk_summary: riskLabel(proposal.offer.quote.risk_facts, c) || null,
    counteroffer: counteroffer && { ...counteroffer, notes: say(counteroffer.notes) },
    underwriting_case: underwriting_case && {
      decisions: underwriting_case.decisions.map(({ notes }) => ({ notes: say(notes) })),
    },
    allowed_actions: [
      ...(proposal.status === 'DISCLOSURES_PENDING' ? ['answer_disclosures'] : []),
      ...(['DOCUMENTS_PENDING', 'INFORMATION_REQUIRED'].includes(proposal.status) ? ['attach_document'] : []),
      ...(isUnpaid(proposal) ? ['withdraw'] : []),
    ],
  };
}

/**
 * Tells the client what can be done next and what stands in the way. RESUBMIT is listed by status
 * alone, so it can appear beside entries in blocking; the resubmit route refuses until those are
 * gone. A missing requirement with code ID would show as DOCUMENT_ID.
 */
function checklist(c: Call, proposal: Proposal) {
  const { status, information_request, required_documents } = proposal;
  const say = (text: Text) => spoken(c, text);
  return {
    status,
    available_transitions: [
      ...(isUnpaid(proposal) ? ['WITHDRAW'] : []),
      ...(status === 'INFORMATION_REQUIRED' ? ['RESUBMIT'] : []),
    ],
    blocking: missingDocuments(proposal).map(({ code }) => `DOCUMENT_${code}`),
    information_request: information_request && {
      message: say(information_request.message),
      items: information_request.items.map(({ code, description }) => ({
        code,
        description: say(description),
      })),
    },
    required_documents,
  };
}

/**
 * Questions come from the line's definition and are joined to the saved answers by id. The ??
 * keeps a false answer as false, so null means not answered yet.
 */
const questionnaire = ({ line_code, answers }: Proposal) => ({
  questions: lineOf(line_code).questions.map(({ id, text: { en, fr } }) => ({
    id,
    type: 'boolean',
    label: en,
    label_fr: fr,
    required: true,
    answer: answers[id] ?? null,
  })),
});

export const proposalsArea = new Hono<Env>()
  .post('/proposals', async (c) => {
    const { quote_offer_id } = await read(c, { quote_offer_id: text, party_id: optional(nullable(text)) });
    // The request names only an offer, so the caller's own quotes are scanned for the one that
    // holds it. The lookup of the offer below then cannot miss.
    const quote = found(
      mine(c, quotes(c.var.box)).find(({ offers }) => offers.some(({ id }) => id === quote_offer_id)),
      'Offer',
    );
    const offer = byId(quote.offers, quote_offer_id);
    // A proposal starts only from an offer that has already been accepted through the quote
    // routes.
    if (offer.status !== 'ACCEPTED') {
      throw new Refusal(
        422,
        'OFFER_NOT_ACCEPTED',
        says('Accept the offer first.', "Acceptez d'abord l'offre."),
        {
          quote_offer_id: ['Not accepted.'],
        },
      );
    }
    return c.json({ data: shown(c, createProposal(c.var.box, quote, offer)) }, 201);
  })
  .get('/mobile/proposals', (c) =>
    page(
      c,
      newestFirst(mine(c, proposals(c.var.box))).map((proposal) => shown(c, proposal)),
    ),
  )
  .get('/proposals/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .get('/proposals/:id/checklist', (c) => c.json({ data: checklist(c, asked(c)) }))
  .get('/proposals/:id/disclosure', (c) => c.json({ data: questionnaire(asked(c)) }))
  .put('/proposals/:id/disclosure/answers', async (c) => {
    const { answers } = await read(c, { answers: record });
    const proposal = asked(c);
    only(proposal, 'DISCLOSURES_PENDING');
    const known = lineOf(proposal.line_code).questions.map(({ id }) => id);
    // Both an unknown question id and a value that is not a real boolean are wrong, so the string
    // "true" is refused. Questions left out are not an error here; submit catches them.
    const wrong = Object.keys(answers).filter(
      (id) => !known.includes(id) || typeof answers[id] !== 'boolean',
    );
    if (wrong.length > 0) {
      const fields = Object.fromEntries(
        wrong.map((id) => [
          `answers.${id}`,
          [says('This answer is not valid.', "Cette réponse n'est pas valable.")],
        ]),
      );
      throw new Refusal(
        422,
        'VALIDATION_FAILED',
        says('This answer is not valid.', "Cette réponse n'est pas valable."),
        fields,
      );
    }
    // Replaces the whole set instead of merging. Sending only a after a and b leaves b unanswered
    // again, so a client must send every answer it wants to keep.
    proposal.answers = { ...answers };
    return c.json({ data: questionnaire(proposal) });
  })
  .post('/proposals/:id/disclosure/submit', (c) => {
    const proposal = asked(c);
    only(proposal, 'DISCLOSURES_PENDING');
    // Compares with undefined because false is a valid answer; a plain truth test would report
    // each "no" as missing.
    const open = lineOf(proposal.line_code).questions.filter(({ id }) => proposal.answers[id] === undefined);
    if (open.length > 0) {
      const fields = Object.fromEntries(
        open.map(({ id }) => [
          `answers.${id}`,
          [says('This field is required.', 'Ce champ est obligatoire.')],
        ]),
      );
      throw new Refusal(
        422,
        'VALIDATION_FAILED',
        says('This field is required.', 'Ce champ est obligatoire.'),
        fields,
      );
    }
    return c.json({ data: { id: proposal.id, status: submitAnswers(c.var.box, proposal) } });
  })
  .post('/proposals/:id/terms', async (c) => {
    await read(c, { accepted });
    const proposal = asked(c);
    only(proposal, 'APPROVED', 'PAYMENT_PENDING');
    return c.json({ data: shown(c, proposal) });
  })
  .post('/proposals/:id/documents', async (c) => {
    const { document_id, requirement_code } = await read(c, { document_id: text, requirement_code: text });
    const proposal = asked(c);
    only(proposal, 'DOCUMENTS_PENDING', 'INFORMATION_REQUIRED');
    // An unknown requirement code is refused before anything is written.
    const required = found(
      proposal.required_documents.find(({ code }) => code === requirement_code),
      'Requirement',
    );
    // The result is not needed. The call stands ahead of the writes so that an error from it
    // leaves the application as it was.
    storedDocument(c, document_id);
    // Leaves out an earlier upload for the same requirement, so a second upload replaces the first
    // instead of standing beside it.
    const others = proposal.documents.filter((each) => each.requirement_code !== requirement_code);
    // Empties and refills the same array, since the infinite delete count is cut to its length.
    // Code that already holds this array sees the new content.
    proposal.documents.splice(0, Number.POSITIVE_INFINITY, ...others, {
      document_id,
      requirement_code,
      status: 'UPLOADED',
      review_notes: null,
    });
    required.status = 'UPLOADED';
    // Runs after the requirement is marked as uploaded, so the new document is taken into account.
    // In DOCUMENTS_PENDING the last document starts the review by itself; in INFORMATION_REQUIRED
    // the customer has to resubmit.
    if (proposal.status === 'DOCUMENTS_PENDING' && missingDocuments(proposal).length === 0) {
      review(c.var.box, proposal);
    }
    return c.json({ data: shown(c, proposal) }, 201);
  })
  .post('/proposals/:id/resubmit', async (c) => {
    await read(c, { response: optional(text) });
    const proposal = asked(c);
    only(proposal, 'INFORMATION_REQUIRED');
    if (missingDocuments(proposal).length > 0) {
      throw new Refusal(
        422,
        'DOCUMENTS_MISSING',
        says('Upload the missing documents first.', "Envoyez d'abord les documents manquants."),
      );
    }
    // Cleared before the review, because clearing it afterwards would wipe out any new request the
    // review leaves on the application.
    proposal.information_request = null;
    // The undefined holds the place of the third argument, so that RESUBMITTED arrives as the
    // fourth.
    review(c.var.box, proposal, undefined, 'RESUBMITTED');
    return c.json({ data: shown(c, proposal) });
  })
  .post('/proposals/:id/withdraw', async (c) => {
    await read(c, { reason: optional(text) });
    const proposal = asked(c);
    only(proposal, ...UNPAID);
    moveTo(c.var.box, proposal, 'WITHDRAWN');
    return c.json({ data: shown(c, proposal) });
  });
