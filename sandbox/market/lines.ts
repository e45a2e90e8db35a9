/*
 * The catalogue of insurance lines: what each covers, leaves out, asks for and asks about, with
 * its wording in English and French. Small builder functions turn compact rows into typed entries,
 * LINES holds them all, and lineOf looks one up by code. Nothing here changes at run time; a
 * line's proposalStart, documents and questions are data that describe the path of an application.
 */
import { found } from '../http';
import { type Text, text } from '../text';

/**
 * One guarantee within a line. Its level ties it to the fuller or simpler offers, so changing a
 * level changes which offers contain it.
 */
export interface Cover {
  /**
   * Unique within its line but not across lines: DEATH and DISABILITY appear under both LIFE and
   * ACCIDENT, so a cover is identified by line and code together.
   */
  readonly code: string;
  readonly name: Text;
  /** Francs. */
  readonly limit: number;
  /**
   * In francs as well, and 0 where the customer bears nothing: for lost luggage the limit is
   * 500,000 and the excess 25,000.
   */
  readonly excess: number;
  /** 0 is what the law asks for, 1 comes with every offer, 2 and 3 only with the fuller ones. */
  readonly level: 0 | 1 | 2 | 3;
}

/** What a person at the insurer decides when the customer answers Yes. */
export type Verdict = 'APPROVED' | 'INFORMATION_REQUIRED' | 'COUNTEROFFERED' | 'DECLINED';

/**
 * One product family. The lists are readonly and may be empty, as documents and questions are for
 * the lines whose applications do not start with disclosures.
 */
export interface Line {
  readonly code: string;
  /** Follows the insurer's name: "Sahel Motor". */
  readonly product: Text;
  readonly name: Text;
  readonly description: Text;
  /**
   * The status a new application begins in. Those at DISCLOSURES_PENDING, MOTOR and HEALTH, are
   * the ones with questions and documents; HOME and BUSINESS begin with a review, and TRAVEL, LIFE
   * and ACCIDENT go straight to payment.
   */
  readonly proposalStart: 'PAYMENT_PENDING' | 'DISCLOSURES_PENDING' | 'UNDER_REVIEW';
  /**
   * Listed from the lowest level to the highest. The order is visible to customers of the list:
   * the motor test expects the covers of an offer in this same order.
   */
  readonly coverages: readonly Cover[];
  readonly exclusions: readonly { readonly code: string; readonly name: Text }[];
  /**
   * An optional paper is listed with mandatory false, like the last insurance certificate for a
   * car, and does not hold up the application.
   */
  readonly documents: readonly { readonly code: string; readonly name: Text; readonly mandatory: boolean }[];
  /**
   * Questions are phrased so that No is the harmless answer; the verdict belongs to Yes. Keep that
   * direction when adding one, or an ordinary customer would trigger it.
   */
  readonly questions: readonly { readonly id: string; readonly text: Text; readonly verdict: Verdict }[];
}

/**
 * Without the last two arguments a cover has no excess and comes with every offer: DRIVER gets
 * excess 0 and level 1. The arguments are positional, so a cover with a higher level but no excess
 * must still pass the 0, as ASSISTANCE does with 0 and 3. The type on level keeps it to the four
 * allowed values instead of any number.
 */
const cover = (
  code: string,
  en: string,
  fr: string,
  limit: number,
  excess = 0,
  level: Cover['level'] = 1,
) => ({ code, name: text(en, fr), limit, excess, level });
/**
 * Takes the texts in the order English, French, like the other builders. Swapping them would still
 * compile, since both are strings.
 */
const exclusion = (code: string, en: string, fr: string) => ({ code, name: text(en, fr) });
/**
 * Mandatory unless told otherwise. Only PREVIOUS_CERTIFICATE and FAMILY_RECORD pass false.
 */
const document = (code: string, en: string, fr: string, mandatory = true) => ({
  code,
  name: text(en, fr),
  mandatory,
});
/**
 * The verdict has no default, so each new question must state what a Yes leads to. The ids are the
 * keys under which answers are sent, so renaming one also changes what a caller must send.
 */
const question = (id: string, en: string, fr: string, verdict: Verdict) => ({
  id,
  text: text(en, fr),
  verdict,
});

/**
 * FRAUD and WAR are shared objects, each used by two lines: this one by HOME and LIFE, the other
 * by HEALTH and BUSINESS. An edit to the wording shows in both.
 */
const FRAUD = exclusion('FRAUD', 'Deliberate or fraudulent acts', 'Actes intentionnels ou frauduleux');
const WAR = exclusion('WAR', 'War and riots', 'Guerre et émeutes');

/**
 * Each code may occur once, because lineOf stops at the first match. Only MOTOR has a cover at
 * level 0, its compulsory liability, and only MOTOR uses level 3; elsewhere levels 1 and 2 are
 * enough. Taking the motor covers up to level 1 gives the three basic ones, up to 2 adds
 * FIRE_THEFT, and up to 3 adds OWN_DAMAGE and ASSISTANCE. An exclusion code can recur in another
 * line with other words, as ALCOHOL does.
 */
export const LINES: readonly Line[] = [
  {
    code: 'MOTOR',
    product: text('Motor', 'Auto'),
    name: text('Motor insurance', 'Assurance automobile'),
    description: text(
      'Compulsory third-party liability, with theft, fire and damage as you choose.',
      'La responsabilité civile obligatoire, avec vol, incendie et dommages selon votre choix.',
    ),
    proposalStart: 'DISCLOSURES_PENDING',
    coverages: [
      cover('THIRD_PARTY', 'Third-party liability', 'Responsabilité civile', 100_000_000, 0, 0),
      cover('LEGAL_DEFENCE', 'Legal defence and recourse', 'Défense et recours', 2_000_000),
      cover('DRIVER', "Driver's personal accident", 'Individuelle conducteur', 5_000_000),
      cover('FIRE_THEFT', 'Fire and theft', 'Incendie et vol', 15_000_000, 100_000, 2),
      cover('OWN_DAMAGE', 'Damage to your vehicle', 'Dommages au véhicule', 15_000_000, 150_000, 3),
      cover('ASSISTANCE', 'Roadside assistance', 'Assistance dépannage', 300_000, 0, 3),
    ],
    exclusions: [
      exclusion('NO_LICENCE', 'Driving without a valid licence', 'Conduite sans permis valable'),
      exclusion('ALCOHOL', 'Driving under the influence', "Conduite en état d'ivresse"),
      exclusion('RACING', 'Races and trials', 'Courses et essais'),
    ],
    documents: [
      document('REGISTRATION_CARD', 'Vehicle registration card', 'Carte grise du véhicule'),
      document('DRIVING_LICENCE', 'Driving licence', 'Permis de conduire'),
      document(
        'PREVIOUS_CERTIFICATE',
        'Last insurance certificate',
        "Dernière attestation d'assurance",
        false,
      ),
    ],
    questions: [
      question(
        'accident_last_3_years',
        'Have you had an accident in the last three years?',
        'Avez-vous eu un accident au cours des trois dernières années ?',
        'APPROVED',
      ),
      question(
        'vehicle_modified',
        'Has the vehicle been modified since it was built?',
        'Le véhicule a-t-il été modifié depuis sa construction ?',
        'INFORMATION_REQUIRED',
      ),
      question(
        'paid_passengers',
        'Do you carry passengers for money?',
        'Transportez-vous des passagers contre paiement ?',
        'COUNTEROFFERED',
      ),
      question(
        'licence_withdrawn',
        "Has the main driver's licence ever been withdrawn?",
        'Le permis du conducteur principal a-t-il déjà été retiré ?',
        'DECLINED',
      ),
    ],
  },
  {
    code: 'HEALTH',
    product: text('Health', 'Santé'),
    name: text('Health cover', 'Assurance santé'),
    description: text(
      'Consultations, medicines and hospital stays, with direct payment in the network.',
      'Consultations, médicaments et hospitalisation, avec tiers payant dans le réseau.',
    ),
    proposalStart: 'DISCLOSURES_PENDING',
    coverages: [
      cover('HOSPITAL', 'Hospital stays', 'Hospitalisation', 5_000_000),
      cover('CONSULTATION', 'Consultations', 'Consultations', 600_000),
      cover('MEDICINES', 'Prescribed medicines', 'Médicaments prescrits', 800_000, 5_000),
      cover('MATERNITY', 'Maternity', 'Maternité', 700_000, 0, 2),
      cover('DENTAL_OPTICAL', 'Dental and optical care', 'Soins dentaires et optiques', 250_000, 10_000, 2),
      cover('EVACUATION', 'Medical evacuation', 'Évacuation sanitaire', 10_000_000, 0, 2),
    ],
    exclusions: [
      exclusion('COSMETIC', 'Cosmetic surgery', 'Chirurgie esthétique'),
      exclusion('EXPERIMENTAL', 'Experimental treatment', 'Traitements expérimentaux'),
      WAR,
    ],
    documents: [
      document('NATIONAL_ID', 'National identity card', "Carte nationale d'identité"),
      document('FAMILY_RECORD', 'Family record book', 'Livret de famille', false),
    ],
    questions: [
      question(
        'treatment_now',
        'Is anyone to be insured being treated for an illness?',
        "L'une des personnes à assurer suit-elle un traitement pour une maladie ?",
        'INFORMATION_REQUIRED',
      ),
      question(
        'hospital_last_12_months',
        'Has anyone been in hospital in the last twelve months?',
        "L'une d'elles a-t-elle été hospitalisée au cours des douze derniers mois ?",
        'APPROVED',
      ),
      question(
        'chronic_condition',
        'Does anyone have a long-term condition?',
        "L'une d'elles souffre-t-elle d'une affection de longue durée ?",
        'COUNTEROFFERED',
      ),
    ],
  },
  {
    code: 'TRAVEL',
    product: text('Travel', 'Voyage'),
    name: text('Travel insurance', 'Assurance voyage'),
    description: text(
      'Medical costs and help abroad, accepted for visa applications.',
      "Frais médicaux et assistance à l'étranger, acceptée pour les demandes de visa.",
    ),
    proposalStart: 'PAYMENT_PENDING',
    coverages: [
      cover('MEDICAL', 'Medical costs abroad', "Frais médicaux à l'étranger", 20_000_000),
      cover('REPATRIATION', 'Repatriation', 'Rapatriement', 15_000_000),
      cover('LUGGAGE', 'Lost luggage', 'Perte de bagages', 500_000, 25_000),
      cover('CANCELLATION', 'Trip cancellation', 'Annulation du voyage', 1_500_000, 50_000, 2),
      cover('LIABILITY', 'Personal liability', 'Responsabilité civile privée', 10_000_000, 0, 2),
    ],
    exclusions: [
      exclusion('KNOWN_ILLNESS', 'Illness known before the trip', 'Maladie connue avant le départ'),
      exclusion('EXTREME_SPORTS', 'Extreme sports', 'Sports extrêmes'),
    ],
    documents: [],
    questions: [],
  },
  {
    code: 'HOME',
    product: text('Home', 'Habitation'),
    name: text('Home insurance', 'Assurance habitation'),
    description: text(
      'Your home and what is in it, against fire, water and theft.',
      "Votre logement et son contenu, contre l'incendie, les dégâts des eaux et le vol.",
    ),
    proposalStart: 'UNDER_REVIEW',
    coverages: [
      cover('FIRE', 'Fire and explosion', 'Incendie et explosion', 50_000_000, 50_000),
      cover('WATER', 'Water damage', 'Dégâts des eaux', 10_000_000, 50_000),
      cover('BURGLARY', 'Burglary', 'Vol avec effraction', 5_000_000, 75_000),
      cover('CIVIL_LIABILITY', 'Civil liability', 'Responsabilité civile', 25_000_000),
      cover('ELECTRICAL', 'Electrical damage', 'Dommages électriques', 2_000_000, 50_000, 2),
    ],
    exclusions: [
      exclusion('EMPTY_HOME', 'Home left empty for over 90 days', 'Logement inoccupé plus de 90 jours'),
      FRAUD,
    ],
    documents: [],
    questions: [],
  },
  {
    code: 'BUSINESS',
    product: text('Business', 'Entreprise'),
    name: text('Business insurance', 'Assurance entreprise'),
    description: text(
      'Premises, stock and liability in one contract.',
      'Locaux, stock et responsabilité dans un seul contrat.',
    ),
    proposalStart: 'UNDER_REVIEW',
    coverages: [
      cover('PREMISES', 'Premises and stock', 'Locaux et stock', 100_000_000, 250_000),
      cover('PUBLIC_LIABILITY', 'Public liability', 'Responsabilité civile exploitation', 50_000_000),
      cover('MONEY', 'Money in the till', 'Vol de caisse', 2_000_000, 100_000),
      cover('INTERRUPTION', 'Business interruption', "Pertes d'exploitation", 20_000_000, 0, 2),
    ],
    exclusions: [exclusion('UNRECORDED_STOCK', 'Stock not in the books', 'Stock non comptabilisé'), WAR],
    documents: [],
    questions: [],
  },
  {
    code: 'LIFE',
    product: text('Life', 'Avenir'),
    name: text('Life protection', 'Assurance vie'),
    description: text(
      'A capital for your family, your savings or school fees.',
      'Un capital pour votre famille, votre épargne ou les études des enfants.',
    ),
    proposalStart: 'PAYMENT_PENDING',
    coverages: [
      cover('DEATH', 'Death benefit', 'Capital décès', 10_000_000),
      cover('DISABILITY', 'Permanent disability', 'Invalidité permanente', 10_000_000),
      cover('FUNERAL', 'Funeral costs', "Frais d'obsèques", 1_000_000, 0, 2),
    ],
    exclusions: [
      exclusion('FIRST_YEAR_SUICIDE', 'Suicide in the first year', 'Suicide la première année'),
      FRAUD,
    ],
    documents: [],
    questions: [],
  },
  {
    code: 'ACCIDENT',
    product: text('Accident', 'Accident'),
    name: text('Personal accident', 'Individuelle accident'),
    description: text(
      'A lump sum after an accident, at work and at home.',
      'Un capital après un accident, au travail comme à la maison.',
    ),
    proposalStart: 'PAYMENT_PENDING',
    coverages: [
      cover('DEATH', 'Accidental death', 'Décès accidentel', 5_000_000),
      cover('DISABILITY', 'Permanent disability', 'Invalidité permanente', 5_000_000),
      cover('CARE', 'Medical costs', 'Frais de soins', 500_000, 10_000),
      cover('DAILY_ALLOWANCE', 'Daily allowance', 'Indemnité journalière', 300_000, 0, 2),
    ],
    exclusions: [exclusion('ALCOHOL', 'Accidents under the influence', "Accidents en état d'ivresse")],
    documents: [],
    questions: [],
  },
];

/**
 * The match is exact, so the code must be in capitals. An unknown code gives undefined, which is
 * handed to found along with the label to name what was missing.
 */
export const lineOf = (code: string): Line =>
  found(
    LINES.find((line) => line.code === code),
    'Product line',
  );
