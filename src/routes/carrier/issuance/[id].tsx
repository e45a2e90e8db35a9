/*
 * Shows one case from the issuance queue, takes the decision on it, and keeps showing a result
 * after the case has left the queue. The case is loaded by id, and its reference then leads to the
 * proposal and payments. A decision stores its outcome and reloads; when the case is gone,
 * DecidedCase takes over using what was remembered.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import type { CarrierWorkItem } from '@/core/api/carrier';
import type { CarrierProposal } from '@/core/api/carrierWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { IssuanceDecision } from '@/partner/carrier/IssuanceDecision';
import { IssuanceSections } from '@/partner/carrier/IssuanceSections';
import { loadIssuance, usePaymentsOf, useProposalOf } from '@/partner/carrier/joinedRecords';
import { together } from '@/partner/together';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { InSight } from '@/ui/kit/InSight';
import { Screen } from '@/ui/kit/Screen';
import { SpokenView } from '@/ui/kit/SpokenView';

export default function CarrierIssuanceDetail() {
  return (
    <CarrierGate module="issuance">
      <IssuanceCase />
    </CarrierGate>
  );
}

function IssuanceCase() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const issuance = useLoad(() => loadIssuance(id), [id]);
  // What is known of the case outlives it: once decided, it leaves the queue.
  const [known, setKnown] = useState<CarrierWorkItem | null>(null);
  // Set when the decision form calls show without an item, which means the case is gone even
  // though issuance.data may still hold it.
  const [hasLeft, setHasLeft] = useState(false);
  // Stays null until a decision is reported. While it is set and the case is still there, the
  // banner appears above the sections and the decision form is removed.
  const [outcome, setOutcome] = useState<{ text: string; policyNumber: string | null } | null>(null);
  // Sets state during render, which React allows only under a condition like this one: without the
  // comparison it would render forever. A null result fails the first test, so the last known item
  // is kept.
  if (issuance.data && issuance.data !== known) setKnown(issuance.data);
  // Looked up by the remembered reference rather than the current data, so the proposal stays
  // reachable after the case leaves. Before the first load the reference is undefined.
  const proposal = useProposalOf(known?.reference);
  const payments = usePaymentsOf(known?.reference);
  const record = together(issuance, proposal, payments);

  // Needs an item seen earlier: a case that was null from the first load stays with DetailScreen.
  // Only null counts as gone, not undefined.
  if (known && (hasLeft || issuance.data === null)) {
    return <DecidedCase item={known} proposal={proposal.data} outcome={outcome?.text} />;
  }
  return (
    <DetailScreen
      partner
      title={t('cdIssuanceTitle')}
      subtitle={(item) => item.reference ?? ''}
      record={record}
      loadingLabel={t('caLoadingIssuance')}
      above={
        outcome && (
          <InSight>
            <SpokenView role="alert">
              <Banner icon="circle-check" tint="green" title={outcome.text} />
            </SpokenView>
          </InSight>
        )
      }
    >
      {(item) => (
        <>
          <IssuanceSections
            item={item}
            proposal={proposal}
            payments={payments}
            policyNumber={outcome?.policyNumber ?? null}
          />
          {!outcome && (
            <IssuanceDecision
              item={item}
              show={(read) => (read ? issuance.setData(read) : setHasLeft(true))}
              onDecided={(text, policyNumber = null) => {
                // Stored before the reload. If the reload then finds no case, DecidedCase already
                // has the text to show; the other way round, it could briefly claim that the
                // outcome is unknown.
                setOutcome({ text, policyNumber });
                return record.reload();
              }}
            />
          )}
        </>
      )}
    </DetailScreen>
  );
}

interface DecidedProps {
  item: CarrierWorkItem;
  /** Unknown when it did not load. */
  proposal?: CarrierProposal | null;
  /** Unknown when the answer was lost, or somebody else has decided. */
  outcome?: string;
}

/** A case that is no longer in the queue: what became of it, or where that can be read. */
function DecidedCase({ item, proposal, outcome }: DecidedProps) {
  // With an outcome, the green banner is shown and going back is the primary button. Without one,
  // the neutral banner is shown and the primary place goes to opening the proposal, or the list of
  // proposals when it is not known. Going back uses dismissTo, which returns to a queue already in
  // the stack instead of adding a second one.
  const { t } = useTranslation();
  return (
    <Screen>
      <BrandHeader title={t('cdIssuanceTitle')} subtitle={item.reference ?? undefined} />
      <SpokenView role="alert">
        {outcome ? (
          <Banner icon="circle-check" tint="green" title={outcome} />
        ) : (
          <Banner icon="info" tint="neutral" title={t('caLeftQueue')} body={t('caLeftQueueBody')} />
        )}
      </SpokenView>
      {!outcome && (
        <Button
          icon="file-text"
          label={t('cdOpenProposal')}
          onPress={() =>
            router.push(
              proposal
                ? { pathname: '/carrier/proposals/[id]', params: { id: proposal.id } }
                : '/carrier/proposals',
            )
          }
        />
      )}
      <Button
        variant={outcome ? 'primary' : 'secondary'}
        label={t('caBackToQueue')}
        onPress={() => router.dismissTo('/carrier/issuance')}
      />
    </Screen>
  );
}
