/*
 * Fills a `HalfCard` with the insured object and a blue line that invites a change; the press
 * itself is handled by the parent.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { HalfCard } from './HalfCard';

interface Props {
  icon: IconName;
  label: string;
  insured: string;
  onPress: () => void;
}

/** What the policy insures; leads to a change of it. */
export function InsuredCard({ icon, label, insured, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <HalfCard icon={icon} title={label} spoken={`${label}. ${insured}. ${t('pdChange')}`} onPress={onPress}>
      <Text type="label" style={styles.insured}>
        {insured}
      </Text>
      <Text type="meta" color={colors.blue600}>
        {t('pdChange')}
      </Text>
    </HalfCard>
  );
}

/**
 * The insured text takes up spare height, so the blue line stays at the bottom when a taller
 * neighbour stretches the card.
 */
const styles = StyleSheet.create({ insured: { flexGrow: 1 } });
