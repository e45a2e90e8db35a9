/*
 * Appends links to the terms and the privacy policy to a sentence, with the leading space and the
 * full stop included. The sentence before it should therefore end without either.
 */
import { legalLinks } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { useRuntime } from '@/runtime/useRuntime';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** Ends a sentence that asks to agree to the terms. */
export function TermsLinks() {
  const { t } = useTranslation();
  const { terms, privacy } = legalLinks(useRuntime((state) => state.bootstrap?.legal));
  // Nested Text keeps the links within the flow of the line; `void` marks the promise of openLink
  // as deliberately not awaited.
  const link = (label: string, url: string) => (
    <Text role="link" color={colors.blue600} onPress={() => void openLink(url)}>
      {label}
    </Text>
  );
  return (
    <Text>
      {' '}
      {link(t('termsOfUse'), terms)} {t('rrAnd')} {link(t('privacyPolicy'), privacy)}.
    </Text>
  );
}
