/*
 * Turns the data of the home screen into its summary cards: policies, renewals, quotes, claims and
 * notifications. Each card cuts its own rows to two or three, while the count states the full
 * number. Quotes, claims and notifications share `stateOf`; the two policy cards rest on one
 * request and work out their state together. `HomeCard` does the drawing, and a press on a row
 * opens that record.
 */
import { router } from 'expo-router';
import { claimStatusKey, claimTone } from '@/core/domain/claims';
import { daysUntil } from '@/core/domain/dates';
import { policyStatusInfo } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { HomeCard } from './HomeCard';
import type { Home } from './useHome';

/**
 * Shared by the policy and the renewal card, which both lead to the same tab.
 */
const openPolicies = () => router.push('/(customer)/(tabs)/policies');

export function HomeSummaries({ policies, payments, quotes, claims, notifications }: Home) {
  return (
    <>
      <PolicyCards policies={policies} payments={payments} />
      <QuotesCard quotes={quotes} />
      <ClaimsCard claims={claims} />
      <NotificationsCard notifications={notifications} />
    </>
  );
}

/** A card that keeps its rows while they are loaded again, and when that fails. */
function stateOf({ rows, known, loading, error, reload }: Home['quotes' | 'claims' | 'notifications']) {
  // Once `known` is true, loading and errors are held back, so a failed reload leaves the old rows
  // standing. Before that the count is undefined and no badge is drawn, rather than a 0 that may
  // be wrong.
  return {
    count: known ? rows.length : undefined,
    loading: loading && !known,
    error: known ? null : error,
    onRetry: reload,
  };
}

function PolicyCards({
  policies: { policies, active, renewals, loading, error, reload },
  payments,
}: Pick<Home, 'policies' | 'payments'>) {
  const { t, td, date } = useTranslation();
  // There is no `known` flag here, so it is derived: no policies, and the request is running or
  // has failed. An empty list that has loaded without error is known and counts as 0. It looks at
  // all policies, not at the active ones, so a customer with only expired ones gets the empty
  // text.
  const unknown = policies.length === 0 && (loading || Boolean(error));
  // Both cards get the same state and the same retry, as one request feeds them.
  const state = { loading: unknown && loading, error: unknown && error, onRetry: reload };
  // Whoever has just paid for a policy, or may have, is not sent to buy one.
  const hasNone = payments.data?.underWay === null;
  // `hasNone` needs a loaded null. While the payments load or when they have failed, `data` is
  // undefined, the comparison is false and the button to buy stays away.
  return (
    <>
      <HomeCard
        {...state}
        icon="file-text"
        title={t('homeActivePolicies')}
        count={unknown ? undefined : active.length}
        rows={active.slice(0, 2).map(({ id, status, policy_number, coverage_ends_at }) => ({
          key: id,
          title: policy_number ?? '',
          subtitle: t('coverEnds', { date: date(coverage_ends_at) }),
          status: td(`policyStatus_${status}`, status),
          tone: policyStatusInfo(status).tone,
          // The list is cut to two, but the link to the tab is offered as soon as there is one
          // row.
          onPress: () => router.push({ pathname: '/policy/[id]', params: { id } }),
        }))}
        onSeeAll={openPolicies}
        empty={t('homeNoPolicies')}
        emptyAction={
          hasNone ? { label: t('compareInsurance'), onPress: () => router.push('/quote/product') } : undefined
        }
      />
      <HomeCard
        {...state}
        icon="refresh-cw"
        title={t('homeRenewals')}
        count={unknown ? undefined : renewals.length}
        rows={renewals.slice(0, 3).map(({ id, policy_number, coverage_ends_at }) => ({
          key: id,
          title: policy_number ?? '',
          subtitle: t('renewalDueIn', { days: daysUntil(coverage_ends_at) ?? 0 }),
          status: t('renew'),
          tone: 'warning',
          // Leads straight to the renewal, not to the policy. With three renewals or fewer all are
          // on the card and the link is left out; with four, three are drawn, the badge says 4 and
          // the link appears.
          onPress: () => router.push({ pathname: '/policy/[id]/renew', params: { id } }),
        }))}
        onSeeAll={renewals.length > 3 ? openPolicies : undefined}
        empty={t('homeNoRenewals')}
      />
    </>
  );
}

/**
 * The title is the first text that isn't empty: product, then vehicle, then the plain word. An
 * offer count of 0 is treated like a missing one, so the subtitle shows the date of creation
 * instead of "0 offers".
 */
function QuotesCard({ quotes }: Pick<Home, 'quotes'>) {
  const { t, td, date } = useTranslation();
  return (
    <HomeCard
      {...stateOf(quotes)}
      icon="clock"
      title={t('homeQuotesInProgress')}
      rows={quotes.rows.slice(0, 3).map((quote) => ({
        key: quote.id,
        title: quote.product_name || quote.vehicle_label || t('quote'),
        subtitle: quote.offer_count
          ? t('offersCount', { count: quote.offer_count })
          : quote.created_at && date(quote.created_at),
        status: td(`quoteStatus_${quote.status}`, quote.status),
        tone: 'info',
        onPress: () => router.push({ pathname: '/quotes/[id]', params: { id: quote.id } }),
      }))}
      onSeeAll={() => router.push('/quotes')}
      empty={t('homeNoQuotes')}
    />
  );
}

/**
 * The status text falls back to the raw status when there is no translation for it, so a status
 * new to the app still shows something.
 */
function ClaimsCard({ claims }: Pick<Home, 'claims'>) {
  const { t, td, date } = useTranslation();
  return (
    <HomeCard
      {...stateOf(claims)}
      icon="shield-alert"
      title={t('homeActiveClaims')}
      rows={claims.rows.slice(0, 3).map(({ id, claim_number, status, incident_at }) => ({
        key: id,
        title: claim_number ?? '',
        subtitle: date(incident_at),
        status: td(claimStatusKey(status), status),
        tone: claimTone(status),
        onPress: () => router.push({ pathname: '/claim/[id]', params: { id } }),
      }))}
      onSeeAll={() => router.push('/(customer)/(tabs)/claims')}
      empty={t('homeNoClaims')}
    />
  );
}

/**
 * The badge counts all rows handed in, though two are drawn. `countLabel` lets a screen reader say
 * what the number stands for. These rows carry no status or tone.
 */
function NotificationsCard({ notifications }: Pick<Home, 'notifications'>) {
  const { t } = useTranslation();
  return (
    <HomeCard
      {...stateOf(notifications)}
      icon="bell"
      title={t('notifications')}
      countLabel={t('unread')}
      rows={notifications.rows.slice(0, 2).map(({ id, title, body }) => ({
        key: id,
        title: title ?? '',
        subtitle: body,
        onPress: () => router.push({ pathname: '/notifications/[id]', params: { id } }),
      }))}
      onSeeAll={() => router.push('/notifications')}
      empty={t('homeNoUnread')}
    />
  );
}
