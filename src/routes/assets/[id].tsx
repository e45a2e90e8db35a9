/*
 * Shows one insured asset with its status, its registration number and its facts, and leads to the
 * scan of its registration card. The page only reads: it loads the asset by the id in the route
 * and changes nothing itself.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { AssetsApi } from '@/core/api/assets';
import { assetFacts, isVerifiedAsset } from '@/core/domain/assets';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Asset() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const asset = useLoad(() => AssetsApi.show(id), [id], 'assets');
  // The header is drawn before the asset has arrived, so until then, and for an empty label, it
  // carries the general word for a vehicle.
  const title = asset.data?.label || t('assetVehicle');

  return (
    <DetailScreen
      title={title}
      header={<BrandHeader title={title} right={null} />}
      record={asset}
      loadingLabel={t('assetsLoading')}
    >
      {(record) => {
        // Decides the colour of both the icon and the status chip: green and 'success' for a
        // verified asset, gold and 'warning' for any other. The chip's words come from the status
        // itself.
        const isVerified = isVerifiedAsset(record);
        const { status } = record;
        return (
          <Card>
            <TintedIcon icon="car" tint={isVerified ? 'green' : 'gold'} size={56} />
            <StatusChip label={td(`status_${status}`, status)} tone={isVerified ? 'success' : 'warning'} />
            <Text type="cardTitle">{record.registration_number || record.label}</Text>
            <Text color={colors.neutral700}>{assetFacts(record)}</Text>
            <Button
              icon="scan"
              label={t('assetScanCard')}
              onPress={() => router.push({ pathname: '/assets/[id]/scan', params: { id } })}
            />
          </Card>
        );
      }}
    </DetailScreen>
  );
}
