import { type SupportContacts, SupportContactsApi } from '@/core/api/support';
import { useLoad } from '../data/useLoad';

/** Null until they are there, and when they cannot be had. */
export function useSupportContacts(): SupportContacts | null {
  return useLoad(() => SupportContactsApi.get()).data ?? null;
}
