/*
 * Turns one field specification into the control that suits its type. Choices backed by an
 * endpoint leave before the switch for `EndpointField`, which loads rows and hands them to
 * `MasterValuesField`; choices from master data go to `MasterSelectField`. Both take their shared
 * props from `masterProps`, which splits a pick between the field's own key and the key of its
 * free text. A date with a time goes through `MomentField`, which converts between the stored
 * string and the milliseconds that `DateTimeField` works in. The answers themselves live with the
 * owner of the form.
 */
import { timeNow } from '@/core/serverTime';
import { toCameroonIso } from '@/forms/cameroonTime';
import { type ContractFieldSpec, fieldLabel } from '@/forms/contractField';
import type { FormValues } from '@/forms/formValues';
import { loadEndpointValues } from '@/forms/loadEndpointValues';
import { type MasterValue, OTHER_VALUE, otherKey } from '@/forms/masterValues';
import { VehiclePicker } from '@/forms/vehicle/VehiclePicker';
import type { VehicleSelection } from '@/forms/vehicle/vehicleSelection';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { DateField } from './DateField';
import { DateTimeField } from './DateTimeField';
import { MasterSelectField } from './MasterSelectField';
import { MasterValuesField, type PickMasterValue } from './MasterValuesField';
import { NumberInput } from './NumberInput';
import { OptionsField } from './OptionsField';
import { optionalLabel } from './optionalLabel';
import { RepeaterField } from './RepeaterField';
import { WordsInput } from './WordsInput';
import { YesNoField } from './YesNoField';
import { yearRange } from './yearRange';

interface Props {
  field: ContractFieldSpec;
  value?: string;
  /** All values of the form. */
  values: FormValues;
  error?: string;
  /** The answer to the question above the one that this depends on. */
  grandparent?: string;
  onChange: (value: string) => void;
  /** Sets the value of another key, such as the text of a choice that is not listed. */
  setAny: (key: string, value: string) => void;
  lineCode?: string;
  screen?: string;
  /** Keeps the matching rows of an endpoint's list. */
  endpointFilter?: (value: MasterValue) => boolean;
  vehicle?: VehicleSelection | null;
  /** Without it there is no question about a vehicle. */
  onVehicle?: (vehicle: VehicleSelection | null) => void;
  /** The insured object that the quote is for. */
  riskAssetId?: string;
}

const HOUR_MS = 3_600_000;

/** One question of a form, drawn as what suits its kind. */
export function ContractField(props: Props) {
  const { field, value, values, error, onChange, lineCode, screen } = props;
  const { t, language } = useTranslation();
  const name = fieldLabel(field, language);
  // The label in `common` already carries the optional mark. The master fields get the bare `name`
  // instead, because `MasterValuesField` applies `optionalLabel` itself and would otherwise mark
  // it twice.
  const common = { label: optionalLabel(name, field.required, t), value, onChange, error };

  // Has to run before the switch: a `select` with an endpoint would otherwise end in
  // `OptionsField`. When a field has both an endpoint and a `master`, the endpoint supplies the
  // rows.
  if (field.endpoint && ['select', 'select_master', 'multi_select_master'].includes(field.type)) {
    return <EndpointField {...props} endpoint={field.endpoint} />;
  }

  switch (field.type) {
    case 'select_master':
    case 'multi_select_master':
      // With a `parentField` the parent is that field's current answer. While it is unanswered
      // `parent` is undefined, `parentCode` does not step in, and `MasterValuesField` narrows by
      // `grandparent` instead.
      return (
        field.master && (
          <MasterSelectField
            {...masterProps(props, name)}
            {...field.master}
            parent={field.parentField ? values[field.parentField] : field.parentCode}
            grandparent={props.grandparent}
            otherAllowed={field.otherAllowed}
          />
        )
      );
    case 'repeater':
      return <RepeaterField {...{ field, value, onChange, error, lineCode, screen }} />;
    case 'file':
      return (
        <Text type="meta" color={colors.neutral600}>
          {name} — {t('formFileLater')}
        </Text>
      );
    case 'vehicle_make':
      // The vehicle goes out through `onVehicle`, not `onChange`; only the typed text is stored
      // among the form's values, under the field's other key.
      return (
        props.onVehicle && (
          <VehiclePicker
            value={props.vehicle ?? null}
            onChange={props.onVehicle}
            error={error}
            riskAssetId={props.riskAssetId}
            typed={values[otherKey(field.key)]}
            onTyped={(typed) => props.setAny(otherKey(field.key), typed)}
          />
        )
      );
    // The picker asks for these too.
    case 'vehicle_model':
    case 'vehicle_generation':
    case 'vehicle_variant':
      return null;
    case 'select':
      return <OptionsField {...common} field={field} />;
    case 'date':
      // `maxNow` is passed even when it is false, since `DateTimeField` takes a missing one as
      // true and would refuse times ahead.
      return field.withTime ? (
        <MomentField {...common} required={field.required} maxNow={field.dateMax === 'now'} />
      ) : (
        <DateField {...common} required={field.required} {...yearRange(field)} />
      );
    case 'boolean':
      return <YesNoField {...common} />;
    case 'number':
    case 'money':
      return <NumberInput {...common} field={field} />;
    // A type without a case of its own still gets a text box, so the question can be answered.
    default:
      return <WordsInput {...common} field={field} />;
  }
}

/** A choice among the records of one of the server's lists. */
function EndpointField(props: Props & { endpoint: string }) {
  const { field, endpoint, endpointFilter } = props;
  const { language } = useTranslation();
  const { valueKey = 'id', master } = field;
  const load = useLoad(() => loadEndpointValues(endpoint, valueKey), [endpoint, valueKey]);
  // Filtering happens on the loaded rows at each render, so `endpointFilter` is not among the
  // load's dependencies and a new filter function starts no request.
  const rows = endpointFilter ? load.data?.filter(endpointFilter) : load.data;
  // Added after the filter, which therefore cannot remove it. While nothing is loaded `rows` stays
  // undefined, so the list shows as loading and not as one lone choice.
  const values = rows && field.otherAllowed === true ? [...rows, OTHER_VALUE] : rows;
  // The key remounts the field when the endpoint changes, so an open sheet, a search or half-typed
  // text does not carry over to another list. Without a `master`, `suggest` is false, so the
  // fallback `domain` and `list` are not sent with a suggestion.
  return (
    <MasterValuesField
      key={endpoint}
      load={{ ...load, data: values && { values } }}
      {...masterProps(props, fieldLabel(field, language))}
      domain={master?.domain ?? 'endpoint'}
      list={master?.list ?? field.key}
      otherAllowed={field.otherAllowed === true}
      suggest={master !== undefined}
    />
  );
}

function masterProps(props: Props, label: string) {
  const { field, value, values, error, onChange, setAny, lineCode, screen } = props;
  // Undefined and empty text differ here: a plain single pick passes no text and leaves the stored
  // one alone, while removing the unlisted choice passes '' and clears it.
  const pick: PickMasterValue = (picked, otherText) => {
    onChange(picked);
    if (otherText !== undefined) setAny(otherKey(field.key), otherText);
  };
  return {
    label,
    value,
    error,
    onChange: pick,
    required: field.required,
    multiple: field.type === 'multi_select_master',
    otherText: values[otherKey(field.key)],
    fieldKey: field.key,
    lineCode,
    screen,
  };
}

interface MomentProps {
  label: string;
  value?: string;
  onChange: (value: string) => void;
  error?: string;
  required?: boolean;
  maxNow: boolean;
}

/** Things are mostly reported soon after they happened: the proposal is an hour ago. */
function MomentField({ value, onChange, required, ...props }: MomentProps) {
  // `Date.parse('')` is NaN, so a missing value and an unreadable one both lead to the proposal.
  // It is only shown, not stored: at 10:00 the field reads 09:00, and the form's value stays as it
  // is until a button is pressed.
  const chosen = Date.parse(value ?? '');
  const proposed = Number.isNaN(chosen);
  return (
    <DateTimeField
      {...props}
      value={proposed ? timeNow() - HOUR_MS : chosen}
      proposed={proposed}
      onChange={(instant) => onChange(toCameroonIso(instant))}
      onEmpty={required ? undefined : () => onChange('')}
    />
  );
}
