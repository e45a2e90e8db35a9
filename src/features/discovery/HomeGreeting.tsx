/*
 * Greets the customer by the time of day and by first name. The clock hook supplies the time anew
 * each minute, the hour picks the words, and the name comes from the session, with a general
 * greeting in its place while there is none.
 */
import { StyleSheet, View } from 'react-native';
import { useSession } from '@/core/session';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useClock } from '@/ui/useClock';

const MINUTE = 60_000;
const WAVING_HAND = '\u{1F44B}';

/**
 * Hours run from 0 to 23 in the phone's own time zone: 11 is still morning, 12 and 17 are
 * afternoon, 18 is evening. Midnight counts as morning.
 */
function greetingKey(hour: number): CopyKey {
  if (hour < 12) return 'greetingMorning';
  return hour < 18 ? 'greetingAfternoon' : 'greetingEvening';
}

export function HomeGreeting() {
  const { t } = useTranslation();
  const name = useSession((state) => state.bootstrap?.user.full_name);
  // The part before the first space. An empty name gives an empty text, which falls back to the
  // general greeting like a missing one.
  const firstName = name?.split(' ')[0];
  // The home stays open all day.
  const hour = new Date(useClock(MINUTE)).getHours();
  return (
    <View style={styles.greeting}>
      <BrandArt name="map_gold_network" width={132} opacity={0.5} style={styles.art} />
      <Text type="bodyLarge" color={colors.neutral700}>
        {t('homeGreetingTime', { part: t(greetingKey(hour)) })}
      </Text>
      <Text type="pageTitle" role="heading" aria-level={1}>
        {firstName ? `${firstName} ${WAVING_HAND}` : t('homeGreeting')}
      </Text>
      <Text color={colors.neutral600}>{t('homeTagline')}</Text>
    </View>
  );
}

/**
 * The art is taken out of the layout, so it moves none of the texts.
 */
const styles = StyleSheet.create({
  greeting: { gap: space.x1, paddingVertical: space.x2 },
  art: { position: 'absolute', right: 0, top: -space.x4, alignSelf: 'auto' },
});
