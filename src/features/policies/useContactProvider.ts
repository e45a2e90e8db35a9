import { router } from 'expo-router';
import { useState } from 'react';
import { InstitutionsApi } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { SupportContactsApi } from '@/core/api/support';
import { openableUrl } from '@/core/domain/openableUrl';
import { openLink } from '@/platform/links';

/** The insurer's phone or website, else whatever our own support has. */
async function contactLink(carrierId?: string | null): Promise<string | null> {
  const insurer = carrierId ? await InstitutionsApi.show(carrierId).catch(() => null) : null;
  if (insurer?.phone) return `tel:${insurer.phone}`;
  const website = openableUrl(insurer?.website);
  if (website) return website;
  const support = await SupportContactsApi.get();
  if (support?.whatsapp_url) return support.whatsapp_url;
  if (support?.phone) return `tel:${support.phone}`;
  return support?.email ? `mailto:${support.email}` : null;
}

/** Reaches a person; when no other way works, by a question to support. */
export function useContactProvider({ carrier_id }: PolicyRecord) {
  const [busy, setBusy] = useState(false);

  const contact = async () => {
    setBusy(true);
    const link = await contactLink(carrier_id);
    if (!link || !(await openLink(link))) router.push('/support/new');
    setBusy(false);
  };

  return { busy, contact };
}
