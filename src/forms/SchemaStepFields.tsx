/*
 * Lays out the visible fields of one step and passes each its value, error and filter, looked up
 * by the field's key. It keeps no values: changes go up through the three callbacks and come back
 * as new values. What more() returns is spread last, so it overrides the props set here.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { ContractField } from '@/forms/fields/ContractField';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { space } from '@/ui/theme';
import type { ContractFieldSpec } from './contractField';
import type { FormValues } from './formValues';
import type { LocationFix } from './location/deviceLocation';
import { FormLocationAutofill, type PlaceFilled } from './location/FormLocationAutofill';
import type { MasterValue } from './masterValues';

interface Props {
  form: string;
  title?: string;
  flat: boolean;
  /** Those that are shown. */
  fields: readonly ContractFieldSpec[];
  values: FormValues;
  errors: Readonly<Record<string, string>>;
  endpointFilter?: Readonly<Record<string, (value: MasterValue) => boolean>>;
  /**
   * SchemaForm hands its whole field list to withAnswer here but an empty list for setAny, so the
   * two cannot be swapped.
   */
  onAnswer: (key: string, value: string) => void;
  setAny: (key: string, value: string) => void;
  /**
   * Takes a function, not finished values, so that a position found late builds on what the form
   * holds by then.
   */
  setValues: (update: (latest: FormValues) => FormValues) => void;
  place?: PlaceFilled;
  onLocation?: (fix: LocationFix | null) => void;
  /** What else a field is told. */
  more?: (field: ContractFieldSpec) => Partial<ComponentProps<typeof ContractField>>;
}

/** One step of a server's form, with the phone's position where it asks for an address. */
export function SchemaStepFields({
  form,
  title,
  flat,
  fields,
  values,
  errors,
  endpointFilter,
  onAnswer,
  setAny,
  setValues,
  place,
  onLocation,
  more,
}: Props) {
  // Hidden or invisible fields can leave a step empty; without this its title and an empty card
  // would remain.
  if (fields.length === 0) return null;
  // For a district under a city under a region this is the region's value. The parent is sought
  // among the fields shown in this step; if it is not there, the empty key is looked up, which no
  // parsed field has.
  const grandparentOf = ({ parentField }: ContractFieldSpec) =>
    values[fields.find(({ key }) => key === parentField)?.parentField ?? ''];
  // One field that draws on this list is enough, and the autofill stands once above all fields.
  const asksForAddress = fields.some(({ master }) => master?.list === 'cameroon_region');
  return (
    <View style={{ gap: space.x3 }}>
      {title && <SectionTitle title={title} />}
      <Frame flat={flat}>
        {asksForAddress && (
          <FormLocationAutofill
            form={form}
            fields={fields}
            values={values}
            setValues={setValues}
            place={place}
            onFix={onLocation}
          />
        )}
        {fields.map((field) => (
          <ContractField
            key={field.key}
            field={field}
            value={values[field.key]}
            values={values}
            error={errors[field.key]}
            grandparent={grandparentOf(field)}
            onChange={(value) => onAnswer(field.key, value)}
            setAny={setAny}
            screen={`form.${form}`}
            endpointFilter={endpointFilter?.[field.key]}
            {...more?.(field)}
          />
        ))}
      </Frame>
    </View>
  );
}

/**
 * Both forms keep the same gap between fields; flat only drops the card.
 */
const Frame = ({ flat, children }: { flat: boolean; children: ReactNode }) =>
  flat ? (
    <View style={{ gap: space.x4 }}>{children}</View>
  ) : (
    <Card style={{ gap: space.x4 }}>{children}</Card>
  );
