/*
 * Holds two lists for a broker's firm: its compliance duties, and the products it offers on the
 * marketplace. The duties are fixed entries with dates relative to the box's clock. A publication
 * goes from DRAFT to SUBMITTED through setPublished, and the publish task turns it into PUBLISHED
 * after REVIEW_MS.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import type { Text } from '../text';
import { LINES } from './lines';
import { carriersOf, productOf } from './offers';

const DAY_MS = 86_400_000;
/**
 * The review is over after ten seconds.
 */
const REVIEW_MS = 10_000;

interface Obligation {
  readonly id: string;
  readonly label: Text;
  /**
   * A plain date without a time; null where there is no deadline.
   */
  readonly due_at: string | null;
  readonly severity: string;
  readonly status: string;
}

/** What a broker's firm has to hand in, and until when. */
export const complianceOf = slice('compliance', (box): Obligation[] =>
  (
    [
      [
        'licence',
        { en: 'Broker licence renewal', fr: "Renouvellement de l'agrément" },
        12,
        'CRITICAL',
        'OPEN',
      ],
      ['guarantee', { en: 'Financial guarantee', fr: 'Garantie financière' }, 40, 'HIGH', 'IN_PROGRESS'],
      [
        'liability',
        { en: 'Professional liability cover', fr: 'Responsabilité civile professionnelle' },
        -3,
        'HIGH',
        'OVERDUE',
      ],
      [
        'identity',
        { en: 'Identity files of five clients', fr: "Pièces d'identité de cinq clients" },
        25,
        'MEDIUM',
        'OPEN',
      ],
      [
        'training',
        { en: 'Yearly staff training', fr: 'Formation annuelle du personnel' },
        null,
        'LOW',
        'OPEN',
      ],
    ] as const
  ).map(([name, label, days, severity, status]) => ({
    id: `compliance-${name}`,
    label,
    due_at: days === null ? null : box.time(days * DAY_MS).slice(0, 10),
    severity,
    status,
  })),
);

interface Publication {
  readonly id: string;
  readonly product_name: Text;
  status: 'DRAFT' | 'SUBMITTED' | 'PUBLISHED';
  readonly channel: 'MARKETPLACE';
  /**
   * Set at each submission, and kept when the publication goes back to DRAFT.
   */
  submitted_at: string | null;
}

export const publications = slice('publications', (box): Publication[] =>
  LINES.flatMap(({ code }, index) => {
    // The first carrier stands for the whole line of business; a line that nobody offers gets no
    // publication.
    const carrier = carriersOf(code)[0];
    if (!carrier) return [];
    const { id, name } = productOf(carrier, code);
    // Counted by the place in LINES, so a line without a carrier among the first three still uses
    // up its place. The live ones were submitted 20, 21 and 22 days ago.
    const isLive = index < 3;
    return {
      id: id.replace('product', 'publication'),
      product_name: name,
      status: isLive ? 'PUBLISHED' : 'DRAFT',
      channel: 'MARKETPLACE',
      submitted_at: isLive ? box.time(-(20 + index) * DAY_MS).slice(0, 10) : null,
    } satisfies Publication;
  }),
);

const publish = task('publish', (box, id) => {
  const publication = byId(publications(box), id);
  // If the publication was withdrawn during the review, it is a DRAFT again and has to stay one.
  if (publication.status === 'SUBMITTED') publication.status = 'PUBLISHED';
});

/** Platform and insurer look at what is handed in before it is shown. */
export function setPublished(box: Box, id: string, enabled: boolean): Publication {
  const publication = byId(publications(box), id, 'Publication');
  // Withdrawing works at once and from every state, without a review.
  if (!enabled) publication.status = 'DRAFT';
  else if (publication.status === 'DRAFT') {
    // Only a draft gets here: asking again for one that is submitted or published starts no second
    // review and leaves its date alone.
    publication.status = 'SUBMITTED';
    publication.submitted_at = box.time().slice(0, 10);
    publish(box, REVIEW_MS, id);
  }
  return publication;
}
