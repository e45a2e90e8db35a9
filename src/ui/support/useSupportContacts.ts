import { useEffect, useState } from 'react';
import { type SupportContacts, SupportContactsApi } from '@/core/api/support';

/** Null until they are there, and when they cannot be had. */
export function useSupportContacts(): SupportContacts | null {
  const [contacts, setContacts] = useState<SupportContacts | null>(null);
  useEffect(() => {
    SupportContactsApi.get().then(setContacts, () => {});
  }, []);
  return contacts;
}
