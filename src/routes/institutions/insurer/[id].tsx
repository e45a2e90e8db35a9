/*
 * Shows one insurer, chosen by the id in the route. A single load feeds DetailScreen, which hands
 * the record back to two functions: one draws the profile, the other the bar of actions at the
 * foot. The quoting object is made once at the top and passed to both, so the product cards and
 * the bar act through the same handlers. The header gets its share button as soon as the record is
 * there.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import { InsurerContacts } from '@/features/discovery/insurer/InsurerContacts';
import { InsurerFigures } from '@/features/discovery/insurer/InsurerFigures';
import { InsurerHero } from '@/features/discovery/insurer/InsurerHero';
import { InsurerProducts } from '@/features/discovery/insurer/InsurerProducts';
import { InsurerFamilies, InsurerLegal } from '@/features/discovery/insurer/InsurerRegister';
import { branchCount } from '@/features/discovery/insurer/insurerFacts';
import { readDirectory } from '@/features/discovery/registerEntry';
import { type Quoting, useQuoting } from '@/features/discovery/useQuoting';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { space } from '@/ui/theme';

export default function InsurerDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Can be null. The footer is then left out altogether, while the profile is still drawn and
  // passes the null on to InsurerProducts.
  const quoting = useQuoting();
  // The loader closes over id, so id is also named as a dependency; without it a change of route
  // parameter would not be announced to useLoad.
  const insurer = useLoad(() => InstitutionsApi.show(id), [id]);
  // Then its own name is the heading.
  const title = insurer.data ? '' : t('insurerProfile');

  return (
    <DetailScreen
      title={title}
      header={
        <BrandHeader title={title} right={insurer.data ? <ShareButton insurer={insurer.data} /> : null} />
      }
      record={insurer}
      loadingLabel={t('loadingInsurers')}
      footer={(record) => quoting && <QuoteBar insurer={record} quoting={quoting} />}
    >
      {(record) => <InsurerProfile insurer={record} quoting={quoting} />}
    </DetailScreen>
  );
}

/**
 * Reads the directory entry once and shares it among the sections, so that they agree with one
 * another. The order of the elements is the order on the page.
 */
function InsurerProfile({ insurer, quoting }: { insurer: InstitutionRecord; quoting: Quoting }) {
  const directory = readDirectory(insurer);
  // A record without products counts as an empty list, so the figures show 0 rather than failing
  // on length.
  const products = insurer.products ?? [];
  // Worked out here and not in the sections, because the figures and the contacts both show it and
  // must give the same number.
  const branches = branchCount(insurer, directory);
  return (
    <>
      <InsurerHero insurer={insurer} directory={directory} />
      <InsurerFigures products={products.length} branches={branches} city={directory.hq?.city} />
      <InsurerProducts products={products} quoting={quoting} />
      <InsurerFamilies insurer={insurer} />
      <InsurerContacts directory={directory} branchCount={branches} />
      <InsurerLegal insurer={insurer} sources={directory.sources} />
    </>
  );
}

function ShareButton({ insurer }: { insurer: InstitutionRecord }) {
  const { t } = useTranslation();
  // May be null, and shareText is given undefined in that case. The shared words are the short
  // name, or the full name where the short one is missing or empty.
  const { website } = readDirectory(insurer);
  return (
    <HeaderIconButton
      icon="share-2"
      label={t('insurerShare')}
      onPress={() => void shareText(insurer.short_name || insurer.name, website ?? undefined)}
    />
  );
}

/**
 * Takes quoting as non-null, so the caller has to test it before drawing the bar. Comparing needs
 * no product and stays available; the other two buttons appear when there is a product to hand to
 * view and quote.
 */
function QuoteBar({ insurer, quoting }: { insurer: InstitutionRecord; quoting: NonNullable<Quoting> }) {
  const { t } = useTranslation();
  // Both product buttons act on the first product in the list, whatever else the insurer sells:
  // with products A, B and C, they open and quote A. An empty or missing list gives undefined,
  // which hides them.
  const product = insurer.products?.[0];
  return (
    <CtaBar>
      <View style={styles.bar}>
        <Button
          size="small"
          variant="secondary"
          icon="scale"
          label={t('insurerCompareShort')}
          onPress={quoting.compare}
          style={styles.button}
        />
        {product && (
          <>
            <Button
              size="small"
              icon="package"
              label={t('insurerViewProducts')}
              onPress={() => quoting.view(product)}
              style={styles.button}
            />
            <Button
              size="small"
              variant="gold"
              icon="file-text"
              label={t('propGetQuote')}
              onPress={() => quoting.quote(product)}
              style={styles.button}
            />
          </>
        )}
      </View>
    </CtaBar>
  );
}

/**
 * Growing buttons share the width of a row, and wrapping lets long labels move to a second row on
 * a narrow screen.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  button: { flexGrow: 1 },
});
