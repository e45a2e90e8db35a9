import type { StatusTone } from '@/core/domain/tones';
import { agentColors, colors } from '@/ui/theme';

/** The words in which the agents' portal shows a state. */
const TONES: Readonly<Record<string, StatusTone>> = {
  Active: 'success',
  Verified: 'success',
  Paid: 'success',
  Available: 'success',
  Recognized: 'success',
  Current: 'info',
  Accrued: 'info',
  Requested: 'info',
  Processing: 'info',
  Pending: 'warning',
  'Pending Verification': 'warning',
  'Action Required': 'warning',
  'Under Review': 'warning',
  'New Device': 'warning',
  Disputed: 'warning',
  Suspended: 'danger',
  Rejected: 'danger',
  Failed: 'danger',
  Reversed: 'danger',
  Suspicious: 'danger',
};

export const agentStatusTone = (word: string): StatusTone =>
  (Object.hasOwn(TONES, word) && TONES[word]) || 'neutral';

/** The text of a word: "Signed Out" has `agentSt_SignedOut`. */
export const agentStatusKey = (word: string): string => `agentSt_${word.replace(/\s+/g, '')}`;

/** The portal's own colours are too faint for small letters. */
export const agentTones = {
  success: { text: colors.successText, mark: agentColors.success, ground: agentColors.successBg },
  warning: { text: colors.warningText, mark: agentColors.warning, ground: agentColors.warningBg },
  danger: { text: colors.dangerText, mark: agentColors.danger, ground: agentColors.dangerBg },
  info: { text: colors.blue700, mark: agentColors.info, ground: agentColors.infoBg },
  neutral: { text: colors.neutral600, mark: agentColors.secondary, ground: agentColors.surfaceSoft },
} as const satisfies Record<StatusTone, object>;
