/*
 * Shows one step of the risk questions as a card. It picks the fields that apply to the answers so
 * far, fills in choices from the vehicle reference and ties them to the form, which holds the
 * values and errors. The vehicle picker stands for several answers at once, so it gets its own
 * error, selection and handler.
 */
import { isFieldVisible } from '@/forms/fieldVisibility';
import type { RiskSchema, SchemaStep } from '@/forms/riskSchema';
import { SchemaStepFields } from '@/forms/SchemaStepFields';
import { ListProblem } from '@/forms/vehicle/ListProblem';
import { useVehicleReference } from '@/forms/vehicle/useVehicleReference';
import { valuesToSelection } from '@/forms/vehicle/vehicleSelection';
import { withReferenceOptions } from '@/forms/vehicle/withReferenceOptions';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { space } from '@/ui/theme';
import { withVehicle } from './riskAnswers';
import type { RiskForm } from './useRiskForm';

interface Props {
  schema: RiskSchema;
  step: SchemaStep;
  /**
   * An empty title leaves the heading out.
   */
  title: string;
  form: RiskForm;
}

/** One step of the questions about the risk. */
export function RiskStep({ schema, step, title, form }: Props) {
  const { reference, error, retry } = useVehicleReference();
  const { values, errors } = form;
  const hasPicker = step.fields.some(({ type }) => type === 'vehicle_make');
  // For a vehicle of the reference the picker asks this itself, among the years in which it was built.
  const asksYear = hasPicker && Boolean(values.model_code);
  // With a picker and a `model_code` answered, the separate year field is dropped and a year error
  // appears on the picker. Without a `model_code` the year field stays, or nothing would ask for
  // it.
  const fields = step.fields
    .filter((field) => isFieldVisible(field, values) && !(asksYear && field.key === 'year'))
    .map((field) => withReferenceOptions(field, reference));
  // A failed load matters only where a visible field draws on the reference and has no choices;
  // other steps show no notice.
  const lacksChoices = fields.some((field) => field.reference && !field.options?.length);

  return (
    <Card style={{ gap: space.x4 }}>
      {Boolean(title) && <SectionTitle title={title} />}
      {error && lacksChoices && <ListProblem onRetry={retry} />}
      <SchemaStepFields
        flat
        form={`quote.${schema.line_code}`}
        fields={fields}
        values={values}
        errors={errors}
        onAnswer={form.answer}
        setAny={form.setAny}
        setValues={form.setValues}
        onLocation={form.setPlace}
        more={(field) => ({
          lineCode: schema.line_code,
          screen: 'quote.risk',
          riskAssetId: form.assetId ?? undefined,
          ...(field.type === 'vehicle_make' && {
            error: errors[field.key] ?? errors.model_code ?? (asksYear ? errors.year : undefined),
            vehicle: valuesToSelection(values),
            // Works on the latest answers, not those of this render, so that changes made in
            // between are not overwritten.
            onVehicle: (vehicle) => form.setValues((latest) => withVehicle(latest, vehicle)),
          }),
        })}
      />
    </Card>
  );
}
