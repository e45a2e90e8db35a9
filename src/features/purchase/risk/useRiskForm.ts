import { useEffect, useState } from 'react';
import { isInsuredNamed } from '@/core/domain/insuredPerson';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase';
import { useSession } from '@/core/session';
import { valuesFromFacts } from '@/forms/factValues';
import { buildFacts } from '@/forms/fieldFacts';
import { type FormEditing, withAnswer } from '@/forms/formEditing';
import type { FormValues } from '@/forms/formValues';
import { claimCoordinates } from '@/forms/location/coordinates';
import type { LocationFix } from '@/forms/location/deviceLocation';
import { allFields, type RiskSchema } from '@/forms/riskSchema';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { validateStep } from '@/forms/validateStep';
import { useTranslation } from '@/i18n/useTranslation';

/** The questions about a risk, step by step: who is insured first (step 0), then the schema's own steps. */
export function useRiskForm(schema: RiskSchema | null) {
  const { t, language } = useTranslation();
  const customerId = useSession((state) => state.activeWorkspace?.customer_id);
  const insured = useInsurance((state) => state.insured);
  const [step, setStep] = useState(0);
  const [{ values }, setEditing] = useState<FormEditing>({ values: {}, touched: new Set() });
  const [failure, setFailure] = useState<unknown>(null);
  const [place, setPlace] = useState<LocationFix | null>(null);

  const fields = schema ? allFields(schema) : [];
  const isLast = step === (schema?.steps.length ?? 0);
  const setValues = (update: (latest: FormValues) => FormValues) =>
    setEditing((held) => ({ ...held, values: update(held.values) }));

  // Whoever edits a quote goes on from its answers. A product newly chosen has none.
  useEffect(() => {
    if (!schema) return;
    const answered = valuesFromFacts(schema, useInsurance.getState().riskFacts);
    setEditing((held) => ({ ...held, values: { ...answered, ...held.values } }));
  }, [schema]);

  const { errors, isValid } = useFieldErrors((): Readonly<Record<string, string>> => {
    const questions = schema?.steps[step - 1];
    if (questions) return validateStep(questions, values, language);
    return isInsuredNamed(insured) ? {} : { insured: t('qtInsuredMissing') };
  });

  return {
    step,
    isLast,
    values,
    errors,
    failure,
    customerId,
    setPlace,
    setValues,
    setAny: (key: string, value: string) => setEditing((held) => withAnswer(held, [], key, value)),
    answer: (key: string, value: string) => setEditing((held) => withAnswer(held, fields, key, value)),
    back: () => setStep(Math.max(0, step - 1)),

    /** Goes on, or stays and says why not. After the last step it gives the priced quote. */
    async next(): Promise<QuoteResult | null> {
      if (!isValid()) return null;
      if (!isLast) {
        setStep(step + 1);
        return null;
      }
      const purchase = useInsurance.getState();
      if (!schema || !customerId || purchase.busy) return null;
      purchase.setRiskFacts(buildFacts(schema, values));
      setFailure(null);
      try {
        return await purchase.submitQuote(customerId, claimCoordinates(place));
      } catch (error) {
        setFailure(error);
        return null;
      }
    },
  };
}

export type RiskForm = ReturnType<typeof useRiskForm>;
