/*
 * Shows what is known of one person as cards: a summary, policies, claims, beneficiaries and a
 * timeline. The panel loads the data for a party id and hands it to StatePanel; Overview turns
 * each part into strings, and Lines draws them. Lines drops falsy entries and draws no card when
 * none remain, so Overview can pass missing lists and conditional lines as they come.
 */
import { StyleSheet } from 'react-native';
import { Customer360Api, type Customer360Overview } from '@/core/api/customer360';
import { ApiError } from '@/core/apiError';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Section } from '@/ui/kit/Section';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/**
 * Caps policies and claims separately. The first ones received are kept, without a word about the
 * rest.
 */
const RECORDS = 10;
/**
 * Nothing is sorted here, so which events remain depends on the order they arrive in.
 */
const EVENTS = 15;

/**
 * These two answers hide the whole panel. Any other error, such as a 500, goes on to StatePanel
 * with the rest of the load.
 */
const isClosed = (error: unknown) => error instanceof ApiError && [403, 404].includes(error.status);

/** All that the server tells this partner about a person; nothing where it tells nothing. */
export function Customer360Panel({ partyId }: { partyId?: string | null }) {
  const { t } = useTranslation();
  // Hooks must run on every render, so a missing id is handled inside the loader, without a
  // request, and the early return comes after it.
  const overview = useLoad(async () => (partyId ? Customer360Api.overview(partyId) : null), [partyId]);
  if (!partyId || isClosed(overview.error)) return null;
  return (
    <Section title={t('c360Title')}>
      <StatePanel {...overview} emptyTitle={t('c360Title')} emptyMessage={t('c360Unavailable')}>
        {(data) => <Overview overview={data} />}
      </StatePanel>
    </Section>
  );
}

/** Whose states the codes of a kind of event are. */
const EVENT_STATES: Readonly<Record<string, string>> = {
  policy: 'policyStatus_',
  claim: 'claimStatus_',
  kyc: 'kycStatus_',
  attribution: 'c360Event_',
};

/**
 * A restricted beneficiary becomes a fixed text, so neither name nor share is drawn. A timeline
 * event of kind "policy" labelled "ACTIVE" is looked up as "policyStatus_ACTIVE"; a kind without
 * an entry in EVENT_STATES uses "status_".
 */
function Overview({ overview }: { overview: Customer360Overview }) {
  const { t, td, date, language } = useTranslation();
  const { customer, counts, kyc, policies, claims, beneficiaries, timeline } = overview;
  // Only the first check counts, so the order of the list matters.
  const check = kyc?.[0]?.status;
  const count = (n?: number | null) => ({ n: n ?? 0 });
  return (
    <>
      <Lines
        lines={[
          customer?.customer_number && t('c360CustomerNumber', { n: customer.customer_number }),
          t('c360Policies', count(counts?.policies)),
          t('c360Claims', count(counts?.claims)),
          t('c360Documents', count(counts?.documents)),
          kyc?.length && `${t('c360Kyc')}${colon(language)}${td(`kycStatus_${check}`, check)}`,
        ]}
      />
      <Lines
        lines={(policies ?? [])
          .slice(0, RECORDS)
          .map(({ policy_number, status, coverage_ends_at }) =>
            [policy_number ?? '—', td(`policyStatus_${status}`, status), date(coverage_ends_at)].join(' · '),
          )}
      />
      <Lines
        lines={(claims ?? [])
          .slice(0, RECORDS)
          .map(({ claim_number, status }) => `${claim_number} · ${td(`claimStatus_${status}`, status)}`)}
      />
      <Lines
        title={t('benTitle')}
        lines={(beneficiaries ?? []).map(({ restricted, full_name, allocation_pct }) =>
          restricted ? t('c360Restricted') : `${full_name ?? '—'} · ${allocation_pct ?? 0} %`,
        )}
      />
      <Lines
        title={t('c360Timeline')}
        lines={(timeline ?? [])
          .slice(0, EVENTS)
          .map(({ at, kind, label }) =>
            [
              date(at),
              td(`c360Kind_${kind}`, kind),
              td(`${EVENT_STATES[kind ?? ''] ?? 'status_'}${label}`, label),
            ].join(' · '),
          )}
      />
    </>
  );
}

function Lines({ title, lines }: { title?: string; lines: readonly unknown[] }) {
  // An empty `kyc` list arrives here as 0 and a missing number as a falsy value. Filtering before
  // String keeps "0" and "undefined" off the card.
  const said = lines.filter(Boolean).map(String);
  // The title goes too, so an empty list leaves no lone heading.
  if (said.length === 0) return null;
  return (
    <Card style={styles.lines}>
      {title && <Text type="label">{title}</Text>}
      {said.map((line, index) => (
        <Text key={index} type="meta">
          {line}
        </Text>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ lines: { gap: space.x2 } });
