/*
 * Chooses the labels of a policy's header: for French the published term where there is one,
 * otherwise the app's own copy.
 */
import type { RegulatoryTerm } from '@/core/api/regulatory';
import { copyText } from '@/i18n/copyText';
import type { CopyKey } from '@/i18n/en';

/**
 * policyHeaderLabels takes the terms apart by position, so this order must match its
 * destructuring.
 */
export const POLICY_HEADER_TERM_CODES = ['POLICY', 'POLICYHOLDER', 'INSURED', 'PREMIUM'] as const;

export interface HeaderLabels {
  policy: string;
  policyholder: string;
  insured: string;
  totalPremium: string;
}

/** French law prescribes the words of a policy's header; the server publishes them. */
export function policyHeaderLabels(language: string, terms?: readonly RegulatoryTerm[] | null): HeaderLabels {
  const official = language === 'fr' ? terms : null;
  const own = (key: CopyKey) => copyText(language, key);
  // A blank label trims to nothing and falls through to the app's copy below.
  const [policy, policyholder, insured, premium] = POLICY_HEADER_TERM_CODES.map((code) =>
    official?.find((term) => term.code === code)?.label?.trim(),
  );
  return {
    policy: policy || own('insurancePolicy'),
    policyholder: policyholder || own('policyholder'),
    insured: insured || own('qtInsured'),
    totalPremium: premium ? `${premium} totale` : own('cdTotalPremium'),
  };
}
