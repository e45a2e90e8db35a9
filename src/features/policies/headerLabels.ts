import type { RegulatoryTerm } from '@/core/api/regulatory';

export const POLICY_HEADER_TERM_CODES = ['POLICY', 'POLICYHOLDER', 'INSURED', 'PREMIUM'] as const;

export interface HeaderLabels {
  policy: string;
  policyholder: string;
  insured: string;
  totalPremium: string;
}

const ENGLISH: HeaderLabels = {
  policy: 'Insurance policy',
  policyholder: 'Policyholder',
  insured: 'Insured',
  totalPremium: 'Total premium',
};
const FRENCH: HeaderLabels = {
  policy: "Police d'assurance",
  policyholder: 'Souscripteur',
  insured: 'Assuré',
  totalPremium: 'Prime totale',
};

/** French law prescribes the words of a policy's header; the server publishes them. */
export function policyHeaderLabels(language: string, terms?: readonly RegulatoryTerm[] | null): HeaderLabels {
  if (language !== 'fr') return ENGLISH;
  const [policy, policyholder, insured, premium] = POLICY_HEADER_TERM_CODES.map((code) =>
    terms?.find((term) => term.code === code)?.label?.trim(),
  );
  return {
    policy: policy || FRENCH.policy,
    policyholder: policyholder || FRENCH.policyholder,
    insured: insured || FRENCH.insured,
    totalPremium: premium ? `${premium} totale` : FRENCH.totalPremium,
  };
}
