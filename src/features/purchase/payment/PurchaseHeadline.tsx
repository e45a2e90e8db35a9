/*
 * Turns the stage of a purchase into a badge, a title and one explaining sentence. The stage picks
 * an entry of `headlines`, whose copy keys are translated at render, while the provider's name
 * comes from the insurance store and not from the props. An issued purchase gets more than the
 * others: the swoosh, two closing sentences and, if its cover has yet to begin, the first day. The
 * polite live region lets a screen reader tell of a new stage without interrupting what it is
 * saying.
 */
import { StyleSheet, View } from 'react-native';
import type { PurchaseStage } from '@/core/domain/purchaseStage';
import { networkName } from '@/core/domain/receipts';
import { useInsurance } from '@/core/purchase/useInsurance';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { useFormatters } from '@/ui/data/useFormatters';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { SpokenView } from '@/ui/kit/SpokenView';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';

interface Words {
  title: CopyKey;
  subtitle: CopyKey;
  icon: IconName;
  color: string;
}

/**
 * A full Record, so a stage added to PurchaseStage does not compile until it has its words here. A
 * failed issuance keeps the clock and gold, unlike a failed payment with its cross and danger
 * colour, because its subtitle tells that the payment itself went through.
 */
const headlines: Record<PurchaseStage, Words> = {
  issued: {
    title: 'cfCoveredTitle',
    subtitle: 'cfCoveredSubtitle',
    icon: 'check',
    color: colors.successText,
  },
  unpaid: { title: 'cfVerifying', subtitle: 'cfInProgressBody', icon: 'clock', color: colors.blue600 },
  issuing: { title: 'cfInProgress', subtitle: 'cfInProgressBody', icon: 'clock', color: colors.blue600 },
  'issuance failed': {
    title: 'cfIssuanceFailedTitle',
    subtitle: 'errPaymentOkIssuanceFailed',
    icon: 'clock',
    color: colors.gold600,
  },
  refunded: { title: 'cfRefundTitle', subtitle: 'cfRefundBody', icon: 'x', color: colors.danger },
  paying: { title: 'ppAwaiting', subtitle: 'ppActivationNote', icon: 'clock', color: colors.blue600 },
  'payment failed': {
    title: 'payNotCompleted',
    subtitle: 'payFailedBody',
    icon: 'x',
    color: colors.danger,
  },
};

interface Props {
  stage: PurchaseStage;
  /**
   * Null, undefined and an empty string all count as no known date, and the line about a later
   * start is then left out.
   */
  startsAt?: string | null;
}

/** Where a purchase stands, in one sentence. */
export function PurchaseHeadline({ stage, startsAt }: Props) {
  const { t } = useTranslation();
  const { date } = useFormatters();
  // Compared at render: a cover from 1 February seen on 20 January is announced as starting later,
  // and the line goes with the first render after that moment. An unreadable date parses to NaN,
  // which is greater than nothing, so no line appears. The `?? ''` only satisfies the type, as
  // Boolean() does not narrow it.
  const startsLater = stage === 'issued' && Boolean(startsAt) && Date.parse(startsAt ?? '') > Date.now();
  const provider = useInsurance((state) => networkName(state.payment?.provider));
  const { title, subtitle, icon, color } = headlines[stage];
  // Handed over with whichever subtitle is shown. Without a provider's name the general word for a
  // network stands in, so the sentence has no gap.
  const facts = { provider: provider || t('coNetwork'), status: t('payFailedDefault') };
  return (
    <SpokenView aria-live="polite" style={styles.headline}>
      <View style={styles.row}>
        <View style={[styles.badge, { backgroundColor: color }]}>
          <Icon name={icon} size={32} strokeWidth={3} color={colors.white} />
        </View>
        <View style={styles.words}>
          <Text role="heading" aria-level={1} maxFontSizeMultiplier={1.6} style={styles.title}>
            {t(title)}
          </Text>
          {stage === 'issued' && <BrandArt name="gold_swoosh" width={180} style={styles.swoosh} />}
        </View>
      </View>
      <Text>{t(subtitle, facts)}</Text>
      {startsLater && <Text type="cardTitle">{t('cfStartsOn', { date: date(startsAt) })}</Text>}
      {stage === 'issued' && (
        <Text color={colors.neutral600}>{`${t('cfCoveredBody')} ${t('cfIssuedBody')}`}</Text>
      )}
    </SpokenView>
  );
}

const styles = StyleSheet.create({
  headline: { gap: space.x3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  badge: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
  title: type.pageTitle,
  swoosh: { alignItems: 'flex-start' },
});
