/*
 * Offers the ways to get help: two screens of the app that are listed at all times, and the phone,
 * WhatsApp and e-mail contacts as far as they are known. The app's own screens open through the
 * router, the contacts through `openLink`, which hands them on as links.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { useSupportContacts } from '@/ui/support/useSupportContacts';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export function HomeHelpCard() {
  const { t } = useTranslation();
  // The contacts may be missing as a whole or one by one. The empty object lets the fields be read
  // in either case, and each row without a value is left out.
  const { phone, whatsapp_url, email } = useSupportContacts() ?? {};
  return (
    <Card>
      <View style={styles.head}>
        <Icon name="life-buoy" size={22} color={colors.blue600} />
        <Text type="cardTitle" role="heading" aria-level={3}>
          {t('homeHelp')}
        </Text>
      </View>
      <Text type="meta" color={colors.neutral600}>
        {t('homeHelpBody')}
      </Text>
      <View>
        <Row icon="circle-question-mark" label={t('faqTitle')} onPress={() => router.push('/support/faq')} />
        <Row
          icon="message-square-text"
          label={t('supportNewTicket')}
          onPress={() => router.push('/support/new')}
        />
        {phone && <Row icon="phone" label={phone} onPress={() => void openLink(`tel:${phone}`)} />}
        {whatsapp_url && (
          <Row icon="message-circle" label={t('whatsapp')} onPress={() => void openLink(whatsapp_url)} />
        )}
        {email && <Row icon="mail" label={email} onPress={() => void openLink(`mailto:${email}`)} />}
      </View>
    </Card>
  );
}

/**
 * Serves both kinds of entry, so the caller supplies the action. The label is passed twice: to
 * `Press` as the name of the button, and to `Text` to be drawn. For phone and e-mail it is the
 * contact itself.
 */
function Row({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Press label={label} onPress={onPress} style={styles.row}>
      <Icon name={icon} size={20} color={colors.navy900} />
      <Text type="label" style={styles.label}>
        {label}
      </Text>
      <Icon name="chevron-right" size={18} color={colors.neutral500} />
    </Press>
  );
}

/**
 * Each row brings its own line at the top, which also parts the first one from the text above.
 * Contacts that drop out therefore leave no stray line behind.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: colors.neutral100,
  },
  label: { flex: 1 },
});
