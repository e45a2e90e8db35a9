import { type ContractFieldSpec, type FieldKind, type FieldOption, VEHICLE_REFERENCE } from './contractField';
import type { RiskSchema, SchemaStep } from './riskSchema';
import { modelYears } from './vehicle/vehicleReference';

const GOODS_USAGES = [
  'COMMERCIAL',
  'GOODS_TRANSPORT',
  'DELIVERY',
  'COURIER',
  'CONSTRUCTION',
  'MINING',
  'AGRICULTURE',
];

type More = Partial<ContractFieldSpec>;
type Words = readonly [english: string, french: string];
/** Names that are the same in both languages stand alone. */
type Options = Readonly<Record<string, string | Words>>;

const REQUIRED = { required: true };
const atLeast = (min: number): More => ({ min });
const between = (min: number, max: number): More => ({ min, max });
const such = (placeholder: string): More => ({ placeholder });
const when = (key: string, ...values: string[]): More => ({ visibleWhen: { [key]: values } });

const ask = (type: FieldKind, key: string, [label, labelFr]: Words, ...more: More[]): ContractFieldSpec =>
  Object.assign({ key, label, labelFr, type }, ...more);

/** The options of a vehicle field come from the vehicle reference. */
const choose = (key: string, label: Words, options: Options, ...more: More[]) =>
  ask('select', key, label, { options: optionsOf(options), reference: VEHICLE_REFERENCE.get(key) }, ...more);

const step = (key: string, [title, titleFr]: Words, ...fields: ContractFieldSpec[]): SchemaStep => ({
  key,
  title,
  titleFr,
  fields,
});

const optionsOf = (options: Options): FieldOption[] =>
  Object.entries(options).map(([value, words]) => {
    const [label = value, labelFr] = [words].flat();
    return { value, label, labelFr };
  });

const START_DATE = ask('date', 'start_date', ['Cover start date', 'Début de la garantie']);

/** The questions of each product line that serve while the server's cannot be had. */
export const LOCAL_SCHEMAS: Readonly<Record<string, readonly SchemaStep[]>> = {
  MOTOR: [
    step(
      'vehicle',
      ['Vehicle', 'Véhicule'],
      ask('vehicle_make', 'make_code', ['Make', 'Marque'], REQUIRED, {
        textKey: 'make',
        source: '/public/vehicles/makes',
      }),
      ask('vehicle_model', 'model_code', ['Model', 'Modèle'], REQUIRED, {
        textKey: 'model',
        dependsOn: 'make_code',
        source: '/public/vehicles/makes/{make_code}/models',
      }),
      ask('select', 'year', ['Model year', 'Année du modèle'], REQUIRED, {
        options: modelYears().map((year) => ({ value: year, label: year })),
      }),
      choose('body_type', ['Body type', 'Carrosserie'], {}, REQUIRED),
      choose('powertrain', ['Fuel / powertrain', 'Carburant / énergie'], {}, REQUIRED),
      choose(
        'hybrid_subtype',
        ['Hybrid type', "Type d'hybride"],
        {},
        when('powertrain', 'HYBRID', 'MILD_HYBRID', 'PHEV'),
      ),
      choose('transmission', ['Transmission', 'Boîte de vitesses'], {}),
      ask(
        'text',
        'registration_number',
        ['Registration number', 'Immatriculation'],
        REQUIRED,
        such('LT 000 AA'),
      ),
      ask('text', 'vin', ['VIN / chassis number', 'N° de châssis (VIN)']),
      ask(
        'number',
        'fiscal_power',
        ['Fiscal power (CV)', 'Puissance fiscale (CV)'],
        REQUIRED,
        between(1, 60),
        such('8'),
      ),
      ask(
        'number',
        'battery_capacity_kwh',
        ['Battery capacity (kWh)', 'Capacité de la batterie (kWh)'],
        between(1, 300),
        when('powertrain', 'PHEV', 'BEV'),
      ),
      ask(
        'number',
        'electric_range_km',
        ['Electric range (km)', 'Autonomie électrique (km)'],
        between(1, 2000),
        when('powertrain', 'PHEV', 'BEV'),
      ),
    ),
    step(
      'usage',
      ['Usage', 'Usage'],
      choose('vehicle_usage', ['How is the vehicle used?', 'À quoi sert le véhicule ?'], {}, REQUIRED),
      choose('vehicle_class', ['Vehicle class', 'Catégorie du véhicule'], {}),
      ask(
        'number',
        'gross_vehicle_weight_kg',
        ['Gross vehicle weight (kg)', 'Poids total autorisé en charge (kg)'],
        between(500, 60000),
        when('vehicle_usage', ...GOODS_USAGES),
      ),
      ask(
        'number',
        'payload_kg',
        ['Payload (kg)', 'Charge utile (kg)'],
        between(0, 50000),
        when('vehicle_usage', ...GOODS_USAGES),
      ),
      choose(
        'zone',
        ['Main driving zone', 'Zone de circulation principale'],
        {
          CAMEROON: ['Cameroon (national)', 'Cameroun (tout le pays)'],
          DOUALA: 'Douala',
          YAOUNDE: 'Yaoundé',
          CEMAC: ['CEMAC zone', 'Zone CEMAC'],
        },
        REQUIRED,
      ),
      ask('number', 'seats', ['Number of seats', 'Nombre de places'], between(1, 80), such('5')),
    ),
    step(
      'owner',
      ['Owner & driver', 'Propriétaire et conducteur'],
      choose('owner_type', ['Registered owner', 'Propriétaire sur la carte grise'], {
        SELF: ['Me', 'Moi'],
        COMPANY: ['My company', 'Mon entreprise'],
        OTHER: ['Someone else', 'Une autre personne'],
      }),
      ask('date', 'main_driver_birth_date', [
        "Main driver's date of birth",
        'Date de naissance du conducteur principal',
      ]),
      ask('date', 'licence_issued_on', ['Driving licence issue date', 'Date de délivrance du permis']),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      choose('cover_type', ['Cover level', 'Niveau de garantie'], {
        THIRD_PARTY: ['Third-party liability (compulsory)', 'Responsabilité civile (obligatoire)'],
        THIRD_PARTY_FIRE_THEFT: ['Third party, fire & theft', 'Responsabilité civile, incendie et vol'],
        COMPREHENSIVE: ['Comprehensive', 'Tous risques'],
      }),
      ask(
        'money',
        'vehicle_value_minor',
        ['Declared vehicle value (FCFA)', 'Valeur déclarée du véhicule (FCFA)'],
        atLeast(0),
        such('5000000'),
      ),
      START_DATE,
    ),
    step(
      'history',
      ['History', 'Antécédents'],
      ask(
        'number',
        'claims_last_3_years',
        ['Claims in the last 3 years', 'Sinistres des 3 dernières années'],
        between(0, 50),
        such('0'),
      ),
      ask('boolean', 'previously_insured', [
        'Was the vehicle insured before?',
        'Le véhicule était-il déjà assuré ?',
      ]),
      ask('text', 'previous_insurer', ['Previous insurer', 'Assureur précédent']),
    ),
  ],
  HEALTH: [
    step(
      'people',
      ['Who needs cover', 'Personnes à assurer'],
      choose(
        'plan_type',
        ['Plan type', 'Type de formule'],
        {
          INDIVIDUAL: ['Individual', 'Individuelle'],
          FAMILY: ['Family', 'Famille'],
          GROUP: ['Employee group', 'Groupe de salariés'],
        },
        REQUIRED,
      ),
      ask(
        'number',
        'beneficiary_count',
        ['Number of people', 'Nombre de personnes'],
        REQUIRED,
        between(1, 500),
        such('1'),
      ),
      ask(
        'number',
        'oldest_age',
        ['Age of the oldest person', 'Âge de la personne la plus âgée'],
        REQUIRED,
        between(0, 100),
        such('35'),
      ),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      choose(
        'coverage_zone',
        ['Where should cover apply?', "Où la garantie doit-elle s'appliquer ?"],
        {
          CAMEROON: ['Cameroon', 'Cameroun'],
          CEMAC: ['CEMAC zone', 'Zone CEMAC'],
          AFRICA: ['Africa', 'Afrique'],
          WORLDWIDE: ['Worldwide', 'Monde entier'],
        },
        REQUIRED,
      ),
      START_DATE,
    ),
  ],
  TRAVEL: [
    step(
      'trip',
      ['Trip', 'Voyage'],
      ask(
        'text',
        'destination_country',
        ['Destination country', 'Pays de destination'],
        REQUIRED,
        such('France'),
      ),
      ask('date', 'departure_date', ['Departure date', 'Date de départ'], REQUIRED),
      ask('date', 'return_date', ['Return date', 'Date de retour'], REQUIRED),
      ask(
        'number',
        'traveller_count',
        ['Number of travellers', 'Nombre de voyageurs'],
        REQUIRED,
        between(1, 50),
        such('1'),
      ),
    ),
  ],
  HOME: [
    step(
      'property',
      ['Property', 'Logement'],
      choose(
        'property_type',
        ['Property type', 'Type de logement'],
        { HOUSE: ['House', 'Maison'], APARTMENT: ['Apartment', 'Appartement'], VILLA: 'Villa' },
        REQUIRED,
      ),
      choose(
        'occupancy',
        ['Occupancy', 'Occupation'],
        {
          OWNER_OCCUPIED: ['I own and live in it', "J'en suis propriétaire et j'y habite"],
          RENTED: ['I rent it', "J'en suis locataire"],
          LANDLORD: ['I rent it out', "Je le loue à quelqu'un"],
        },
        REQUIRED,
      ),
      ask('text', 'city', ['City', 'Ville'], REQUIRED, such('Douala')),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      ask(
        'money',
        'declared_value_minor',
        ['Declared value (FCFA)', 'Valeur déclarée (FCFA)'],
        REQUIRED,
        atLeast(1),
        such('25000000'),
      ),
      START_DATE,
    ),
  ],
  LIFE: [
    step(
      'insured',
      ['Insured person', 'Assuré'],
      ask(
        'number',
        'insured_age',
        ['Age of insured person', "Âge de l'assuré"],
        REQUIRED,
        between(18, 80),
        such('35'),
      ),
      choose(
        'purpose',
        ['Protection purpose', 'But de la protection'],
        {
          FAMILY_PROTECTION: ['Family protection', 'Protection de la famille'],
          SAVINGS: ['Savings', 'Épargne'],
          EDUCATION: ["Children's education", 'Études des enfants'],
          LOAN_COVER: ['Loan cover', "Garantie d'un prêt"],
        },
        REQUIRED,
      ),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      ask(
        'money',
        'cover_amount_minor',
        ['Desired cover (FCFA)', 'Capital souhaité (FCFA)'],
        REQUIRED,
        atLeast(1),
        such('10000000'),
      ),
      ask('number', 'term_years', ['Term in years', 'Durée en années'], REQUIRED, between(1, 40), such('10')),
    ),
  ],
  BUSINESS: [
    step(
      'business',
      ['Business', 'Entreprise'],
      ask('text', 'business_name', ['Business name', "Nom de l'entreprise"], REQUIRED),
      choose(
        'activity_sector',
        ['Activity sector', "Secteur d'activité"],
        {
          RETAIL: ['Retail / shop', 'Commerce / boutique'],
          SERVICES: ['Services / office', 'Services / bureau'],
          HOSPITALITY: ['Hotel / restaurant', 'Hôtel / restaurant'],
          MANUFACTURING: ['Manufacturing', 'Industrie'],
          TRANSPORT: 'Transport',
          AGRICULTURE: 'Agriculture',
        },
        REQUIRED,
      ),
      ask('text', 'city', ['City', 'Ville'], REQUIRED, such('Douala')),
      ask(
        'number',
        'employee_count',
        ['Number of employees', 'Nombre de salariés'],
        REQUIRED,
        between(0, 100000),
        such('5'),
      ),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      choose(
        'cover_type',
        ['What should be covered?', 'Que faut-il assurer ?'],
        {
          PROPERTY: ['Premises & stock', 'Locaux et stocks'],
          LIABILITY: ['Liability', 'Responsabilité civile'],
          MULTIRISK: ['Multi-risk (property + liability)', 'Multirisque (biens et responsabilité civile)'],
        },
        REQUIRED,
      ),
      ask(
        'money',
        'insured_value_minor',
        ['Value to insure (FCFA)', 'Valeur à assurer (FCFA)'],
        REQUIRED,
        atLeast(1),
        such('20000000'),
      ),
      ask(
        'money',
        'annual_turnover_minor',
        ['Annual turnover (FCFA)', "Chiffre d'affaires annuel (FCFA)"],
        atLeast(0),
      ),
      START_DATE,
    ),
  ],
  ACCIDENT: [
    step(
      'insured',
      ['Insured person', 'Assuré'],
      ask(
        'number',
        'insured_age',
        ['Age of insured person', "Âge de l'assuré"],
        REQUIRED,
        between(0, 80),
        such('35'),
      ),
      choose(
        'occupation_class',
        ['Occupation', 'Profession'],
        {
          OFFICE: ['Office / low risk', 'Bureau / risque faible'],
          MANUAL: ['Manual work', 'Travail manuel'],
          HIGH_RISK: ['High-risk work (construction, mining…)', 'Travail à haut risque (chantier, mine…)'],
        },
        REQUIRED,
      ),
    ),
    step(
      'cover',
      ['Cover', 'Garantie'],
      ask(
        'money',
        'cover_amount_minor',
        ['Cover amount (FCFA)', 'Capital assuré (FCFA)'],
        REQUIRED,
        atLeast(1),
        such('5000000'),
      ),
      START_DATE,
    ),
  ],
};

export function localRiskSchema(lineCode: string): RiskSchema | null {
  const line_code = lineCode.toUpperCase();
  const steps = Object.hasOwn(LOCAL_SCHEMAS, line_code) ? LOCAL_SCHEMAS[line_code] : undefined;
  return steps ? { line_code, steps, source: 'local' } : null;
}
