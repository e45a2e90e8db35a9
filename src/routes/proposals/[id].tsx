/*
 * Shows one insurance application and what can be done with it at present. useProposal supplies
 * the record, the checklist and the state of the payment; Progress derives a stage from the
 * status, and that stage picks the cards and their order. Two flags govern the actions: mayBeFree
 * decides whether the next step and the withdrawal are shown, isFree whether they can be pressed.
 * An upload reloads the data, while a withdrawal opens the same address afresh.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { ProposalLifecycleApi } from '@/core/api/proposals';
import { listOf } from '@/core/domain/json';
import { canWithdrawProposal } from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { CompareOthersButton } from '@/features/purchase/application/CompareOthersButton';
import { CounterofferCard } from '@/features/purchase/application/CounterofferCard';
import { DocumentsCard } from '@/features/purchase/application/DocumentsCard';
import { InformationRequestLines } from '@/features/purchase/application/InformationRequestLines';
import { ProposalNextStep } from '@/features/purchase/application/ProposalNextStep';
import { ProposalSummary } from '@/features/purchase/application/ProposalSummary';
import { requirementsOf } from '@/features/purchase/application/requirementsOf';
import { useProposal } from '@/features/purchase/application/useProposal';
import { UnderWayBanner } from '@/features/purchase/payment/UnderWayBanner';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ActionError } from '@/ui/data/ActionError';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { LoadingState } from '@/ui/data/LoadingState';
import { useAction } from '@/ui/data/useAction';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { CardLink } from '@/ui/kit/CardLink';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

export default function ProposalDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // Another application starts from nothing: the one before must not show under its address.
  return <Application key={id} id={id} />;
}

function Application({ id }: { id: string }) {
  const { t } = useTranslation();
  const application = useProposal(id);
  const { proposal, record, isFree, mayBeFree, loading, error, reload } = application;

  // Nothing is put in the footer until there is a proposal. From then on the link to all
  // applications stays, even when mayBeFree hides the next step.
  const footer = proposal && (
    <CtaBar>
      {mayBeFree && (
        <ProposalNextStep proposal={proposal} disabled={!isFree} refreshing={loading} onRefresh={reload} />
      )}
      <Button variant="tertiary" label={t('prAll')} onPress={() => router.push('/proposals')} />
    </CtaBar>
  );

  // Loading and error show only while there is no proposal. As long as one is at hand it stays on
  // screen during a reload, with the record passed to StaleNote. A load that ends without a
  // proposal gives the error card and its retry.
  return (
    <Screen footer={footer}>
      <BrandHeader title={t('prTitle')} subtitle={proposal?.proposal_number ?? undefined} />
      <QuoteSteps current={3} />
      <StaleNote record={record} />
      {!proposal && loading && <LoadingState label={t('prLoading')} />}
      {!proposal && !loading && <ErrorCard error={error} fallback={t('prLoadFailed')} onRetry={reload} />}
      {proposal && <Progress {...application} proposal={proposal} />}
    </Screen>
  );
}

/**
 * The result of the hook with proposal narrowed to a present value, so Progress can read it
 * without checks. The caller passes proposal after the spread for the same reason.
 */
type ProgressProps = ReturnType<typeof useProposal> & {
  proposal: ProposalRecord;
};

function Progress(props: ProgressProps) {
  const { proposal, checklist, underWay, isFree, mayBeFree, money, reload } = props;
  const { t, language } = useTranslation();
  // Comes from the shared purchase state and not from this proposal, so it need not be set when
  // the screen is opened directly.
  const selectedOffer = useInsurance((state) => state.selectedOffer);
  const withdrawal = useAction();
  const status = proposalStatusInfo(proposal.status, language);
  // Takes the notes of the last decision in the list: of three, the third counts. An empty list
  // leaves this undefined, and the declined banner then has no body.
  const decision = listOf(proposal.underwriting_case?.decisions).at(-1)?.notes;
  const requirements = requirementsOf(proposal, language, checklist);
  // The last argument is what the stage alone suggests: documents may be attached while documents
  // or information are awaited. allowedAction weighs it together with the proposal itself.
  const mayAttach = allowedAction(
    proposal,
    'attach_document',
    status.stage === 'documents' || status.stage === 'information',
  );
  // Here the suggestion comes from the status and the transitions in the checklist, which may not
  // be loaded yet.
  const mayWithdraw = allowedAction(
    proposal,
    'withdraw',
    canWithdrawProposal(proposal.status, checklist?.available_transitions),
  );

  // The question to confirm is handed to run together with the call. A failure shows in the
  // ActionError at the end, which stands outside the button's condition and so stays visible even
  // if the button goes.
  const withdraw = () =>
    withdrawal.run(() => ProposalLifecycleApi.withdraw(proposal.id), {
      ask: { title: t('prWithdrawQ'), body: t('prWithdrawBody'), confirm: t('prWithdraw'), danger: true },
      // How it stood before is not shown as its state, also where it can't be loaded again.
      after: () => router.replace({ pathname: '/proposals/[id]', params: { id: proposal.id } }),
    });

  // Built once and placed in one of two spots below. The card appears when something may be
  // attached, even with no requirements listed, and also when there are requirements but attaching
  // is not allowed; it is then told so through mayAttach.
  const documents = (mayAttach || requirements.length > 0) && (
    <DocumentsCard
      proposalId={proposal.id}
      requirements={requirements}
      mayAttach={mayAttach}
      onUploaded={reload}
    />
  );
  // Moves the documents card to the top while documents are what is awaited. Otherwise it follows
  // the summary. The two conditions are opposites, so the card is never drawn twice.
  const documentsMissing = status.stage === 'documents';
  // Only this stage offers the button to the information screen. The request lines themselves also
  // show in the documents stage if the checklist carries a request.
  const isAsked = status.stage === 'information';

  // In the status card a payment under way comes first, then the status message once isFree holds,
  // and otherwise a loading line. If the payment state could not be loaded, the loading line gives
  // way to an error with a retry. The status chip and the new-quote button of a closed application
  // also wait for isFree, so they do not appear while the payment is unresolved.
  return (
    <>
      {documentsMissing && documents}
      <Card>
        <SectionHeading
          title={t('prStatus')}
          right={isFree && <StatusChip label={status.label} tone={status.tone} />}
        />
        {underWay ? (
          <UnderWayBanner {...underWay} />
        ) : isFree ? (
          <Text>{status.message}</Text>
        ) : (
          !money.error && <InlineLoading />
        )}
        {Boolean(money.error) && (
          <>
            <Notice tone="error" text={t('payStatusFailed')} />
            <CardLink onPress={money.reload}>{t('retry')}</CardLink>
          </>
        )}
        {status.stage === 'review' && <Banner icon="clock" body={t('prAutoCheck')} />}
        {status.stage === 'closed' && isFree && (
          <Button label={t('prNewQuote')} onPress={() => router.replace('/quote/product')} />
        )}
      </Card>

      {(isAsked || (documentsMissing && checklist?.information_request)) && (
        <Card>
          <SectionHeading title={t('prInfoTitle')} />
          <InformationRequestLines request={checklist?.information_request} />
          {/* A request for documents alone is answered by sending them. */}
          {isAsked && (
            <Button
              label={t('prInfoOpen')}
              onPress={() =>
                router.push({ pathname: '/proposals/[id]/information', params: { id: proposal.id } })
              }
            />
          )}
        </Card>
      )}
      {status.stage === 'counteroffer' && <CounterofferCard proposal={proposal} decision={decision} />}
      {status.stage === 'declined' && (
        <Card>
          <Banner icon="circle-x" tint="red" title={t('prDeclined')} body={decision ?? undefined} />
          <CompareOthersButton proposal={proposal} />
          <Button
            variant="secondary"
            label={t('prNewQuote')}
            onPress={() => router.replace('/quote/product')}
          />
        </Card>
      )}

      <ProposalSummary proposal={proposal} offer={selectedOffer} />
      {!documentsMissing && documents}

      {mayWithdraw && mayBeFree && (
        <Button
          variant="danger"
          label={t('prWithdraw')}
          loading={withdrawal.running}
          disabled={!isFree}
          onPress={withdraw}
        />
      )}
      <ActionError error={withdrawal.error} fallback={t('prWithdrawFailed')} />
    </>
  );
}
