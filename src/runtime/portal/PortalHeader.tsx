/*
 * Gives the home of a portal the app's common header, with one button for the notifications and
 * one for the account.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { space } from '@/ui/theme';

/**
 * The portal is also the first part of both paths: "broker" leads to /broker/notifications and
 * /broker/account. A further portal therefore needs those two routes under its own name.
 */
interface Props {
  portal: 'agent' | 'broker' | 'carrier';
  title: string;
  subtitle?: string;
}

/** The header of a portal's home: from here to the notifications and to the person's account. */
export function PortalHeader({ portal, title, subtitle }: Props) {
  // The translations serve the spoken labels of the two buttons; title and subtitle come from the
  // caller as finished text.
  const { t } = useTranslation();
  return (
    <AppHeader
      title={title}
      subtitle={subtitle}
      action={
        <View style={styles.buttons}>
          <HeaderIconButton
            icon="bell"
            label={t('portalNotifTitle')}
            onPress={() => router.push(`/${portal}/notifications`)}
          />
          <HeaderIconButton
            icon="circle-user-round"
            label={t('portalAccountSubtitle')}
            onPress={() => router.push(`/${portal}/account`)}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: space.x2 } });
