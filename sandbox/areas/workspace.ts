import { Hono } from 'hono';
import type { Box } from '../box';
import { type Call, type Env, found, Refusal } from '../http';
import { claims, isReported } from '../market/claims';
import { clients, customerName } from '../market/clients';
import { newestFirst } from '../market/mine';
import { payments } from '../market/payments';
import { policies } from '../market/policies';
import { identityOf } from '../market/portfolio';
import { people } from '../people';
import { mayDo } from '../permissions';
import { dayOf, francs, spoken, type Text, text } from '../text';

type Desk = 'PLATFORM' | 'COMPLIANCE' | 'FINANCE' | 'CLAIMS';

/** A cell is a text, perhaps in both languages, a number or empty. */
type Cell = string | Text | number | null;

interface Module {
  readonly desks: readonly Desk[];
  readonly label: Text;
  readonly description: Text;
  readonly permission?: string;
  readonly columns: readonly Text[];
  readonly rows: (box: Box) => readonly (readonly Cell[])[];
}

const NAME = text('Name', 'Nom');
const PHONE = text('Phone', 'Téléphone');
const CUSTOMER = text('Customer', 'Client');
const AMOUNT = text('Amount', 'Montant');
const DATE = text('Date', 'Date');
const STATUS = text('Status', 'Statut');

const CHECKS: Readonly<Record<string, Text>> = {
  NOT_STARTED: text('Not started', 'Non commencée'),
  DRAFT: text('In progress', 'En cours'),
  SUBMITTED: text('Submitted', 'Envoyée'),
  UNDER_REVIEW: text('Under review', "En cours d'examen"),
  MORE_INFO_REQUIRED: text('More information needed', 'À compléter'),
  APPROVED: text('Approved', 'Vérifiée'),
  REJECTED: text('Rejected', 'Refusée'),
  EXPIRED: text('Expired', 'Expirée'),
};

const MODULES: Readonly<Record<string, Module>> = {
  accounts: {
    desks: ['PLATFORM'],
    label: text('Accounts', 'Comptes'),
    description: text('Who signs in, and for whom', 'Qui se connecte, et pour qui'),
    columns: [NAME, PHONE, text('Workspaces', 'Espaces')],
    rows: (box) =>
      people(box).map(({ full_name, phone_e164, workspaces }) => [full_name, phone_e164, workspaces.length]),
  },
  identities: {
    desks: ['COMPLIANCE', 'PLATFORM'],
    label: text('Identity checks', "Vérifications d'identité"),
    description: text("Files of the partners' clients", 'Dossiers des clients des partenaires'),
    columns: [NAME, text('City', 'Ville'), STATUS],
    rows: (box) =>
      clients(box).map((client) => [
        client.full_name,
        client.city,
        CHECKS[identityOf(box, client) ?? ''] ?? null,
      ]),
  },
  payments: {
    desks: ['FINANCE'],
    label: text('Premium payments', 'Paiements de primes'),
    description: text('Everything that customers paid', 'Tout ce que les clients ont payé'),
    columns: [text('Reference', 'Référence'), CUSTOMER, AMOUNT, text('Fee', 'Frais'), DATE],
    rows: (box) =>
      newestFirst(payments(box))
        .filter(({ status }) => status === 'SUCCEEDED')
        .map((payment) => [
          payment.provider_reference,
          customerName(box, payment.customer_id),
          francs(payment.amount_minor),
          francs(payment.fee_minor),
          dayOf(payment.created_at),
        ]),
  },
  refunds: {
    desks: ['FINANCE'],
    label: text('Refunds', 'Remboursements'),
    description: text('Premiums to give back', 'Primes à rendre'),
    permission: 'finance.refunds.read',
    columns: [CUSTOMER, AMOUNT, DATE],
    rows: (box) =>
      payments(box)
        .filter(({ status }) => status === 'REFUND_PENDING')
        .map(({ customer_id, amount_minor, updated_at }) => [
          customerName(box, customer_id),
          francs(amount_minor),
          dayOf(updated_at),
        ]),
  },
  claims: {
    desks: ['CLAIMS', 'PLATFORM'],
    label: text('All claims', 'Tous les sinistres'),
    description: text('Of all insurers', 'De tous les assureurs'),
    columns: [text('Number', 'Numéro'), text('Insurer', 'Assureur'), CUSTOMER, AMOUNT, DATE],
    rows: (box) =>
      newestFirst(claims(box).filter(isReported)).map((claim) => [
        claim.claim_number,
        claim.carrier_name,
        customerName(box, claim.customer_id),
        claim.estimated_loss_minor === null ? null : francs(claim.estimated_loss_minor),
        dayOf(claim.created_at),
      ]),
  },
  complaints: {
    desks: ['CLAIMS', 'COMPLIANCE'],
    label: text('Complaints', 'Réclamations'),
    description: text('Escalated to the regulator', 'Portées devant le régulateur'),
    columns: [CUSTOMER, DATE],
    rows: () => [],
  },
};

const TITLES: Readonly<Record<Desk, Text>> = {
  PLATFORM: text('Platform', 'Plateforme'),
  COMPLIANCE: text('Compliance', 'Conformité'),
  FINANCE: text('Finance', 'Finances'),
  CLAIMS: text('Claims', 'Sinistres'),
};

function deskOf({ var: { workspace } }: Call): Desk {
  const desk = workspace.role_code.split('_')[0] ?? '';
  if (!Object.hasOwn(TITLES, desk)) throw new Refusal(403, 'FORBIDDEN', 'This is for the back office.');
  return desk as Desk;
}

export const workspaceArea = new Hono<Env>()
  .get('/mobile/workspace/dashboard', (c) => {
    const { box } = c.var;
    const desk = deskOf(c);
    const count = (key: string, label: Text, value: number) => ({ key, label: spoken(c, label), value });
    const open = claims(box).filter((claim) => isReported(claim) && claim.approved_amount_minor === null);
    return c.json({
      data: {
        title: spoken(c, TITLES[desk]),
        subtitle: null,
        metrics: [
          count('policies', text('Policies', 'Contrats'), policies(box).length),
          count('open_claims', text('Undecided claims', 'Sinistres non tranchés'), open.length),
        ],
        modules: Object.entries(MODULES)
          .filter(([, { desks }]) => desks.includes(desk))
          .map(([key, { label, description, permission }]) => ({
            key,
            label: spoken(c, label),
            description: spoken(c, description),
            permission,
          })),
      },
    });
  })
  .get('/mobile/workspace/modules/:name', (c) => {
    const { box, workspace } = c.var;
    const name = c.req.param('name');
    const module = found(Object.hasOwn(MODULES, name) ? MODULES[name] : null, 'Module');
    if (!module.desks.includes(deskOf(c)) || (module.permission && !mayDo(workspace, module.permission))) {
      throw new Refusal(403, 'FORBIDDEN', 'Your role does not open this module.');
    }
    const columns = module.columns.map((column) => spoken(c, column));
    return c.json({
      data: {
        label: spoken(c, module.label),
        columns,
        rows: module
          .rows(box)
          .map((cells) => Object.fromEntries(columns.map((column, index) => [column, cells[index]]))),
      },
    });
  });
