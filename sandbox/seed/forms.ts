/**
 * Describes input forms as data: their steps, the fields of each step and the address that takes
 * the answers. Small helpers build a field from a common core plus extra rules, and shared
 * constants keep recurring rules identical. Two tables result, complete forms and question sets
 * for an insured risk. Both are built once, while the module loads, so the constants and arrow
 * functions they use must stand above them. This type admits any key with any value, so a misspelt
 * rule name still compiles.
 */
type Field = Readonly<Record<string, unknown>>;

/**
 * Shared by many fields. That is harmless as long as it is only copied from, which is how ask uses
 * it.
 */
const REQUIRED = { required: true };
/**
 * One limit for the full names of beneficiaries, leads and drivers, so a change here reaches all
 * three. The free_text object inside is shared by reference between those fields, because ask
 * copies only the top level.
 */
const NAME = { free_text: { reason: 'PERSON_NAME' }, max_length: 120 };
/**
 * The pattern is a string, not a RegExp, so it can travel as JSON; hence the doubled backslashes.
 * It accepts "+237", then a 6 or a 2, then eight digits: 4 + 1 + 8 = 13 characters, which is why
 * max_length is 13.
 */
const CAMEROONIAN_PHONE = { pattern: '^\\+237[62]\\d{8}$', placeholder: '+237 6XX XX XX XX', max_length: 13 };

/**
 * Merges the extras from left to right into a new object, so a later one wins over an earlier one
 * and could even replace key or type. The constants passed in stay unchanged, since only the new
 * object is written to. Mind the order of the arguments: type comes before key, and the English
 * label before the French one, while options takes French first.
 */
const ask = (type: string, key: string, label: string, label_fr: string, ...more: Field[]): Field =>
  Object.assign({ key, type, label, label_fr }, ...more);

/**
 * Points to a list kept elsewhere instead of spelling out the choices. The parent is the key of
 * another field in the same form, whose answer narrows this list. Without one, parent is undefined
 * and JSON.stringify leaves it out: from('geography', 'city') becomes a source with just domain
 * and list. The lead form asks for a town that way because it has no department field.
 */
const from = (domain: string, list: string, parent?: string): Field => ({ source: { domain, list, parent } });

/**
 * In the claim form this field is marked submit: false and compose_into: 'incident_location', as
 * the town is, so the place is meant to reach the server as one text and not as separate codes.
 */
const REGION = from('geography', 'cameroon_region');
/**
 * The parent 'region' is a field key, not a list name. Each form that uses this constant therefore
 * also needs a field with the key 'region', and renaming that field means changing this line too.
 */
const DEPARTMENT = from('geography', 'cameroon_department', 'region');

/** Each choice as "French / English". */
const options = (names: Readonly<Record<string, string>>): Field => ({
  options: Object.entries(names).map(([value, name]) => {
    // Splits at a slash with a space on both sides. 'Vol / Theft' gives label_fr 'Vol' and label
    // 'Theft'; 'Accident' has no second part, so the default makes both labels 'Accident'. A third
    // part would be dropped silently.
    const [label_fr, label = label_fr] = name.split(' / ');
    // The value is the key of the record and does not depend on language, so labels can be
    // reworded without changing the stored answers. Choices appear in the order in which the
    // record lists them.
    return { value, label, label_fr };
  }),
});

/**
 * Only complete forms have this shape. The risk question sets further down are typed as a bare
 * Field, so the compiler checks neither their steps nor their fields.
 */
interface Form {
  /**
   * Set by hand for each form on its own, from 1 to 4 at present. Nothing derives it from the
   * fields, so editing a form leaves it as it was.
   */
  readonly version: number;
  /** What the app sends is read here, together with the answers to all that the form asks. */
  readonly submit_to: string;
  /**
   * Only fields is checked by name here. The key, title and label_fr of a step come under the open
   * Field type, so leaving one out is no compile error.
   */
  readonly steps: readonly (Field & { readonly fields: readonly Field[] })[];
}

/** The forms that the app draws as the server describes them. */
export const forms: Readonly<Record<string, Form>> = {
  customer_profile: {
    version: 3,
    submit_to: 'PATCH /api/v1/mobile/account/customer-profile',
    steps: [
      {
        key: 'person',
        title: 'About you',
        label_fr: 'À propos de vous',
        fields: [
          ask('date', 'date_of_birth', 'Date of birth', 'Date de naissance', { max: 'today' }),
          ask('select_master', 'occupation', 'Occupation', 'Profession', from('occupations', 'occupation')),
        ],
      },
      {
        key: 'address',
        title: 'Where you live',
        label_fr: 'Où vous habitez',
        fields: [
          ask('select_master', 'region', 'Region', 'Région', REGION),
          ask('select_master', 'department', 'Department', 'Département', DEPARTMENT),
          ask('select_master', 'city', 'Town', 'Ville', from('geography', 'city', 'department')),
          ask('text', 'address_line1', 'Quarter and street', 'Quartier et rue', {
            free_text: { reason: 'ADDRESS' },
            max_length: 160,
          }),
        ],
      },
      {
        key: 'beneficiaries',
        title: 'Beneficiaries',
        label_fr: 'Bénéficiaires',
        fields: [
          ask('repeater', 'beneficiaries', 'Beneficiary', 'Bénéficiaire', {
            max_items: 5,
            allocation: { field: 'share_percent', total: 100 },
            item_fields: [
              ask('text', 'name', 'Full name', 'Nom complet', REQUIRED, NAME),
              ask('select_master', 'relationship', 'Relationship', 'Lien de parenté', REQUIRED, {
                ...from('persons', 'relationship'),
              }),
              ask('number', 'share_percent', 'Share (%)', 'Part (%)', REQUIRED, { min: 1, max: 100 }),
            ],
          }),
        ],
      },
    ],
  },

  agent_lead: {
    version: 2,
    submit_to: 'POST /api/v1/mobile/partner/agent/leads',
    steps: [
      {
        key: 'lead',
        title: 'New lead',
        label_fr: 'Nouveau prospect',
        fields: [
          ask('text', 'full_name', 'Full name', 'Nom complet', REQUIRED, NAME),
          ask('text', 'phone_e164', 'Phone number', 'Numéro de téléphone', REQUIRED, CAMEROONIAN_PHONE),
          ask('select_master', 'city', 'Town', 'Ville', from('geography', 'city')),
          ask('select', 'product_interest', 'Interested in', 'Produit recherché', {
            ...options({
              MOTOR: 'Auto / Motor',
              HEALTH: 'Santé / Health',
              TRAVEL: 'Voyage / Travel',
              HOME: 'Habitation / Home',
              BUSINESS: 'Entreprise / Business',
              LIFE: 'Vie / Life',
              ACCIDENT: 'Accident',
            }),
          }),
          ask('text', 'notes', 'Notes', 'Notes', {
            multiline: true,
            max_length: 500,
            free_text: { reason: 'NOTE' },
          }),
        ],
      },
    ],
  },

  claim_fnol: {
    version: 4,
    submit_to: 'POST /api/v1/mobile/claims',
    steps: [
      {
        key: 'incident',
        title: 'What happened',
        label_fr: 'Ce qui est arrivé',
        fields: [
          ask('select', 'policy_id', 'Policy', 'Contrat', REQUIRED, { endpoint: '/api/v1/mobile/wallet' }),
          ask('date', 'incident_at', 'Date and time', 'Date et heure', REQUIRED, {
            with_time: true,
            max: 'now',
          }),
          ask('select', 'incident_type', 'Type of incident', "Type d'incident", REQUIRED, {
            ...options({
              COLLISION: 'Collision',
              THEFT: 'Vol / Theft',
              FIRE: 'Incendie / Fire',
              GLASS_DAMAGE: 'Bris de glace / Glass damage',
              FLOOD: 'Inondation / Flood',
              OTHER: 'Autre / Other',
            }),
          }),
          ask('select_master', 'region', 'Region', 'Région', REGION, {
            submit: false,
            compose_into: 'incident_location',
          }),
          ask('select_master', 'department', 'Department', 'Département', DEPARTMENT, { submit: false }),
          ask('select_master', 'city', 'Town', 'Ville', from('geography', 'city', 'department'), {
            submit: false,
            compose_into: 'incident_location',
          }),
          ask('text', 'incident_location', 'Place', 'Lieu', REQUIRED, {
            placeholder: 'Carrefour Ndokoti',
            free_text: { reason: 'ADDRESS' },
            max_length: 160,
          }),
          ask('text', 'description', 'What happened', 'Ce qui est arrivé', REQUIRED, {
            multiline: true,
            min_length: 10,
            max_length: 1000,
            free_text: { reason: 'NARRATIVE' },
          }),
          ask('money', 'estimated_loss_minor', 'Estimated damage', 'Dommages estimés', {
            placeholder: '250000',
          }),
        ],
      },
    ],
  },

  kyc_identifier: {
    version: 1,
    submit_to: 'PATCH /api/v1/mobile/kyc/profile',
    steps: [
      {
        key: 'identifier',
        title: 'Identity document',
        label_fr: "Pièce d'identité",
        fields: [
          ask('select', 'type', 'Document', 'Document', REQUIRED, {
            ...options({
              NATIONAL_ID: "Carte nationale d'identité / National ID card",
              PASSPORT: 'Passeport / Passport',
              RESIDENCE_PERMIT: 'Carte de séjour / Residence permit',
              DRIVING_LICENCE: 'Permis de conduire / Driving licence',
            }),
          }),
          ask('text', 'number', 'Document number', 'Numéro du document', REQUIRED, {
            free_text: { reason: 'IDENTIFIER' },
            pattern: '^[A-Za-z0-9]{6,20}$',
            max_length: 20,
          }),
          ask('date', 'expires_on', 'Valid until', "Valable jusqu'au", { min: 'today' }),
        ],
      },
    ],
  },
};

/**
 * The uses of a vehicle for which payload_kg is asked; with any other vehicle_usage its
 * visible_when condition does not hold. That field lists no choices of its own here, so nothing in
 * this module checks these spellings against it. Being a const, the list must stay above
 * riskSchemas, which reads it at load time.
 */
const GOODS = [
  'COMMERCIAL',
  'GOODS_TRANSPORT',
  'DELIVERY',
  'COURIER',
  'CONSTRUCTION',
  'MINING',
  'AGRICULTURE',
];

/** The questions about the insured risk. For all other lines the server has none, and the app asks its own. */
export const riskSchemas: Readonly<Record<string, Field>> = {
  MOTOR: {
    line_code: 'MOTOR',
    steps: [
      { key: 'vehicle', label: 'Your vehicle', label_fr: 'Votre véhicule' },
      { key: 'usage', label: 'How you use it', label_fr: 'Son utilisation' },
      { key: 'drivers', label: 'Who drives', label_fr: 'Qui conduit' },
      { key: 'cover', label: 'Your cover', label_fr: 'Votre assurance' },
    ],
    fields: [
      ...inStep('vehicle', [
        ask('vehicle_make', 'make_code', 'Make', 'Marque', REQUIRED, { text_key: 'make' }),
        ask('vehicle_model', 'model_code', 'Model', 'Modèle', REQUIRED, {
          text_key: 'model',
          depends_on: 'make_code',
        }),
        ask('vehicle_generation', 'vehicle_generation_code', 'Generation', 'Génération'),
        ask('vehicle_variant', 'vehicle_variant_code', 'Engine', 'Motorisation'),
        ask('select', 'year', 'Model year', 'Année du modèle', REQUIRED, { options: years() }),
        ask('select', 'body_type', 'Body type', 'Carrosserie', REQUIRED),
        ask('select', 'powertrain', 'Fuel', 'Carburant', REQUIRED),
        ask('text', 'registration_number', 'Registration number', "Numéro d'immatriculation", REQUIRED, {
          placeholder: 'LT 000 AA',
          max_length: 12,
        }),
        ask('number', 'fiscal_power', 'Fiscal power (CV)', 'Puissance fiscale (CV)', REQUIRED, {
          min: 1,
          max: 60,
          placeholder: '8',
        }),
        ask('file', 'registration_card', 'Registration document', 'Carte grise'),
      ]),
      ...inStep('usage', [
        ask('select', 'vehicle_usage', 'Use', 'Usage', REQUIRED),
        ask('number', 'payload_kg', 'Payload (kg)', 'Charge utile (kg)', {
          min: 0,
          max: 50000,
          visible_when: { vehicle_usage: GOODS },
        }),
        ask(
          'select_master',
          'region',
          'Region where it is parked',
          'Région de stationnement',
          REQUIRED,
          REGION,
        ),
        ask('select_master', 'department', 'Department', 'Département', DEPARTMENT),
        ask('select_master', 'city', 'Town', 'Ville', from('geography', 'city', 'department')),
      ]),
      ...inStep('drivers', [
        ask('repeater', 'drivers', 'Driver', 'Conducteur', REQUIRED, {
          max_items: 4,
          item_fields: [
            ask('text', 'full_name', 'Full name', 'Nom complet', REQUIRED, NAME),
            ask('date', 'birth_date', 'Date of birth', 'Date de naissance', REQUIRED, { max: 'today' }),
            ask('select_master', 'relationship', 'Relationship to you', 'Lien avec vous', {
              ...from('persons', 'relationship'),
            }),
          ],
        }),
        ask('date', 'licence_issued_on', 'Licence issued on', 'Permis délivré le', { max: 'today' }),
      ]),
      ...inStep('cover', [
        ask('enum', 'cover_type', 'Cover level', 'Formule', REQUIRED, {
          ...options({
            THIRD_PARTY: 'Responsabilité civile / Third party',
            THIRD_PARTY_FIRE_THEFT: 'RC, incendie et vol / Fire and theft',
            COMPREHENSIVE: 'Tous risques / Comprehensive',
          }),
        }),
        ask('money', 'vehicle_value_minor', "Vehicle's value", 'Valeur du véhicule', {
          min: 100000,
          placeholder: '5000000',
          visible_when: { cover_type: ['THIRD_PARTY_FIRE_THEFT', 'COMPREHENSIVE'] },
        }),
        ask('multi_select_master', 'travel_countries', 'Countries you drive to', 'Pays où vous circulez', {
          ...from('geography', 'country'),
        }),
        ask('date', 'start_date', 'Cover starts on', 'Début du contrat', REQUIRED, { min: 'today' }),
        ask('boolean', 'previously_insured', 'Insured before?', 'Déjà assuré ?'),
        ask('select', 'previous_insurer', 'Previous insurer', 'Assureur précédent', {
          endpoint: '/public/institutions?type=insurer',
          allow_other: true,
          visible_if: { previously_insured: 'true' },
        }),
      ]),
    ],
  },

  TRAVEL: {
    line_code: 'TRAVEL',
    steps: [
      {
        key: 'trip',
        title: 'Your trip',
        label_fr: 'Votre voyage',
        fields: [
          ask('text', 'destination_country', 'Destination', 'Destination', REQUIRED, {
            placeholder: 'France',
            max_length: 60,
          }),
          ask('date', 'departure_date', 'Departure', 'Départ', REQUIRED, { min: 'today' }),
          ask('date', 'return_date', 'Return', 'Retour', REQUIRED, { min: 'today' }),
          ask('number', 'traveller_count', 'Travellers', 'Voyageurs', REQUIRED, {
            min: 1,
            max: 50,
            placeholder: '1',
          }),
        ],
      },
    ],
  },
};

/**
 * The motor questions form one flat list in which every field names its step, whereas the travel
 * questions sit inside their steps. The name given here has to equal the key of one of the motor
 * steps: 'vehicle', 'usage', 'drivers' or 'cover'. It must remain a function declaration:
 * riskSchemas calls it at load time from further up, which works only because declarations are
 * hoisted. A const arrow function in this place would throw.
 */
function inStep(step: string, fields: readonly Field[]): Field[] {
  // Copies each field instead of changing it. Since step comes last, it would override a step that
  // the field already had.
  return fields.map((field) => ({ ...field, step }));
}

/**
 * Hoisted like inStep, and called once while riskSchemas is built. The list therefore stays the
 * same until the process restarts, even when a new year begins meanwhile.
 */
function years(): string[] {
  // One year ahead of the calendar, because next year's models are sold before the year starts.
  const latest = new Date().getFullYear() + 1;
  // Runs from the newest year down to 1980. If the current year is 2030, latest is 2031 and the
  // length is 2031 - 1979 = 52, so the last index, 51, gives 2031 - 51 = 1980. The results are
  // plain strings, not the value and label objects that options makes.
  return Array.from({ length: latest - 1979 }, (_, index) => String(latest - index));
}
