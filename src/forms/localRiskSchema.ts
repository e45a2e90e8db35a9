import { type ContractFieldSpec, type FieldKind, type FieldOption, VEHICLE_REFERENCE } from './contractField';
import type { RiskSchema, SchemaStep } from './riskSchema';

const FIRST_MODEL_YEAR = 1950;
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

const REQUIRED = { required: true };
const atLeast = (min: number): More => ({ min });
const between = (min: number, max: number): More => ({ min, max });
const such = (placeholder: string): More => ({ placeholder });
const when = (key: string, ...values: string[]): More => ({ visibleWhen: { [key]: values } });

const ask = (type: FieldKind, key: string, label: string, ...more: More[]): ContractFieldSpec =>
  Object.assign({ key, label, type }, ...more);

/** The options of a vehicle field come from the vehicle reference. */
const choose = (key: string, label: string, options: Record<string, string>, ...more: More[]) =>
  ask('select', key, label, { options: optionsOf(options), reference: VEHICLE_REFERENCE.get(key) }, ...more);

const optionsOf = (options: Record<string, string>): FieldOption[] =>
  Object.entries(options).map(([value, label]) => ({ value, label }));

function modelYears(): FieldOption[] {
  const latest = new Date().getFullYear() + 1;
  return Array.from({ length: latest - FIRST_MODEL_YEAR + 1 }, (_, index) => String(latest - index)).map(
    (year) => ({ value: year, label: year }),
  );
}

const START_DATE = ask('date', 'start_date', 'Cover start date');

/** The questions of each product line that serve while the server's cannot be had. */
export const LOCAL_SCHEMAS: Readonly<Record<string, readonly SchemaStep[]>> = {
  MOTOR: [
    {
      key: 'vehicle',
      title: 'Vehicle',
      fields: [
        ask('vehicle_make', 'make_code', 'Make', REQUIRED, {
          textKey: 'make',
          source: '/public/vehicles/makes',
        }),
        ask('vehicle_model', 'model_code', 'Model', REQUIRED, {
          textKey: 'model',
          dependsOn: 'make_code',
          source: '/public/vehicles/makes/{make_code}/models',
        }),
        ask('select', 'year', 'Model year', REQUIRED, { options: modelYears() }),
        choose('body_type', 'Body type', {}, REQUIRED),
        choose('powertrain', 'Fuel / powertrain', {}, REQUIRED),
        choose('hybrid_subtype', 'Hybrid type', {}, when('powertrain', 'HYBRID', 'MILD_HYBRID', 'PHEV')),
        choose('transmission', 'Transmission', {}),
        ask('text', 'registration_number', 'Registration number', REQUIRED, such('LT 000 AA')),
        ask('text', 'vin', 'VIN / chassis number'),
        ask('number', 'fiscal_power', 'Fiscal power (CV)', REQUIRED, between(1, 60), such('8')),
        ask(
          'number',
          'battery_capacity_kwh',
          'Battery capacity (kWh)',
          between(1, 300),
          when('powertrain', 'PHEV', 'BEV'),
        ),
        ask(
          'number',
          'electric_range_km',
          'Electric range (km)',
          between(1, 2000),
          when('powertrain', 'PHEV', 'BEV'),
        ),
      ],
    },
    {
      key: 'usage',
      title: 'Usage',
      fields: [
        choose('vehicle_usage', 'How is the vehicle used?', {}, REQUIRED),
        choose('vehicle_class', 'Vehicle class', {}),
        ask(
          'number',
          'gross_vehicle_weight_kg',
          'Gross vehicle weight (kg)',
          between(500, 60000),
          when('vehicle_usage', ...GOODS_USAGES),
        ),
        ask(
          'number',
          'payload_kg',
          'Payload (kg)',
          between(0, 50000),
          when('vehicle_usage', ...GOODS_USAGES),
        ),
        choose(
          'zone',
          'Main driving zone',
          { CAMEROON: 'Cameroon (national)', DOUALA: 'Douala', YAOUNDE: 'Yaoundé', CEMAC: 'CEMAC zone' },
          REQUIRED,
        ),
        ask('number', 'seats', 'Number of seats', between(1, 80), such('5')),
      ],
    },
    {
      key: 'owner',
      title: 'Owner & driver',
      fields: [
        choose('owner_type', 'Registered owner', {
          SELF: 'Me',
          COMPANY: 'My company',
          OTHER: 'Someone else',
        }),
        ask('date', 'main_driver_birth_date', "Main driver's date of birth"),
        ask('date', 'licence_issued_on', 'Driving licence issue date'),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        choose('cover_type', 'Cover level', {
          THIRD_PARTY: 'Third-party liability (compulsory)',
          THIRD_PARTY_FIRE_THEFT: 'Third party, fire & theft',
          COMPREHENSIVE: 'Comprehensive',
        }),
        ask('money', 'vehicle_value_minor', 'Declared vehicle value (FCFA)', atLeast(0), such('5000000')),
        START_DATE,
      ],
    },
    {
      key: 'history',
      title: 'History',
      fields: [
        ask('number', 'claims_last_3_years', 'Claims in the last 3 years', between(0, 50), such('0')),
        ask('boolean', 'previously_insured', 'Was the vehicle insured before?'),
        ask('text', 'previous_insurer', 'Previous insurer (optional)'),
      ],
    },
  ],
  HEALTH: [
    {
      key: 'people',
      title: 'Who needs cover',
      fields: [
        choose(
          'plan_type',
          'Plan type',
          { INDIVIDUAL: 'Individual', FAMILY: 'Family', GROUP: 'Employee group' },
          REQUIRED,
        ),
        ask('number', 'beneficiary_count', 'Number of people', REQUIRED, between(1, 500), such('1')),
        ask('number', 'oldest_age', 'Age of the oldest person', REQUIRED, between(0, 100), such('35')),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        choose(
          'coverage_zone',
          'Where should cover apply?',
          { CAMEROON: 'Cameroon', CEMAC: 'CEMAC zone', AFRICA: 'Africa', WORLDWIDE: 'Worldwide' },
          REQUIRED,
        ),
        START_DATE,
      ],
    },
  ],
  TRAVEL: [
    {
      key: 'trip',
      title: 'Trip',
      fields: [
        ask('text', 'destination_country', 'Destination country', REQUIRED, such('France')),
        ask('date', 'departure_date', 'Departure date', REQUIRED),
        ask('date', 'return_date', 'Return date', REQUIRED),
        ask('number', 'traveller_count', 'Number of travellers', REQUIRED, between(1, 50), such('1')),
      ],
    },
  ],
  HOME: [
    {
      key: 'property',
      title: 'Property',
      fields: [
        choose(
          'property_type',
          'Property type',
          { HOUSE: 'House', APARTMENT: 'Apartment', VILLA: 'Villa' },
          REQUIRED,
        ),
        choose(
          'occupancy',
          'Occupancy',
          { OWNER_OCCUPIED: 'I own and live in it', RENTED: 'I rent it', LANDLORD: 'I rent it out' },
          REQUIRED,
        ),
        ask('text', 'city', 'City', REQUIRED, such('Douala')),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        ask('money', 'declared_value_minor', 'Declared value (FCFA)', REQUIRED, atLeast(1), such('25000000')),
        START_DATE,
      ],
    },
  ],
  LIFE: [
    {
      key: 'insured',
      title: 'Insured person',
      fields: [
        ask('number', 'insured_age', 'Age of insured person', REQUIRED, between(18, 80), such('35')),
        choose(
          'purpose',
          'Protection purpose',
          {
            FAMILY_PROTECTION: 'Family protection',
            SAVINGS: 'Savings',
            EDUCATION: "Children's education",
            LOAN_COVER: 'Loan cover',
          },
          REQUIRED,
        ),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        ask('money', 'cover_amount_minor', 'Desired cover (FCFA)', REQUIRED, atLeast(1), such('10000000')),
        ask('number', 'term_years', 'Term in years', REQUIRED, between(1, 40), such('10')),
      ],
    },
  ],
  BUSINESS: [
    {
      key: 'business',
      title: 'Business',
      fields: [
        ask('text', 'business_name', 'Business name', REQUIRED),
        choose(
          'activity_sector',
          'Activity sector',
          {
            RETAIL: 'Retail / shop',
            SERVICES: 'Services / office',
            HOSPITALITY: 'Hotel / restaurant',
            MANUFACTURING: 'Manufacturing',
            TRANSPORT: 'Transport',
            AGRICULTURE: 'Agriculture',
          },
          REQUIRED,
        ),
        ask('text', 'city', 'City', REQUIRED, such('Douala')),
        ask('number', 'employee_count', 'Number of employees', REQUIRED, between(0, 100000), such('5')),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        choose(
          'cover_type',
          'What should be covered?',
          {
            PROPERTY: 'Premises & stock',
            LIABILITY: 'Liability',
            MULTIRISK: 'Multi-risk (property + liability)',
          },
          REQUIRED,
        ),
        ask('money', 'insured_value_minor', 'Value to insure (FCFA)', REQUIRED, atLeast(1), such('20000000')),
        ask('money', 'annual_turnover_minor', 'Annual turnover (FCFA)', atLeast(0)),
        START_DATE,
      ],
    },
  ],
  ACCIDENT: [
    {
      key: 'insured',
      title: 'Insured person',
      fields: [
        ask('number', 'insured_age', 'Age of insured person', REQUIRED, between(0, 80), such('35')),
        choose(
          'occupation_class',
          'Occupation',
          {
            OFFICE: 'Office / low risk',
            MANUAL: 'Manual work',
            HIGH_RISK: 'High-risk work (construction, mining…)',
          },
          REQUIRED,
        ),
      ],
    },
    {
      key: 'cover',
      title: 'Cover',
      fields: [
        ask('money', 'cover_amount_minor', 'Cover amount (FCFA)', REQUIRED, atLeast(1), such('5000000')),
        START_DATE,
      ],
    },
  ],
};

export function localRiskSchema(lineCode: string): RiskSchema | null {
  const line_code = lineCode.toUpperCase();
  const steps = Object.hasOwn(LOCAL_SCHEMAS, line_code) ? LOCAL_SCHEMAS[line_code] : undefined;
  return steps ? { line_code, steps, source: 'local' } : null;
}
