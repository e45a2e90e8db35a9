/*
 * Lays out everything known about a loaded policy: head, benefits, term, action tiles, then the
 * sections on documents, payments, beneficiaries and claims. The policy comes from the parent,
 * while `usePolicySurroundings` fetches payments, claims, insurer and support. Status is worked
 * out first, the customer's rights follow from it, and those decide which actions are open.
 * Reloading runs the other way: the parent calls the exposed handle, which passes the call on to
 * the surroundings and the documents section.
 */
import { router } from 'expo-router';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { num } from '@/core/domain/num';
import { policyStatusInfo } from '@/core/domain/statuses';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { CheckList } from '@/ui/brand/CheckList';
import { HeroCard } from '@/ui/brand/HeroCard';
import { IconTile } from '@/ui/brand/IconTile';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { asOne } from '@/ui/data/asOne';
import { useFormatters } from '@/ui/data/useFormatters';
import type { LoadState } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Later } from '@/ui/Later';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';
import { BeneficiariesSection } from './BeneficiariesSection';
import { CoverDetailsCard } from './CoverDetailsCard';
import { EmergencyStrip } from './EmergencyStrip';
import type { HeaderLabels } from './headerLabels';
import { InsuredCard } from './InsuredCard';
import { PaymentStatusCard } from './PaymentStatusCard';
import { PolicyClaimsCard } from './PolicyClaimsCard';
import { PolicyDocumentsCard } from './PolicyDocumentsCard';
import { PolicyDocumentsSection, type Reloadable } from './PolicyDocumentsSection';
import { PolicyPaymentsCard } from './PolicyPaymentsCard';
import { PolicyTermCard } from './PolicyTermCard';
import { policyIdentity } from './policyIdentity';
import { unbroken } from './policyNumber';
import { policyRights } from './policyRights';
import { StickerCard } from './StickerCard';
import { useContactProvider } from './useContactProvider';
import { usePolicySurroundings } from './usePolicySurroundings';

interface Props {
  /** The screen's own id, under which its documents are asked for. */
  routeId: string;
  /**
   * The load state behind `policy`. It is needed in addition to the record itself because the note
   * about stale data depends on how the loading went.
   */
  record: LoadState<PolicyRecord>;
  /**
   * Already narrowed by the parent to a loaded record, so nothing here has to deal with its
   * absence.
   */
  policy: PolicyRecord;
  /** The legal words for what the head shows. */
  labels: HeaderLabels;
  /**
   * Expects a vertical position within the scrolled content; the parent subtracts the margin and
   * clamps it.
   */
  scrollTo: (top: number) => void;
  /** For the screen around: what stands beside the policy is loaded again. */
  ref: Ref<Reloadable>;
}

export function PolicyDetails({ routeId, record, policy, labels, scrollTo, ref }: Props) {
  const translator = useTranslation();
  const { t, language } = translator;
  const { xaf, date } = useFormatters();
  const { payments, claims, insurer, support, reload } = usePolicySurroundings(policy);
  // A function rather than a mark: it is applied below to the policy together with the insurer
  // that was loaded beside it.
  const markOf = useInsurerMark();
  // One contact action serves both the contact tile and the emergency strip. `contacting` disables
  // the tile while a contact is under way.
  const { busy: contacting, contact } = useContactProvider(policy);
  // Handle of the documents section further down. It is null until that section is mounted, hence
  // the optional call when reloading.
  const documents = useRef<Reloadable>(null);
  // Holds the measured top of the payments block. A ref suits it, since a new measurement need not
  // cause a render and the value is read only when the payment card is pressed. Before the first
  // layout it is 0, which scrolls to the top.
  const paymentsTop = useRef(0);
  // Without a dependency list the handle is renewed on each render, so it calls the current
  // `reload`. The returned promise settles with both parts, which lets the parent's refresh wait
  // for them.
  useImperativeHandle(ref, () => ({ reload: () => Promise.all([reload(), documents.current?.reload()]) }));
  // False on wider screens, where React Native ignores it as a style and the tiles keep their own
  // width.
  const tile = useColumns().isNarrow && styles.halfTile;

  // `id` is the record's own and is used for renewal, claims, service requests and beneficiaries.
  // The documents go by `routeId` instead, so the two must not be swapped.
  const { id, delivery, coverage_starts_at: startsAt, coverage_ends_at: endsAt } = policy;
  const status = policyStatusInfo(policy.status, language);
  // Needs the status worked out just above, so the order of these two lines matters. The result
  // switches the renew and claim tiles on or off and decides whether the change button appears at
  // all.
  const rights = policyRights(policy, status);
  // Worked out once and shared, so that the head, the insured card and the cover details agree on
  // icon, names and coverage.
  const { provider, insured, icon, coverage, coverLabel } = policyIdentity(policy, translator);
  // Used by the documents tile and by the "view all" of the documents card, so both lead to the
  // same place.
  const openDocuments = () => router.push({ pathname: '/policy/[id]/documents', params: { id: routeId } });
  // Opens the service request; the insured card and the change button share it.
  const requestService = () => router.push({ pathname: '/policy/[id]/service', params: { id } });

  // The stale note covers policy, payments and claims as one combined state. For the premium, `??`
  // moves on to the total of the terms snapshot only when `premium_minor` is null or undefined: a
  // premium of 0 stays 0. The expiry date turns red when the status falls in the "expired" bucket.
  // A cover marked optional gets a translated suffix after its name.
  return (
    <>
      <StaleNote record={asOne(record, payments, claims)} />
      <HeroCard
        icon={icon}
        title={policy.product_name || labels.policy}
        provider={provider}
        mark={markOf(policy, insurer)}
        chip={<StatusChip label={status.label} tone={status.tone} />}
        lines={[`${labels.policy} · ${coverLabel}`, status.note]}
        metaColumns={2}
        meta={[
          {
            icon: 'hash',
            label: t('pdPolicyNumber'),
            value: unbroken(policy.policy_number) || '—',
          },
          { icon, label: labels.insured, value: insured },
          { icon: 'calendar', label: t('pdStartDate'), value: date(startsAt) },
          {
            icon: 'calendar-clock',
            label: t('pdExpiryDate'),
            value: date(endsAt),
            tone: status.bucket === 'expired' ? 'danger' : undefined,
          },
          {
            icon: 'banknote',
            label: labels.totalPremium,
            value: xaf(num(policy.premium_minor ?? policy.terms_snapshot?.total_minor)),
          },
          { icon: 'shield', label: t('pdCoverageType'), value: coverLabel },
        ]}
      />

      {coverage.coverages.length > 0 && (
        <Card>
          <SectionHeading title={t('pdKeyBenefits')} />
          <CheckList
            compact
            items={coverage.coverages.map(({ name, optional }) => name + (optional ? t('pdOptional') : ''))}
          />
        </Card>
      )}

      <PolicyTermCard startsAt={startsAt} endsAt={endsAt} />

      <View style={styles.actions}>
        <View style={styles.tiles}>
          <IconTile
            small
            style={tile}
            icon="file-text"
            label={t('pdViewDocuments')}
            onPress={openDocuments}
          />
          <IconTile
            small
            style={tile}
            tint="gold"
            icon="refresh-cw"
            label={t('pdRenewPolicy')}
            disabled={!rights.renew}
            onPress={() => router.push({ pathname: '/policy/[id]/renew', params: { id } })}
          />
          <IconTile
            small
            style={tile}
            tint="red"
            icon="file-warning"
            label={t('pdFileClaim')}
            disabled={!rights.fileClaim}
            onPress={() => router.push({ pathname: '/claim/new', params: { policyId: id } })}
          />
          <IconTile
            small
            style={tile}
            icon="headset"
            label={t('pdContact')}
            disabled={contacting}
            onPress={contact}
          />
        </View>
        {!status.claimable && (
          <Text type="meta" color={colors.neutral600}>
            {t('pdClaimInForce')}
          </Text>
        )}
      </View>

      <Later>
        <PolicyDocumentsCard policyId={routeId} policy={policy} onViewAll={openDocuments} />

        <View style={styles.pair}>
          <InsuredCard icon={icon} label={labels.insured} insured={insured} onPress={requestService} />
          <PaymentStatusCard
            payments={payments}
            nextDue={endsAt}
            onPress={() => scrollTo(paymentsTop.current)}
          />
        </View>

        <EmergencyStrip phone={support?.phone ?? insurer?.phone} onContact={contact} />
        <CoverDetailsCard policy={policy} coverage={coverage} />
        <PolicyDocumentsSection ref={documents} policyId={routeId} policy={policy} />
        <BeneficiariesSection policyId={id} />
        {rights.requestService && (
          <Button variant="secondary" icon="settings" label={t('pdChange')} onPress={requestService} />
        )}
        {delivery && <StickerCard delivery={delivery} />}
        <View
          onLayout={({ nativeEvent }) => {
            // `layout.y` is measured from the direct parent, not from the screen. Wrapping this
            // view in another container would change the number and make the payment card scroll
            // to the wrong place. It is measured again when content above it grows.
            paymentsTop.current = nativeEvent.layout.y;
          }}
        >
          <PolicyPaymentsCard payments={payments} />
        </View>
        <PolicyClaimsCard claims={claims} />
      </Later>
    </>
  );
}

/**
 * At a basis of 40% two tiles fit in a row, 80% plus the gap, and a third would need 120% and
 * wraps. The four tiles thus form two rows on narrow screens.
 */
const styles = StyleSheet.create({
  actions: { gap: space.x2 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  halfTile: { flexBasis: '40%' },
  pair: { flexDirection: 'row', gap: space.x3 },
});
