/*
 * Lists the customer's assets with filters by type and status, a text search and a way to add
 * another. One load feeds both the list and the filter options, so the options come from the
 * loaded records and not from a fixed set. The empty state and the footer button share one
 * handler, and a tap on a card opens the route of that asset.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { AssetsApi } from '@/core/api/assets';
import { AssetCard } from '@/features/account/assets/AssetCard';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { optionsFrom } from '@/ui/filters/sections';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';
import { space } from '@/ui/theme';

export default function Assets() {
  const { t, td } = useTranslation();
  const assets = useLoad(AssetsApi.list, [], 'assets');
  // Before any data is there, this is an empty array: the sections are then built from no records
  // and the footer leaves its button out.
  const rows = assets.data ?? [];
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
      sections={[
        {
          key: 'type',
          title: t('fltType'),
          single: false,
          options: optionsFrom(rows, ({ type }) => ({ value: type, label: td(`assetType_${type}`, type) })),
        },
        {
          key: 'status',
          title: t('filterStatus'),
          single: false,
          options: optionsFrom(rows, ({ status }) => ({
            value: status,
            label: td(`status_${status}`, status),
          })),
        },
      ]}
      matchers={{
        // The keys must equal the section keys above. Both sides compare the raw code, not the
        // translated label, so an option with the value VEHICLE matches in whichever language its
        // label is shown.
        type: (asset, value) => asset.type === value,
        status: (asset, value) => asset.status === value,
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
          {rows.length > 0 && <Button variant="secondary" icon="plus" label={t('assetsAdd')} onPress={add} />}
          <Banner icon="info" tint="neutral" title={t('assetsWhyTitle')} body={t('assetsWhyBody')} />
        </View>
      }
    />
  );
}
