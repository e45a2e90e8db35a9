/*
 * Turns the server's support contacts into rows of icon, label and link, in the order mail, phone,
 * chat.
 */
import type { SupportContacts } from '@/core/api/support';
import type { IconName } from '../kit/iconPaths';

interface SupportLink {
  /**
   * `SupportContactList` uses this as the row's key, so no two links may share an icon.
   */
  icon: IconName;
  label: string;
  url: string;
}

/** The ways to reach a person, each only where the server names it. */
export function supportLinks(contacts: SupportContacts, partner = false): SupportLink[] {
  const email = (partner ? contacts.partner_email : undefined) ?? contacts.email;
  const { phone, whatsapp } = contacts;
  const digits = whatsapp?.replace(/\D/g, '');
  // The server's own link wins over one built from the number's digits.
  const chat = contacts.whatsapp_url ?? (digits ? `https://wa.me/${digits}` : '');

  const links: SupportLink[] = [];
  if (email) links.push({ icon: 'mail', label: email, url: `mailto:${email}` });
  if (phone) links.push({ icon: 'phone', label: phone, url: `tel:${phone.replace(/\s/g, '')}` });
  if (chat)
    links.push({
      icon: 'message-circle',
      label: ['WhatsApp', whatsapp].filter(Boolean).join(' '),
      url: chat,
    });
  return links;
}
