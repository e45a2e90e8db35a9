/*
 * Turns contact records into a single tel:, mailto: or web link, and requests the support contacts
 * only once the insurer has yielded none.
 */
import { InstitutionsApi } from '@/core/api/institutions';
import { SupportContactsApi } from '@/core/api/support';
import { openableUrl } from '@/core/domain/openableUrl';

/** Where somebody answers: the insurer's phone or website, else whatever our own support has. */
export async function contactLink(carrierId?: string | null): Promise<string | null> {
  // A failed request counts as no insurer, so the caller still gets a support link.
  const insurer = carrierId ? await InstitutionsApi.show(carrierId).catch(() => null) : null;
  if (insurer?.phone) return `tel:${insurer.phone}`;
  const website = openableUrl(insurer?.website);
  if (website) return website;
  // Unlike the insurer's request, a failure here reaches the caller.
  const support = await SupportContactsApi.get();
  if (support?.whatsapp_url) return support.whatsapp_url;
  if (support?.phone) return `tel:${support.phone}`;
  return support?.email ? `mailto:${support.email}` : null;
}
