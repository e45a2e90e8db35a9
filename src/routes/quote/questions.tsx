/*
 * Asks the disclosure questions of one proposal and sends in the answers. The proposal id comes
 * from the route; without it the page only offers a way to start a quote. The questions are loaded
 * first and the form is mounted once they are there, because its answers are seeded from them.
 * Sending first saves the answers, then submits the proposal, and the status that comes back picks
 * the next screen: the referral page or the application.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { DisclosureApi, type DisclosureQuestion } from '@/core/api/proposals';
import type { ApiError } from '@/core/apiError';
import { isAnswersLocked } from '@/core/domain/proposals';
import {
  answersToSend,
  initialAnswers,
  questionFields,
} from '@/features/purchase/application/disclosureAnswers';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { ContractField } from '@/forms/fields/ContractField';
import { isFieldVisible } from '@/forms/fieldVisibility';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { validateStep } from '@/forms/validateStep';
import { useTranslation } from '@/i18n/useTranslation';
import { tell } from '@/platform/dialogs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { space } from '@/ui/theme';

export default function Questions() {
  const { proposalId } = useLocalSearchParams<{ proposalId?: string }>();
  const { t } = useTranslation();
  // The key ties the form's state to one proposal: with another id React mounts everything anew,
  // so answers typed for one never show up under the other.
  if (proposalId) return <Questionnaire key={proposalId} proposalId={proposalId} />;
  return (
    <Frame>
      <EmptyState
        title={t('disclosureNoProposal')}
        message={t('disclosureNoProposalBody')}
        action={t('startQuote')}
        onPress={() => router.replace('/quote/product')}
      />
    </Frame>
  );
}

function Frame({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <Screen footer={footer}>
      <BrandHeader title={t('disclosureTitle')} subtitle={t('disclosureSubtitle')} />
      <QuoteSteps current={3} />
      {children}
    </Screen>
  );
}

function Questionnaire({ proposalId }: { proposalId: string }) {
  const { t } = useTranslation();
  const { data, loading, error, reload } = useLoad(async () => {
    const { questions } = await DisclosureApi.session(proposalId);
    // Throwing here turns a malformed answer into a load error with a retry, instead of letting
    // the form fail while it seeds its answers.
    if (!Array.isArray(questions)) throw new Error('The answer holds no questions.');
    return questions as readonly DisclosureQuestion[];
  }, [proposalId]);

  // An empty list is truthy, so a proposal without questions still gets the form: no card is
  // drawn, but the submit bar lets the person go on.
  if (data) return <Answers proposalId={proposalId} questions={data} />;
  return (
    <Frame>
      {loading ? (
        <LoadingState label={t('disclosureLoading')} />
      ) : (
        <ErrorState error={error} onRetry={reload} />
      )}
    </Frame>
  );
}

function Answers({
  proposalId,
  questions,
}: {
  proposalId: string;
  questions: readonly DisclosureQuestion[];
}) {
  const { t, language } = useTranslation();
  // The initializer runs at mount only, so later renders keep what the person has typed.
  const [answers, setAnswers] = useState(() => initialAnswers(questions));
  const submission = useAction();
  const fields = questionFields(questions);
  const { errors, isValid } = useFieldErrors(() => validateStep({ fields }, answers, language));
  // Builds on the latest state, not on the answers of this render: a field that sets several keys
  // in one go through setAny would otherwise keep only its last change.
  const setAnswer = (key: string, value: string) => setAnswers((latest) => ({ ...latest, [key]: value }));
  const openApplication = () => router.dismissTo({ pathname: '/proposals/[id]', params: { id: proposalId } });

  const submit = () => {
    if (!isValid()) return;
    const send = async () => {
      try {
        // The order matters: the proposal is submitted only after its answers are stored, and a
        // failed save stops before the submission.
        await DisclosureApi.saveAnswers(proposalId, answersToSend(fields, answers));
        const { status } = await DisclosureApi.submit(proposalId);
        // The way on is returned, not taken: it runs in `after`, once the action has succeeded.
        // Only REFERRED leads to the referral page, which replaces the form so that Back does not
        // reopen it.
        if (status !== 'REFERRED') return openApplication;
        return () => router.replace({ pathname: '/quote/referral', params: { proposalId } });
      } catch (error) {
        // Locked answers cannot be sent again, so a retry would be pointless: this case counts as
        // an outcome and leads to the application with a message. Any other error is thrown on and
        // shows as the notice in the submit bar.
        if (!isAnswersLocked(error as ApiError)) throw error;
        return () => {
          void tell({ title: t('disclosureTitle'), body: t('prAnswersLocked') });
          openApplication();
        };
      }
    };
    void submission.run(send, { after: (leadOn) => leadOn() });
  };

  const submitBar = (
    <CtaBar>
      {Boolean(submission.error) && <Notice tone="error" text={t('disclosureSubmitFailed')} />}
      <SubmitButton
        icon="arrow-right"
        label={t('disclosureReview')}
        loading={submission.running}
        onPress={submit}
      />
    </CtaBar>
  );

  return (
    <Frame footer={submitBar}>
      {fields.length > 0 && (
        <Card style={{ gap: space.x5 }}>
          <SectionHeading icon="shield-check" title={t('disclosureTitle')} />
          {fields
            .filter((field) => isFieldVisible(field, answers))
            .map((field) => (
              <ContractField
                key={field.key}
                field={field}
                value={answers[field.key]}
                values={answers}
                error={errors[field.key]}
                onChange={(value) => setAnswer(field.key, value)}
                setAny={setAnswer}
                screen="quote.disclosure"
              />
            ))}
        </Card>
      )}
    </Frame>
  );
}
