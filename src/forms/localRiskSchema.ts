import { copyText } from '@/i18n/copyText';
import type { CopyKey } from '@/i18n/en';
import { type ContractFieldSpec, type FieldKind, VEHICLE_REFERENCE } from './contractField';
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

type After<Start extends string, Key = CopyKey> = Key extends `${Start}${infer Rest}` ? Rest : never;
/** What has a text under `risk_`: the questions, and their answers as "zone_DOUALA". */
type Named = After<'risk_'>;
type More = Partial<ContractFieldSpec>;

const words = (key: CopyKey) => ({ label: copyText('en', key), labelFr: copyText('fr', key) });

const REQUIRED = { required: true };
const atLeast = (min: number): More => ({ min });
const between = (min: number, max: number): More => ({ min, max });
const such = (placeholder: string): More => ({ placeholder });
const when = (key: string, ...values: string[]): More => ({ visibleWhen: { [key]: values } });
/** For a question that another line asks in other words. */
const as = (name: Named): More => words(`risk_${name}`);

const ask = (type: FieldKind, key: Named, ...more: More[]): ContractFieldSpec =>
  Object.assign({ key, type, ...words(`risk_${key}`) }, ...more);

/** The options of a vehicle field come from the vehicle reference. */
const choose = <Key extends Named>(key: Key, values: readonly After<`${Key}_`, Named>[], ...more: More[]) => {
  const options = values.map((value) => ({ value, ...words(`risk_${key}_${value}` as CopyKey) }));
  return ask('select', key, { options, reference: VEHICLE_REFERENCE.get(key) }, ...more);
};

const step = (key: After<'riskStep_'>, ...fields: ContractFieldSpec[]): SchemaStep => {
  const { label: title, labelFr: titleFr } = words(`riskStep_${key}`);
  return { key, title, titleFr, fields };
};

const START_DATE = ask('date', 'start_date');

/** The questions of each product line that serve while the server's cannot be had. */
export const LOCAL_SCHEMAS: Readonly<Record<string, readonly SchemaStep[]>> = {
  MOTOR: [
    step(
      'vehicle',
      ask('vehicle_make', 'make_code', REQUIRED, {
        textKey: 'make',
        source: '/public/vehicles/makes',
      }),
      ask('vehicle_model', 'model_code', REQUIRED, {
        textKey: 'model',
        dependsOn: 'make_code',
        source: '/public/vehicles/makes/{make_code}/models',
      }),
      ask('select', 'year', REQUIRED, {
        options: modelYears().map((year) => ({ value: year, label: year })),
      }),
      choose('body_type', [], REQUIRED),
      choose('powertrain', [], REQUIRED),
      choose('hybrid_subtype', [], when('powertrain', 'HYBRID', 'MILD_HYBRID', 'PHEV')),
      choose('transmission', []),
      ask('text', 'registration_number', REQUIRED, such('LT 000 AA')),
      ask('text', 'vin'),
      ask('number', 'fiscal_power', REQUIRED, between(1, 60), such('8')),
      ask('number', 'battery_capacity_kwh', between(1, 300), when('powertrain', 'PHEV', 'BEV')),
      ask('number', 'electric_range_km', between(1, 2000), when('powertrain', 'PHEV', 'BEV')),
    ),
    step(
      'usage',
      choose('vehicle_usage', [], REQUIRED),
      choose('vehicle_class', []),
      ask('number', 'gross_vehicle_weight_kg', between(500, 60000), when('vehicle_usage', ...GOODS_USAGES)),
      ask('number', 'payload_kg', between(0, 50000), when('vehicle_usage', ...GOODS_USAGES)),
      choose('zone', ['CAMEROON', 'DOUALA', 'YAOUNDE', 'CEMAC'], REQUIRED),
      ask('number', 'seats', between(1, 80), such('5')),
    ),
    step(
      'owner',
      choose('owner_type', ['SELF', 'COMPANY', 'OTHER']),
      ask('date', 'main_driver_birth_date'),
      ask('date', 'licence_issued_on'),
    ),
    step(
      'cover',
      choose('cover_type', ['THIRD_PARTY', 'THIRD_PARTY_FIRE_THEFT', 'COMPREHENSIVE']),
      ask('money', 'vehicle_value_minor', atLeast(0), such('5000000')),
      START_DATE,
    ),
    step(
      'history',
      ask('number', 'claims_last_3_years', between(0, 50), such('0')),
      ask('boolean', 'previously_insured'),
      ask('text', 'previous_insurer'),
    ),
  ],
  HEALTH: [
    step(
      'people',
      choose('plan_type', ['INDIVIDUAL', 'FAMILY', 'GROUP'], REQUIRED),
      ask('number', 'beneficiary_count', REQUIRED, between(1, 500), such('1')),
      ask('number', 'oldest_age', REQUIRED, between(0, 100), such('35')),
    ),
    step(
      'cover',
      choose('coverage_zone', ['CAMEROON', 'CEMAC', 'AFRICA', 'WORLDWIDE'], REQUIRED),
      START_DATE,
    ),
  ],
  TRAVEL: [
    step(
      'trip',
      ask('text', 'destination_country', REQUIRED, such('France')),
      ask('date', 'departure_date', REQUIRED),
      ask('date', 'return_date', REQUIRED),
      ask('number', 'traveller_count', REQUIRED, between(1, 50), such('1')),
    ),
  ],
  HOME: [
    step(
      'property',
      choose('property_type', ['HOUSE', 'APARTMENT', 'VILLA'], REQUIRED),
      choose('occupancy', ['OWNER_OCCUPIED', 'RENTED', 'LANDLORD'], REQUIRED),
      ask('text', 'city', REQUIRED, such('Douala')),
    ),
    step('cover', ask('money', 'declared_value_minor', REQUIRED, atLeast(1), such('25000000')), START_DATE),
  ],
  LIFE: [
    step(
      'insured',
      ask('number', 'insured_age', REQUIRED, between(18, 80), such('35')),
      choose('purpose', ['FAMILY_PROTECTION', 'SAVINGS', 'EDUCATION', 'LOAN_COVER'], REQUIRED),
    ),
    step(
      'cover',
      ask('money', 'cover_amount_minor', REQUIRED, atLeast(1), such('10000000')),
      ask('number', 'term_years', REQUIRED, between(1, 40), such('10')),
    ),
  ],
  BUSINESS: [
    step(
      'business',
      ask('text', 'business_name', REQUIRED),
      choose(
        'activity_sector',
        ['RETAIL', 'SERVICES', 'HOSPITALITY', 'MANUFACTURING', 'TRANSPORT', 'AGRICULTURE'],
        REQUIRED,
      ),
      ask('text', 'city', REQUIRED, such('Douala')),
      ask('number', 'employee_count', REQUIRED, between(0, 100000), such('5')),
    ),
    step(
      'cover',
      choose('cover_type', ['PROPERTY', 'LIABILITY', 'MULTIRISK'], as('cover_type_BUSINESS'), REQUIRED),
      ask('money', 'insured_value_minor', REQUIRED, atLeast(1), such('20000000')),
      ask('money', 'annual_turnover_minor', atLeast(0)),
      START_DATE,
    ),
  ],
  ACCIDENT: [
    step(
      'insured',
      ask('number', 'insured_age', REQUIRED, between(0, 80), such('35')),
      choose('occupation_class', ['OFFICE', 'MANUAL', 'HIGH_RISK'], REQUIRED),
    ),
    step(
      'cover',
      ask(
        'money',
        'cover_amount_minor',
        as('cover_amount_minor_ACCIDENT'),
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
