import type { ContractFieldSpec } from '@/forms/contractField';

/** What a question of a form needs that is drawn as one control. */
export interface QuestionProps {
  field: ContractFieldSpec;
  label: string;
  value?: string;
  onChange: (value: string) => void;
  error?: string;
}
