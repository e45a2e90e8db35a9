/*
 * Closes a screen with a centred line of words, a short gold rule and a Kente band.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { KenteBand } from '@/ui/art/KenteBand';
import { Text } from '@/ui/Text';
import { authColors, space } from '@/ui/theme';

/**
 * The tone changes the words alone: gold by default, slate for 'light'.
 */
export function AuthFooterBranding({ tone = 'dark' }: { tone?: 'dark' | 'light' }) {
  const { t } = useTranslation();
  return (
    <View style={styles.footer}>
      <Text
        type="eyebrow"
        color={tone === 'dark' ? authColors.gold500 : authColors.slate500}
        style={styles.words}
      >
        {t('welcomeFooter')}
      </Text>
      <View style={styles.rule} />
      <KenteBand height={4} style={styles.band} />
    </View>
  );
}

/**
 * The footer centres its children, so the band has to stretch itself to reach both edges.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: space.x3, paddingTop: space.x4 },
  words: { textAlign: 'center', paddingHorizontal: space.x5 },
  rule: { width: 40, height: 2, backgroundColor: authColors.gold500 },
  band: { alignSelf: 'stretch' },
});
