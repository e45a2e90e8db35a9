import { useEffect, useState } from 'react';
import type { AssetRecord } from '@/core/api/assets';
import { isInsuredNamed, isSamePerson } from '@/core/domain/insuredPerson';
import { filledText } from '@/core/domain/json';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useSession } from '@/core/session';
import { valuesFromFacts } from '@/forms/factValues';
import { buildFacts } from '@/forms/fieldFacts';
import { type FormEditing, withAnswer } from '@/forms/formEditing';
import type { FormValues } from '@/forms/formValues';
import { claimCoordinates } from '@/forms/location/coordinates';
import type { LocationFix } from '@/forms/location/deviceLocation';
import { allFields, type RiskSchema } from '@/forms/riskSchema';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { refusedFields } from '@/forms/useFields';
import { validateStep } from '@/forms/validateStep';
import { useTranslation } from '@/i18n/useTranslation';
import { isAboutAsset, withAsset, withoutPerson } from './riskAnswers';

/**
 * The questions about a risk, step by step: who is insured first (step 0), then the schema's own steps. The purchase
 * gets the answers all together, when they are sent: whoever turns back leaves its quote as it was.
 */
export function useRiskForm(schema: RiskSchema | null, assets: readonly AssetRecord[]) {
  const { t, language } = useTranslation();
  const customerId = useSession((state) => state.activeWorkspace?.customer_id);
  const [insured, setInsured] = useState(() => useInsurance.getState().insured);
  /** The person and the saved asset that the answers were given for. */
  const [answered, setAnswered] = useState(() => ({ insured, asset: assetInHand() }));
  /** The saved asset tapped on the first step, null to let it go. Nothing changes before the person goes on. */
  const [tapped, setTapped] = useState<AssetRecord | null>();
  const [step, setStep] = useState(0);
  const [{ values }, setEditing] = useState<FormEditing>({ values: {}, touched: new Set() });
  const [failure, setFailure] = useState<unknown>(null);
  /** The answers that the insurers did not take, and why. */
  const [refused, setRefused] = useState<{ values: FormValues; texts: FormValues }>({
    values: {},
    texts: {},
  });
  const [place, setPlace] = useState<LocationFix | null>(null);

  const fields = schema ? allFields(schema) : [];
  const { asset } = answered;
  // A quote may have gone out with the id of another car: where the list has loaded, its record tells as well.
  const isOwn = (own: AssetRecord) =>
    isAboutAsset(values, own) && isAboutAsset(values, assets.find(({ id }) => id === own.id) ?? own);
  const ownAssetId = asset && isOwn(asset) ? asset.id : null;
  const assetId = tapped === undefined ? ownAssetId : (tapped?.id ?? null);
  const isLast = step === (schema?.steps.length ?? 0);
  const setValues = (update: (latest: FormValues) => FormValues) =>
    setEditing((held) => ({ ...held, values: update(held.values) }));

  // Whoever edits a quote goes on from its answers. A product newly chosen has none.
  useEffect(() => {
    if (!schema) return;
    const earlier = valuesFromFacts(schema, useInsurance.getState().riskFacts);
    setEditing((held) => ({ ...held, values: { ...earlier, ...held.values } }));
  }, [schema]);

  const questions = schema?.steps[step - 1];
  const objections: Record<string, string> = {};
  for (const { key } of questions?.fields ?? []) {
    const text = refused.texts[key];
    if (text && refused.values[key] === values[key]) objections[key] = text;
  }
  const { errors, isValid } = useFieldErrors((): Readonly<Record<string, string>> => {
    if (questions) return validateStep(questions, values, language);
    return isInsuredNamed(insured) ? {} : { insured: t('qtInsuredMissing') };
  });

  /** Whoever insures another person or asset than before is asked anew about them. */
  const takeSubject = () => {
    if (!isSamePerson(insured, answered.insured)) setValues(withoutPerson);
    if (tapped) setValues((latest) => withAsset(latest, tapped));
    setAnswered({ insured, asset: tapped === undefined ? answered.asset : tapped });
    setTapped(undefined);
  };

  return {
    step,
    isLast,
    values,
    errors: { ...objections, ...errors },
    failure,
    customerId,
    insured,
    setInsured,
    /** The saved asset that the answers are about. */
    assetId,
    /** Chosen again, it is let go. */
    chooseAsset(chosen: AssetRecord) {
      if (chosen.id === assetId) setTapped(null);
      else setTapped(chosen.id === ownAssetId ? undefined : chosen);
    },
    setPlace,
    setValues,
    setAny: (key: string, value: string) => setEditing((held) => withAnswer(held, [], key, value)),
    answer: (key: string, value: string) => setEditing((held) => withAnswer(held, fields, key, value)),
    back: () => setStep(Math.max(0, step - 1)),

    /** Goes on, or stays and says why not. After the last step it gives the priced quote. */
    async next(): Promise<QuoteResult | null> {
      if (!isValid()) return null;
      if (step === 0) takeSubject();
      if (!isLast) {
        setStep(step + 1);
        return null;
      }
      const purchase = useInsurance.getState();
      if (!schema || !customerId || purchase.busy) return null;
      purchase.setInsured(insured);
      purchase.setRiskAsset(assetId);
      purchase.setRiskFacts(buildFacts(schema, values));
      setFailure(null);
      try {
        return await purchase.submitQuote(customerId, claimCoordinates(place));
      } catch (error) {
        setFailure(error);
        const texts = refusedFacts(error);
        const at = schema.steps.findIndex(({ fields }) => fields.some(({ key }) => texts[key]));
        if (at >= 0) setStep(at + 1);
        setRefused({ values, texts });
        return null;
      }
    },
  };
}

/** The saved asset of the quote in hand, as far as the quote tells: the list of assets may not load. */
function assetInHand(): AssetRecord | null {
  const { riskAssetId, riskFacts } = useInsurance.getState();
  if (!riskAssetId) return null;
  const told = (['registration_number', 'make', 'model'] as const).filter((key) =>
    filledText(riskFacts[key]),
  );
  return { id: riskAssetId, ...Object.fromEntries(told.map((key) => [key, riskFacts[key]])) };
}

const refusedFacts = (error: unknown): FormValues =>
  Object.fromEntries(
    Object.entries(refusedFields<FormValues>(error)).map(([name, text]) => [
      name.replace(/^risk_facts\./, ''),
      text ?? '',
    ]),
  );

export type RiskForm = ReturnType<typeof useRiskForm>;
