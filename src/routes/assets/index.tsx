import { router } from 'expo-router';
import { View } from 'react-native';
import { AssetsApi } from '@/core/api/assets';
import { AssetCard } from '@/features/account/assets/AssetCard';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';
import { space } from '@/ui/theme';

export default function Assets() {
  const { t, td } = useTranslation();
  const assets = useLoad(AssetsApi.list, [], 'assets');
  const add = () => router.push('/assets/new');

  return (
    <ListScreen
      list="customer.assets"
      title={t('assetsTitle')}
      header={<BrandHeader title={t('assetsTitle')} subtitle={t('assetsSubtitle')} right={null} />}
      records={assets}
      loadingLabel={t('assetsLoading')}
      noneTitle={t('assetsEmpty')}
      noneMessage={t('assetsEmptyBody')}
      noneAction={t('assetsAdd')}
      onNone={add}
      spec={{
        status: ({ status }) => status,
        statusLabel: (status) => td(`status_${status}`, status),
        dims: [
          {
            key: 'type',
            title: t('fltType'),
            get: ({ type }) => ({ value: type, label: td(`assetType_${type}`, type) }),
          },
        ],
      }}
      search={(asset) => [
        asset.label,
        asset.registration_number,
        asset.make,
        asset.model,
        asset.year?.toString(),
      ]}
      placeholder={t('fltSearchAssets')}
      render={(asset) => (
        <AssetCard
          asset={asset}
          onPress={() => router.push({ pathname: '/assets/[id]', params: { id: asset.id } })}
        />
      )}
      footer={
        <View style={{ gap: space.x4 }}>
          {Boolean(assets.data?.length) && (
            <Button variant="secondary" icon="plus" label={t('assetsAdd')} onPress={add} />
          )}
          <Banner icon="info" tint="neutral" title={t('assetsWhyTitle')} body={t('assetsWhyBody')} />
        </View>
      }
    />
  );
}
