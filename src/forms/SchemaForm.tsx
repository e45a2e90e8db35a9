import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useAction } from '@/ui/data/useAction';
import { useSame } from '@/ui/data/useSame';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { space } from '@/ui/theme';
import { composedNames } from './composedNames';
import type { ContractFieldSpec, FieldKind } from './contractField';
import { isFieldVisible } from './fieldVisibility';
import { type FormEditing, withAnswer, withLateValues } from './formEditing';
import { buildFormPayload, initialFormValues } from './formPayload';
import type { FormSchema } from './formSchema';
import type { FormValues } from './formValues';
import type { LocationFix } from './location/deviceLocation';
import type { PlaceFilled } from './location/FormLocationAutofill';
import type { Facts } from './masterFields';
import type { MasterValue } from './masterValues';
import { allFields } from './riskSchema';
import { SchemaStepFields } from './SchemaStepFields';
import { useFieldErrors } from './useFieldErrors';
import { useFormSchema } from './useFormSchema';
import { validateStep } from './validateStep';

interface Props<Result> {
  form: string;
  /** They may arrive late: what the user has typed by then stays. */
  initialValues?: FormValues;
  /**
   * Hears what the form holds, from its opening on, and whether the person has written something that is not sent yet.
   * What is only chosen does not count for that, but for dates that can be emptied again, like a text.
   */
  onEdited?: (values: FormValues, isWritten: boolean) => void;
  /** Sends the form; what it throws is shown, and the form stays as it is. */
  onSubmit: (payload: Facts, form: { values: FormValues; schema: FormSchema }) => Promise<Result>;
  /** After success, once the person is here. */
  after?: (result: Result) => unknown;
  submitLabel: string;
  submitIcon?: IconName;
  disabled?: boolean;
  /** Fields of the app's own that are saved by the same button: whether they are right, and the code that they take. */
  together?: { isValid: () => boolean; stepUp: string | null };
  /** Which records a field offers, by its key. */
  endpointFilter?: Readonly<Record<string, (value: MasterValue) => boolean>>;
  /** Fields that are neither shown nor checked, but sent. */
  hide?: readonly string[];
  resetOnSuccess?: boolean;
  /** Stands above the fields. */
  header?: ReactNode;
  /** Stands above the button. */
  footer?: ReactNode;
  /** Without cards and titles. */
  flat?: boolean;
  /** Goes with the values, where a form is closed and opened again. */
  place?: PlaceFilled;
  onLocation?: (fix: LocationFix | null) => void;
}

/** A form as the server describes it. */
export function SchemaForm<Result>(props: Props<Result>) {
  const { t } = useTranslation();
  const { schema, error, loading, reload } = useFormSchema(props.form);
  if (schema) return <OpenForm key={props.form} {...props} schema={schema} />;
  if (loading) return <LoadingState />;
  return <ErrorCard error={error} fallback={t('formLoadFailed')} onRetry={reload} />;
}

const NOTHING_HIDDEN: readonly string[] = [];
const WRITTEN: readonly FieldKind[] = ['text', 'number'];

function OpenForm<Result>({
  form,
  schema,
  initialValues,
  onEdited,
  onSubmit,
  after,
  submitLabel,
  submitIcon,
  disabled = false,
  together,
  endpointFilter,
  hide = NOTHING_HIDDEN,
  resetOnSuccess = false,
  header,
  footer,
  flat = false,
  place,
  onLocation,
}: Props<Result> & { schema: FormSchema }) {
  const { t, language } = useTranslation();
  const [editing, setEditing] = useState<FormEditing>(() => fresh(initialFormValues(schema, initialValues)));
  const { running, error: failure, run } = useAction();

  const { values } = editing;
  const fields = allFields(schema);
  const steps = schema.steps.map((step) => ({
    ...step,
    fields: step.fields.filter(({ key }) => !hide.includes(key)),
  }));
  const { errors, isValid } = useFieldErrors(() =>
    Object.assign({}, ...steps.map((step) => validateStep(step, values, language))),
  );

  const given = useSame(initialValues);
  useEffect(() => {
    setEditing((held) => withLateValues(held, allFields(schema), initialFormValues(schema, given)));
  }, [schema, given]);

  const tell = useEffectEvent(({ values: held, touched }: FormEditing) => {
    const isWritten = ({ key, type, required }: ContractFieldSpec) =>
      (WRITTEN.includes(type) || (type === 'date' && !required)) &&
      touched.has(key) &&
      Boolean(held[key]?.trim());
    onEdited?.(held, fields.some(isWritten));
  });
  useEffect(() => tell(editing), [editing]);

  const submit = () => {
    // Both, so that all that is wrong is marked at once.
    const checks = [together?.isValid() ?? true, isValid()];
    if (checks.includes(false)) return;
    const send = async () => {
      const names = await composedNames(fields, values, language);
      const result = await onSubmit(buildFormPayload(schema, values, names), { values, schema });
      if (resetOnSuccess) setEditing(fresh(initialFormValues(schema)));
      return result;
    };
    void run(send, { after, stepUp: together?.stepUp });
  };

  return (
    <View style={{ gap: space.x5 }}>
      {header}
      {steps.map((step) => (
        <SchemaStepFields
          key={step.key}
          form={form}
          title={!flat && steps.length > 1 ? (language === 'fr' && step.titleFr) || step.title : undefined}
          flat={flat}
          fields={step.fields.filter((field) => isFieldVisible(field, values))}
          values={values}
          errors={errors}
          endpointFilter={endpointFilter}
          onAnswer={(key, value) => setEditing((held) => withAnswer(held, fields, key, value))}
          setAny={(key, value) => setEditing((held) => withAnswer(held, [], key, value))}
          setValues={(update) => setEditing((held) => ({ ...held, values: update(held.values) }))}
          place={place}
          onLocation={onLocation}
        />
      ))}
      {Boolean(failure) && <ErrorCard error={failure} fallback={t('actionFailed')} onRetry={submit} />}
      {Object.keys(errors).length > 0 && <Notice tone="error" text={t('formFixErrors')} />}
      {footer}
      <SubmitButton
        label={submitLabel}
        icon={submitIcon}
        loading={running}
        disabled={disabled}
        onPress={submit}
      />
    </View>
  );
}

const fresh = (values: FormValues): FormEditing => ({ values, touched: new Set() });
