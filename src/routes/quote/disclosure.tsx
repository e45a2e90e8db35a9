/*
 * Asks for the applicant's declaration before payment, or sends them to the questions when the
 * proposal is not ready to be paid. The proposal comes from the shared insurance store, and
 * without one only an explanation is shown. Its status decides everything else: the chip, the
 * text, the consent row and the bar leading to checkout.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ConsentRow } from '@/ui/kit/ConsentRow';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

export default function Disclosure() {
  const { t } = useTranslation();
  const proposal = useInsurance((state) => state.proposal);
  if (proposal) return <Declaration proposal={proposal} />;
  return (
    <Screen>
      <BrandHeader title={t('qtProposal')} />
      <QuoteSteps current={3} />
      <Card>
        <Text type="cardTitle">{t('qtProposalMissing')}</Text>
        <Text>{t('qtProposalMissingBody')}</Text>
      </Card>
    </Screen>
  );
}

/**
 * Kept apart from the screen so that its code can rely on a proposal, and the consent state exists
 * only while there is one.
 */
function Declaration({ proposal }: { proposal: ProposalRecord }) {
  const { t, language } = useTranslation();
  // Held in this component alone and starts unticked, so leaving the screen for good and coming
  // back asks for the consent again.
  const [confirmed, setConfirmed] = useState(false);
  // Just this one status opens the way to payment. Any other status, including one not known here,
  // gets the warning chip and the button to the questions.
  const isPayable = proposal.status === 'PAYMENT_PENDING';

  // When not payable this is false and the screen has no footer. When payable the bar is visible
  // at once, but its button stays disabled until the consent is ticked.
  const payBar = isPayable && (
    <CtaBar>
      <Button
        icon="arrow-right"
        label={t('qtReviewPay')}
        disabled={!confirmed}
        onPress={() => router.push('/checkout')}
      />
    </CtaBar>
  );

  return (
    <Screen footer={payBar}>
      <BrandHeader title={t('qtDocsDeclaration')} subtitle={t('qtStep4')} />
      <QuoteSteps current={3} />
      <Card>
        <SectionHeading
          icon="file-check"
          title={`${t('qtProposal')} ${proposal.proposal_number ?? ''}`}
          right={
            <StatusChip
              label={proposalStatusInfo(proposal.status, language).label}
              tone={isPayable ? 'success' : 'warning'}
            />
          }
        />
        <Text>{t(isPayable ? 'qtUnderwritingComplete' : 'qtNotReleased')}</Text>
      </Card>
      {isPayable ? (
        <Card>
          <Text type="cardTitle">{t('qtYourDeclaration')}</Text>
          <ConsentRow
            checked={confirmed}
            label={t('qtDeclarationConsent')}
            onPress={() => setConfirmed(!confirmed)}
          />
        </Card>
      ) : (
        <>
          <Banner icon="shield-alert" tint="gold" body={t('qtAnswerDisclosureBody')} />
          <Button
            label={t('qtAnswerDisclosure')}
            onPress={() => router.push({ pathname: '/quote/questions', params: { proposalId: proposal.id } })}
          />
        </>
      )}
    </Screen>
  );
}
