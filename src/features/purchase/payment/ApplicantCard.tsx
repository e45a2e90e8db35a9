/*
 * Shows the signed-in person's name, email and phone on the payment screen. Nothing is edited in
 * place: the link in the heading and the row with the facts both lead to the profile page, and the
 * card draws whatever user it is given next.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { SessionUser } from '@/core/sessionTypes';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Pushed, not replaced, so that going back returns to the payment.
 */
const edit = () => router.push('/account/profile');

/**
 * Name, email and phone may each be missing: a missing one leaves no empty line, and the spoken
 * label then ends after the colon.
 */
export function ApplicantCard({ user }: { user: SessionUser }) {
  const { t } = useTranslation();
  return (
    <Card>
      <SectionHeading
        title={t('coApplicant')}
        right={
          <Press role="link" label={t('coApplicantEdit')} onPress={edit} hitSlop={8} style={styles.link}>
            <Icon name="pencil" size={16} color={colors.blue600} />
            <Text type="label" color={colors.blue600}>
              {t('coEdit')}
            </Text>
          </Press>
        }
      />
      <Press label={`${t('coApplicantEdit')}: ${user.full_name ?? ''}`} onPress={edit} style={styles.person}>
        <TintedIcon round icon="user-round" />
        <View style={styles.facts}>
          {Boolean(user.full_name) && <Text type="label">{user.full_name}</Text>}
          {[user.email, user.phone_e164].filter(Boolean).map((fact) => (
            <Text key={fact} type="meta" color={colors.neutral600}>
              {fact}
            </Text>
          ))}
        </View>
        <Icon name="chevron-right" size={20} color={colors.navy900} />
      </Press>
    </Card>
  );
}

/**
 * The link is 32 high and its hitSlop adds 8 above and below, which makes 48 to touch, the same as
 * the least height of the person row.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: space.x1, minHeight: 32 },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 48 },
  facts: { flex: 1, gap: space.x1 },
});
