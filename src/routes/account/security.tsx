/*
 * Brings together the app lock, a short view of the account's devices, the link to login activity
 * and signing out everywhere. The lock and the sign-out come from useSecurity, and the devices
 * from a load of their own, so the security controls do not wait for the list. Users of the agent
 * portal get a different screen.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppLockCard } from '@/auth/AppLockCard';
import { DeviceSummary } from '@/auth/DeviceSummary';
import { useSecurity } from '@/auth/useSecurity';
import { AccountApi } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentSecurity } from '@/partner/agentAccount/AgentSecurity';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Limits the cards and not the count: with 5 devices the row above says 5 and three cards follow,
 * and the rest are reached through that row. With 2 devices both are shown, since slice stops at
 * the end of the list.
 */
const SHOWN_DEVICES = 3;

export default function Security() {
  return useIsAgentPortal() ? <AgentSecurity /> : <StandardSecurity />;
}

function StandardSecurity() {
  const { t } = useTranslation();
  // The value of busy names the running action, "lock" or "everywhere", and errors has an entry
  // for each. A failed sign-out therefore shows under its own button and not beside the lock.
  const { lockOn, busy, errors, switchLock, signOutEverywhere } = useSecurity();
  const record = useLoad(AccountApi.devices, [], 'devices');
  // Until there is data the row falls back to its plain title and no cards are drawn. An empty
  // list is still truthy, so it gives a count of 0 and not the fallback.
  const devices = record.data;

  // The devices row has a label of its own, so it goes on naming the action when its title turns
  // into a count. The device cards lead straight to the detail page, where a device can be
  // revoked.
  return (
    <Screen>
      <BrandHeader title={t('secPageTitle')} subtitle={t('secPageSubtitle')} />

      <HeadedSection title={t('secSignIn')}>
        <AppLockCard on={lockOn} busy={busy === 'lock'} onSwitch={switchLock} />
        <Notice tone="error" text={errors.lock} />
      </HeadedSection>

      <HeadedSection title={t('secTrusted')}>
        <StaleNote record={record} />
        <RecordRow
          card
          tint="blue"
          icon="laptop"
          title={devices ? t('secDevicesCount', { n: devices.length }) : t('reviewDevices')}
          subtitle={t('secDevicesBody')}
          label={t('reviewDevices')}
          onPress={() => router.push('/account/devices')}
        />
        <RecordRow
          card
          tint="blue"
          icon="history"
          title={t('secActivityTitle')}
          subtitle={t('secActivityLinkBody')}
          onPress={() => router.push('/account/login-activity')}
        />
        {devices?.slice(0, SHOWN_DEVICES).map((device) => (
          <Card
            key={device.id}
            accessibilityLabel={t('devOpenDetail', { name: device.name })}
            onPress={() => router.push({ pathname: '/account/device/[id]', params: { id: device.id } })}
          >
            <DeviceSummary device={device} />
          </Card>
        ))}
      </HeadedSection>

      <View style={styles.section}>
        <Text color={colors.neutral700}>{t('signOutAllBody')}</Text>
        <Button
          variant="danger"
          icon="log-out"
          label={t('signOutAll')}
          loading={busy === 'everywhere'}
          onPress={signOutEverywhere}
        />
        <Notice tone="error" text={errors.everywhere} />
      </View>

      <Banner icon="shield-check" title={t('secKeepSafeTitle')} body={t('secKeepSafeBody')} />
    </Screen>
  );
}

/**
 * Spaces the sign-out block, which has no HeadedSection around it.
 */
const styles = StyleSheet.create({ section: { gap: space.x3 } });
