/*
 * Picks the texts that describe a policy: title, line, insurer and insured object. Each function
 * tries its sources in a fixed order and copes with a missing policy or nested part. Except for
 * the title, which has a fallback from the caller, the result is null when nothing is found.
 */
import { type LocalizedValue, localized } from './text';

type Text = string | null | undefined;

interface InsuredObject {
  label?: unknown;
  make?: unknown;
  model?: unknown;
  registration_number?: unknown;
}

/** What these functions read of a policy, from the wallet or inside a claim. */
export interface PolicyFacts {
  product_name?: Text;
  product?: { name?: LocalizedValue; line_code?: Text } | null;
  line_code?: Text;
  carrier_name?: Text;
  carrier?: { party?: { display_name?: Text } | null } | null;
  insured_object?: string | InsuredObject | null;
  risk_asset?: { label?: unknown; registration_number?: unknown } | null;
}

type Policy = PolicyFacts | null | undefined;

export function policyTitle(policy: Policy, fallback: string, language?: string): string {
  // Only null or undefined moves on, so an empty product_name gives an empty title.
  const name = policy?.product_name ?? policy?.product?.name;
  return name == null ? fallback : localized(name, language);
}

export function policyLine(policy: Policy): string | null {
  return policy?.product?.line_code ?? policy?.line_code ?? null;
}

export function insurerName(policy: Policy): string | null {
  return policy?.carrier_name ?? policy?.carrier?.party?.display_name ?? null;
}

/**
 * Skips whatever is no text or is empty, and gives null when nothing is left, which lets
 * insuredLabel go on to the asset.
 */
function joined(...parts: unknown[]): string | null {
  return parts.filter((part) => typeof part === 'string' && part !== '').join(' · ') || null;
}

/** What the policy insures, in one line. */
export function insuredLabel(policy: Policy): string | null {
  const insured = policy?.insured_object;
  if (typeof insured === 'string') return insured;
  const asset = policy?.risk_asset;
  return (
    joined(insured?.label, insured?.make, insured?.model, insured?.registration_number) ??
    joined(asset?.label, asset?.registration_number)
  );
}
