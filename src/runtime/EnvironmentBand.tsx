/*
 * Shows a thin band that names the environment, when the runtime's bootstrap data yields a banner
 * for it.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { environmentBanner } from './environmentBanner';
import { useRuntime } from './useRuntime';

/** Keeps testers from taking a test server for the real one. */
export function EnvironmentBand() {
  const { t } = useTranslation();
  // There may be no bootstrap yet, in which case the environment is passed on as undefined.
  const banner = useRuntime((state) => environmentBanner(state.bootstrap?.environment));
  // Drawing nothing matters for the layout: AppRuntime measures the height of its bands to decide
  // whether they or the screens leave room for the status bar.
  if (!banner) return null;
  return (
    <View style={styles.band}>
      <Text type="caption" color={colors.white}>
        {t('envBannerGeneric', { banner })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { alignItems: 'center', padding: space.x1, backgroundColor: colors.navy950 },
});
