import { isRecord, recordOf, textOf, unwrapped } from '@/core/domain/json';
import { copyText } from '@/i18n/copyText';
import { type ContractFieldSpec, parseFields } from './contractField';

export interface SchemaStep {
  readonly key: string;
  readonly title: string;
  readonly titleFr?: string;
  readonly fields: readonly ContractFieldSpec[];
}

/** What an insurer wants to know before it names a price. */
export interface RiskSchema {
  readonly line_code: string;
  readonly steps: readonly SchemaStep[];
  /** "local": the app's own questions, because the insurer's could not be had. */
  readonly source: 'server' | 'local';
}

/** Reads a schema in either of the server's layouts. Without a usable question it gives nothing. */
export function normalizeRiskSchema(answer: unknown, lineCode: string): RiskSchema | null {
  const document = unwrapped(answer);
  const steps = readSteps(document);
  if (steps.length === 0) return null;
  return { line_code: String(document.line_code ?? lineCode).toUpperCase(), steps, source: 'server' };
}

export const allFields = (schema: { readonly steps: readonly SchemaStep[] }): ContractFieldSpec[] =>
  schema.steps.flatMap((step) => step.fields);

function readSteps({ steps, fields }: { readonly steps?: unknown; readonly fields?: unknown }): SchemaStep[] {
  if (!Array.isArray(steps)) return [];
  const raw = steps.map(recordOf);
  // The questions stand in their steps, or all together, each naming its step.
  const together = Array.isArray(fields) && !raw.some((step) => Array.isArray(step.fields)) ? fields : null;

  return raw
    .map((step, index) => {
      const own = together
        ? together.filter((field) => isRecord(field) && field.step === step.key)
        : Array.isArray(step.fields)
          ? step.fields
          : [];
      const title = textOf(together ? (step.title ?? step.label) : step.title);
      return {
        key: textOf(step.key) ?? `step_${index}`,
        title: title ?? copyText('en', 'stepNumber', { n: index + 1 }),
        titleFr:
          textOf(step.label_fr) ?? (title ? undefined : copyText('fr', 'stepNumber', { n: index + 1 })),
        fields: parseFields(own),
      };
    })
    .filter((step) => step.fields.length > 0);
}
