/*
 * Runs a whole risk form step by step, for a schema from the sandbox's seed or from the app
 * itself. RiskForm keeps the step's position, the answers, the picked vehicle and the errors.
 * Continue validates the current step and moves on if nothing is found; past the last step the
 * facts built from the answers are shown instead of questions.
 */
import { riskSchemas } from '@sandbox/seed/forms';
import { useState } from 'react';
import { ContractField } from '@/forms/ContractField';
import { buildFacts } from '@/forms/fieldFacts';
import { isFieldVisible } from '@/forms/fieldVisibility';
import { type FormEditing, withAnswer } from '@/forms/formEditing';
import { localRiskSchema } from '@/forms/localRiskSchema';
import { allFields, normalizeRiskSchema, type RiskSchema } from '@/forms/riskSchema';
import { validateStep } from '@/forms/validateStep';
import { useVehicleReference } from '@/forms/vehicle/useVehicleReference';
import { selectionToValues, type VehicleSelection } from '@/forms/vehicle/vehicleSelection';
import { withReferenceOptions } from '@/forms/vehicle/withReferenceOptions';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { Samples } from '../Samples';
import { Sent } from '../Sent';

/** The server's questions about a vehicle. */
export const MotorForm = () => <RiskForm schema={normalizeRiskSchema(riskSchemas.MOTOR, 'MOTOR')} />;

/** The app's own questions about a journey. */
export const TravelForm = () => <RiskForm schema={localRiskSchema('TRAVEL')} />;

function RiskForm({ schema }: { schema: RiskSchema | null }) {
  const { t, language } = useTranslation();
  const { reference } = useVehicleReference();
  // Index into the schema's steps, from zero. It may reach the number of steps, which stands for a
  // finished form.
  const [at, setAt] = useState(0);
  const [editing, setEditing] = useState<FormEditing>({ values: {}, touched: new Set() });
  const [vehicle, setVehicle] = useState<VehicleSelection | null>(null);
  const [errors, setErrors] = useState<Readonly<Record<string, string>>>({});
  // Stays below the hooks, since React needs the same hooks in the same order on each render.
  // Without a schema nothing is drawn.
  if (!schema) return null;

  const { values } = editing;
  const step = schema.steps[at];
  // With three steps, continuing from index 2 sets 3, where there is no step, so the facts appear.
  // A schema without steps lands here at once.
  if (!step) {
    return (
      <Samples title={schema.line_code}>
        <Sent facts={buildFacts(schema, values)} />
      </Samples>
    );
  }

  // The reference data is merged in on each render, so the same enriched fields serve both the
  // drawing and the validation below.
  const fields = step.fields.map((field) => withReferenceOptions(field, reference));
  const change = (key: string, value: string) => {
    // Gets the fields of all steps, not just this one, so that withAnswer sees the whole form when
    // an answer changes.
    setEditing((held) => withAnswer(held, allFields(schema), key, value));
    // Takes out the error of the changed question and keeps the others, which stay until they are
    // answered or Continue checks again.
    setErrors(({ [key]: _, ...others }) => others);
  };
  return (
    <Samples title={schema.line_code}>
      <SectionTitle title={(language === 'fr' && step.titleFr) || step.title} />
      {fields
        .filter((field) => isFieldVisible(field, values))
        .map((field) => (
          <ContractField
            key={field.key}
            field={field}
            value={values[field.key]}
            values={values}
            error={errors[field.key]}
            onChange={(value) => change(field.key, value)}
            setAny={change}
            lineCode={schema.line_code}
            vehicle={vehicle}
            onVehicle={(picked) => {
              setVehicle(picked);
              // Giving up a vehicle writes empty strings for make and model; merging an empty
              // object would leave the previous vehicle's answers in place.
              const known = picked ? selectionToValues(picked) : { make: '', model: '' };
              // Only values are replaced, and other answers stay; the outer spread carries touched
              // over as it was.
              setEditing((held) => ({ ...held, values: { ...held.values, ...known } }));
            }}
          />
        ))}
      {at > 0 && <Button variant="secondary" label={t('back')} onPress={() => setAt(at - 1)} />}
      <Button
        label={t('continue')}
        onPress={() => {
          const found = validateStep({ fields }, values, language);
          // Replaces the former errors as a whole, also when nothing was found, so none is carried
          // into the next step.
          setErrors(found);
          if (Object.keys(found).length === 0) setAt(at + 1);
        }}
      />
    </Samples>
  );
}
