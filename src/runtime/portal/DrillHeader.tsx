/*
 * Draws the header of a screen further in: an arrow back, a centred title and a place for
 * something at the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { goBack } from '@/ui/goBack';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentType } from '@/ui/theme';

interface Props {
  title: string;
  onBack?: () => void;
  right?: ReactNode;
}

/**
 * Unless the caller says otherwise, the arrow uses goBack with the portal's home as its argument.
 */
export function DrillHeader({ title, onBack = () => goBack('/agent'), right }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.header}>
      <Press label={t('back')} onPress={onBack} style={styles.side}>
        <Icon name="arrow-left" size={agentIcon.nav} color={agentIcon.color} />
      </Press>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={2}
        color={agentColors.heading}
        style={[agentType.sectionTitle, styles.title]}
      >
        {title}
      </Text>
      <View style={styles.side}>{right}</View>
    </View>
  );
}

/**
 * Both sides are at least 44 wide, even with nothing at the right, so the title stays in the
 * middle. Something wider than that on the right moves it to the left.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  side: { minWidth: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
});
