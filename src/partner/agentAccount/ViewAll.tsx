import type { Href } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentType } from '@/ui/theme';

/** Leads from the first few of something to all of them; `of` says which. */
export function ViewAll({ of, to }: { of: string; to: Href }) {
  const { t } = useTranslation();
  return (
    <Press hitSlop={12} label={`${t('secViewAll')}, ${of}`} to={to}>
      <Text color={agentColors.actionBlue} style={agentType.button}>
        {t('secViewAll')}
      </Text>
    </Press>
  );
}
