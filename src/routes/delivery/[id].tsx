/*
 * Shows where a delivery stands, to whom it goes and which steps are complete, and leads on to
 * changing the address or confirming receipt. The load state goes whole to the DetailScreen, which
 * calls the function inside it with the record. Nothing is changed here: the two buttons only pass
 * the same id to their own routes.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { WalletApi } from '@/core/api/wallet';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Step } from '@/ui/kit/Step';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Empty parts of the address are dropped before joining, so a delivery with only a city shows the
 * city without a leading comma. A timeline entry without a label or a complete flag becomes a
 * blank, unfinished step. Steps are keyed by their position, since the fields read here include no
 * id.
 */
export default function Delivery() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  return (
    <DetailScreen
      title={t('deliveryTitle')}
      subtitle={({ tracking_code }) => tracking_code ?? undefined}
      loadingLabel={t('deliveryLoading')}
      record={useLoad(() => WalletApi.delivery(id), [id], 'deliveries')}
    >
      {({ status, recipient_name, address_line, city, timeline }) => (
        <>
          <Card>
            <StatusChip label={td(`status_${status}`, status)} tone="info" />
            <Text type="cardTitle">{recipient_name}</Text>
            <Text color={colors.neutral700}>{[address_line, city].filter(Boolean).join(', ')}</Text>
            <View>
              {listOf(timeline).map(({ label, complete }, index) => (
                <Step key={index} label={label ?? ''} complete={complete ?? false} />
              ))}
            </View>
          </Card>
          <View style={{ gap: space.x3 }}>
            <Button
              variant="secondary"
              icon="map-pin"
              label={t('deliveryChangeAddress')}
              onPress={() => router.push({ pathname: '/delivery/[id]/address', params: { id } })}
            />
            <Button
              icon="package"
              label={t('deliveryConfirmOtp')}
              onPress={() => router.push({ pathname: '/delivery/[id]/confirm', params: { id } })}
            />
          </View>
        </>
      )}
    </DetailScreen>
  );
}
