import { type Href, router } from 'expo-router';
import type { InstitutionProduct } from '@/core/api/institutions';
import { productCategory } from '@/core/domain/categories';
import { roleToPortal } from '@/core/portals';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useSession } from '@/core/session';

/**
 * The ways from an insurer's products into a quote. Whoever is signed out signs in first; partners sell from
 * portals of their own, and get null.
 */
export function useQuoting() {
  const signedIn = useSession(({ status }) => status === 'authenticated');
  const portal = useSession(({ activeWorkspace }) => roleToPortal(activeWorkspace?.role_code));
  if (signedIn && portal !== 'customer') return null;

  const open = (route: Href) => router.push(signedIn ? route : '/(auth)/sign-in');
  const compare = (product?: string) =>
    open(product ? { pathname: '/quote/product', params: { product } } : '/quote/product');

  return {
    compare: () => compare(),
    view: ({ name, line_code }: InstitutionProduct) => compare(productCategory(name, line_code)?.id),
    quote({ name, line_code }: InstitutionProduct) {
      const line = line_code?.toLowerCase() || productCategory(name)?.id;
      if (!line) return compare();
      if (signedIn) useInsurance.getState().setProduct(line);
      open('/quote/risk');
    },
  };
}

export type Quoting = ReturnType<typeof useQuoting>;
