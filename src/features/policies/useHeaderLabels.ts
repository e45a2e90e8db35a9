/*
 * Gives the labels of a policy's header in the current language, with regulatory terms loaded for
 * French only.
 */
import { RegulatoryApi } from '@/core/api/regulatory';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { policyHeaderLabels } from './headerLabels';

export function useHeaderLabels() {
  const { language } = useTranslation();
  // Other languages resolve to null without a request; a change of language loads anew.
  const terms = useLoad(
    () => (language === 'fr' ? RegulatoryApi.terms('fr') : Promise.resolve(null)),
    [language],
  );
  return policyHeaderLabels(language, terms.data);
}
