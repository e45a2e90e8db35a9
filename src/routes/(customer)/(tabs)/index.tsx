/*
 * Builds the customer's home screen from one useHome record, whose policies, claims, unpaid items
 * and KYC state are also condensed into the priority feed near the top. Sections read their data
 * from that record, so a pull to refresh calls its single reload. Cards further down sit inside
 * Later, after the greeting, search, feed and category strip. MyPolicies weighs the policy list
 * against a purchase still under way before it says anything about cover, and the tiles and cards
 * lead onwards through the router.
 */
import { router } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import type { ProductCategory } from '@/core/domain/categories';
import { Preferences } from '@/core/preferences';
import { useSession } from '@/core/session';
import { CategoryGrid } from '@/features/discovery/CategoryGrid';
import { CompareCard } from '@/features/discovery/CompareCard';
import { HomeGreeting } from '@/features/discovery/HomeGreeting';
import { HomeHelpCard } from '@/features/discovery/HomeHelpCard';
import { HomeSearch } from '@/features/discovery/HomeSearch';
import { HomeSummaries } from '@/features/discovery/HomeSummaries';
import { PriorityFeed } from '@/features/discovery/PriorityFeed';
import { type Home, useHome } from '@/features/discovery/useHome';
import { usePriorityItems } from '@/features/discovery/usePriorityItems';
import { PolicyListCard } from '@/features/policies/PolicyListCard';
import { UnderWayBanner } from '@/features/purchase/payment/UnderWayBanner';
import { CategoryStrip } from '@/features/purchase/products/CategoryStrip';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { IconTile } from '@/ui/brand/IconTile';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { SpokenView } from '@/ui/kit/SpokenView';
import { Later } from '@/ui/Later';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

const openPolicies = () => router.push('/(customer)/(tabs)/policies');
const compare = () => router.push('/quote/product');

/**
 * Serves both the strip and the grid, so a category leads to the same place from either. The id
 * 'more' is no product and goes to the explore tab; any other id is passed on, so 'motor' opens
 * /quote/product with product=motor.
 */
function openCategory({ id }: ProductCategory) {
  if (id === 'more') router.push('/(customer)/(tabs)/explore');
  else router.push({ pathname: '/quote/product', params: { product: id } });
}

export default function CustomerHome() {
  const { t } = useTranslation();
  // The session may be the phone's copy only because its own answer was lost.
  const isConnected = useResilience((state) => state.online);
  // Both conditions must hold: a session marked offline while the connection is up gives false,
  // and the StaleNote of the home record is shown in place of the offline notice.
  const offline = useSession((state) => state.offline) && !isConnected;
  const home = useHome();
  const { policies, claims, unpaid, kyc, notifications } = home;
  // The feed gets all the claims and the full policy list, not just the active ones that
  // MyPolicies prefers, so it can weigh records which the cards below leave out.
  const priorities = usePriorityItems({ unpaid, claims: claims.all, policies: policies.policies, kyc });
  useIdentityCheckAfterSignUp();

  return (
    <Screen onRefresh={home.all.reload}>
      <BrandHeader back={false} badge={notifications.rows.length} />
      {offline ? <OfflineNotice /> : <StaleNote record={home.all} />}
      <HomeGreeting />
      <HomeSearch />
      <PriorityFeed items={priorities} isWhole={home.isWhole} payments={home.payments} />
      <CategoryStrip ids={['motor', 'health', 'travel', 'home', 'more']} onPress={openCategory} />
      <Later>
        <CompareCard onPress={compare} />
        <MyPolicies policies={policies} payments={home.payments} />
        <QuickActions renewalId={policies.renewals[0]?.id} />
        <Banner
          icon="handshake"
          title={t('homeFindBroker')}
          body={t('homeFindBrokerBody')}
          onPress={() => router.push('/institutions/brokers')}
        />
        <CategoryGrid onPress={openCategory} />
        <HomeSummaries {...home} />
        <HomeHelpCard />
      </Later>
    </Screen>
  );
}

/** Whoever has just signed up is led there once. */
function useIdentityCheckAfterSignUp() {
  // The empty dependency list ties the check to the mount, so coming back to a home screen that
  // stayed mounted does not ask again. The push leaves home underneath, which lets the customer go
  // back from the identity check.
  useEffect(() => {
    void Preferences.takePendingOnboarding().then((pending) => {
      if (pending) router.push({ pathname: '/onboarding/kyc', params: { first: '1' } });
    });
  }, []);
}

function OfflineNotice() {
  const { t } = useTranslation();
  return (
    <SpokenView role="alert" style={styles.offline}>
      <Icon name="wifi-off" color={colors.warningText} />
      <Text type="meta" color={colors.warningText} style={styles.fill}>
        {t('homeOfflineNotice')}
      </Text>
    </SpokenView>
  );
}

/**
 * Taken from Home by name, so a change to either record's shape shows up here as a type error.
 */
type MyPoliciesProps = Pick<Home, 'policies' | 'payments'>;

/**
 * Chooses between policy cards, an under-way banner, a failure, a loading line and the "no
 * policies" banner. Active policies win; paid ones awaiting issue stand in only when none is
 * active, so one active and one pending policy give a single card.
 */
function MyPolicies({ policies: { policies, active, loading, error, reload }, payments }: MyPoliciesProps) {
  const { t } = useTranslation();
  // Whoever has just paid for their first one must not read that they have none.
  const shown =
    active.length > 0 ? active : policies.filter(({ status }) => status === 'PAID_PENDING_ISSUANCE');
  // Undefined means that the answer about purchases is not there, while another empty value such
  // as null means that no purchase is under way. The checks below rely on that difference, so
  // don't merge the two with a plain truthiness test.
  const underWay = payments.data?.underWay;
  const isPurchaseLost = underWay === undefined && !payments.loading;
  // A policy error counts only when there are no policies to show, so a failed reload doesn't
  // cover up a list already held. A lost purchase answer counts even beside policy cards. The
  // result may also be false or undefined, hence the Boolean() where it is rendered.
  const failure =
    (policies.length === 0 && error) || (isPurchaseLost && (payments.data?.failure ?? payments.error));

  // The order matters: cards first, then silence where a failure or under-way banner already
  // speaks, then loading. The "no policies" banner comes last, once the purchase answer is in and
  // an empty policy list is neither loading nor failed.
  const content = () => {
    if (shown.length > 0) {
      return shown
        .slice(0, 2)
        .map((policy) => (
          <PolicyListCard
            key={policy.id}
            policy={policy}
            onPress={() => router.push({ pathname: '/policy/[id]', params: { id: policy.id } })}
          />
        ));
    }
    // Whoever cannot be reached must not read that they are not insured.
    if (failure || underWay) return null;
    // With no policies and purchases still loading, underWay is undefined and this line keeps the
    // loading state up, even if the policy list itself has already come back empty.
    if (underWay === undefined || (policies.length === 0 && loading)) return <InlineLoading />;
    return (
      <Banner
        icon="file-text"
        title={t('homeNoPolicies')}
        body={t('compareInsuranceBody')}
        onPress={compare}
      />
    );
  };
  return (
    <HeadedSection title={t('myPoliciesTitle')} action={t('seeAll')} onAction={openPolicies}>
      {underWay && <UnderWayBanner {...underWay} />}
      {Boolean(failure) && (
        <InlineFailure error={failure} onRetry={() => Promise.all([reload(), payments.reload()])} />
      )}
      {content()}
    </HeadedSection>
  );
}

/**
 * The renewal id is that of the first entry in policies.renewals, and is undefined when that list
 * is empty. The tile stays in place either way and then opens the policy list instead of a
 * renewal.
 */
function QuickActions({ renewalId }: { renewalId?: string }) {
  const { t } = useTranslation();
  // Four in a row would break their words on the smallest phones.
  const place = useColumns().isNarrow && styles.half;
  const renew = () => {
    if (renewalId) router.push({ pathname: '/policy/[id]/renew', params: { id: renewalId } });
    else openPolicies();
  };
  return (
    <HeadedSection title={t('homeQuickActions')}>
      <View style={styles.actions}>
        <IconTile
          small
          style={place}
          icon="file-text"
          label={t('pdFileClaim')}
          onPress={() => router.push('/claim/new')}
        />
        <IconTile small style={place} icon="refresh-cw" tint="gold" label={t('pdRenew')} onPress={renew} />
        <IconTile
          small
          style={place}
          icon="wallet"
          tint="green"
          label={t('homePayments')}
          onPress={() => router.push('/payments')}
        />
        <IconTile
          small
          style={place}
          icon="life-buoy"
          tint="neutral"
          label={t('homeGetSupport')}
          onPress={() => router.push('/support')}
        />
      </View>
    </HeadedSection>
  );
}

/**
 * On narrow screens each tile starts from 40% of the row: two take 80% and leave room for the gap,
 * a third would make 120% and wraps. The four quick actions thus form two rows of two.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  half: { flexBasis: '40%' },
  offline: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x3,
    borderRadius: radius.control,
    backgroundColor: colors.warningSoft,
  },
});
