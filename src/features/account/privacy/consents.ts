/*
 * Lists the consents with their icons and tints, and derives the type of their purposes from the
 * same list.
 */
import type { BrandTint } from '@/core/domain/tones';
import type { IconName } from '@/ui/kit/iconPaths';

/** What a person may allow or not, in the order shown. */
export const CONSENTS = [
  { purpose: 'MARKETING', icon: 'megaphone', tint: 'gold' },
  { purpose: 'ANALYTICS', icon: 'chart-column', tint: 'green' },
  { purpose: 'PARTNER_SHARING', icon: 'handshake', tint: 'blue' },
  { purpose: 'WHATSAPP_UPDATES', icon: 'message-circle', tint: 'green' },
] as const satisfies readonly { purpose: string; icon: IconName; tint: BrandTint }[];

/**
 * A union of the literals above: "as const" keeps them from widening to string, so a new entry
 * extends this type too.
 */
export type ConsentPurpose = (typeof CONSENTS)[number]['purpose'];
