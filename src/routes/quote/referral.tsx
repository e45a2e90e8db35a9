/*
 * Tells the person that a quote or an application is waiting for a manual decision, and lets them
 * ask how it stands. The route carries a quote id or a proposal id, and a proposal id wins when
 * both are there. Each check loads the record again, shows its status on the chip and, once the
 * wait is over, leads to the offers or to the application. Nothing here asks by itself: the status
 * changes only when the button is pressed.
 */
import { router, useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { noteChange } from '@/core/changes';
import { awaitsInsurer } from '@/core/domain/quotes';
import { proposalStatusInfo, statusCode } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** A person at the insurer looks at the quote or at the application. */
export default function Referral() {
  const { quoteId, proposalId } = useLocalSearchParams<{ quoteId?: string; proposalId?: string }>();
  const { t, td } = useTranslation();
  const navigation = useNavigation();
  const isQuote = Boolean(quoteId) && !proposalId;
  // Starts as REFERRED without asking the server; the first successful check replaces it.
  const [status, setStatus] = useState('REFERRED');
  // Applications have no name of their own for this state.
  const names = proposalId && status !== 'REFERRED' ? 'proposalStatus' : 'quoteStatus';
  const check = useAction();

  /** Gives how the record stands and, once the insurer has decided, the way on. */
  const ask = async (): Promise<{ status?: string | null; goOn?: () => void }> => {
    // Whatever stage other than review the application has reached ends the wait, a refusal as
    // well as an approval, since the application page can show either.
    if (proposalId) {
      const { id, status } = await useInsurance.getState().loadProposal(proposalId);
      const isInReview = proposalStatusInfo(status).stage === 'review';
      return {
        status,
        goOn: isInReview
          ? undefined
          : () => router.dismissTo({ pathname: '/proposals/[id]', params: { id } }),
      };
    }
    const result = await useInsurance.getState().loadQuote(quoteId ?? '');
    // One offer is enough to end the wait, whatever the status says. Without offers it ends only
    // when the quote no longer awaits the insurer.
    const isAnswered = result.offers.length > 0 || !awaitsInsurer(result);
    // Announced only when there is an answer; a check that finds the quote still waiting reports
    // no change.
    if (isAnswered) noteChange(['quotes', 'quoteRequests']);
    return {
      status: result.quote.status,
      goOn: isAnswered ? () => router.replace('/quote/offers') : undefined,
    };
  };

  const checkNow = () =>
    check.run(async () => {
      // If loading fails, the lines below are skipped: the chip keeps the last known status and
      // the error appears under the banner.
      const answer = await ask();
      setStatus(statusCode(answer.status));
      // The person may have opened another screen while the request ran. Moving on is then left
      // out, so that they are not pulled away; the status is still updated for their return.
      if (navigation.isFocused()) answer.goOn?.();
    });

  // With neither id the check button is left out, as there is nothing to ask for; the two ways out
  // remain, the first of them leading to the applications.
  return (
    <Screen
      footer={
        <CtaBar>
          {Boolean(quoteId || proposalId) && (
            <Button icon="refresh-cw" label={t('qtCheckStatus')} loading={check.running} onPress={checkNow} />
          )}
          {/* Without an offer there is no application yet. */}
          <Button
            variant="secondary"
            label={t(isQuote ? 'quotesTitle' : 'myApplications')}
            onPress={() => router.replace(isQuote ? '/quotes' : '/proposals')}
          />
          <Button
            variant="tertiary"
            label={t('qtReturnHome')}
            onPress={() => router.replace('/(customer)/(tabs)')}
          />
        </CtaBar>
      }
    >
      <BrandHeader title={t('qtUnderwritingReview')} subtitle={t('qtPersonChecking')} />
      <QuoteSteps current={proposalId ? 3 : 2} />
      <Card style={styles.card}>
        <TintedIcon icon="clock" tint="gold" size={56} />
        <StatusChip label={td(`${names}_${status}`, status)} tone="warning" />
        <Text type="cardTitle">{t('qtManualUnderwriting')}</Text>
        <Text color={colors.neutral700}>{t('qtReferralBody')}</Text>
      </Card>
      <Banner icon="hourglass" body={t('qtExpectedResponse')} />
      <ActionError error={check.error} fallback={t('qtStatusNotRefreshed')} />
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'flex-start' } });
