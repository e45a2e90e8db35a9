import type { PolicyRecord } from '@/core/api/policies';
import { CATEGORIES, type ProductCategory } from '@/core/domain/categories';

type Facts = Pick<PolicyRecord, 'terms_snapshot' | 'line_code' | 'product_name'>;

/** By the line code and the product's name together; the first category in the table's order counts. */
export function policyCategory(policy: Facts): ProductCategory | null {
  const line = policy.terms_snapshot?.line_code ?? policy.line_code ?? '';
  const text = `${line} ${policy.product_name ?? ''}`.toUpperCase();
  const found = CATEGORIES.find(
    ({ id, lines }) => id !== 'more' && [id.toUpperCase(), ...lines].some((code) => text.includes(code)),
  );
  return found ?? null;
}
