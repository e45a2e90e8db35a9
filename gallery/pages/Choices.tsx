/*
 * Builds a complete screen with a header, a group of radio cards and a footer bar, instead of a
 * list of samples. One number in state decides which card is selected, and pressing a card
 * replaces it, so the choice is exclusive.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { RadioCard } from '@/ui/brand/RadioCard';
import { Button } from '@/ui/kit/Button';
import { Money } from '@/ui/kit/Money';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { space } from '@/ui/theme';

/** A whole screen, as most of the app's are made. */
export function Choices() {
  // The header and the radio group use the same translated title, so the group is announced by the
  // words that stand above it.
  const { t } = useTranslation();
  // The position of the chosen card, counted from 0. The numbers are written out at each card, in
  // both the comparison and the handler, so a card that is added or moved needs both changed.
  const [chosen, setChosen] = useState(0);
  return (
    <Screen
      footer={
        <CtaBar>
          <Button variant="brand" label={t('next')} icon="arrow-right" />
          <Button variant="tertiary" size="small" label={t('claimSaveDraft')} />
        </CtaBar>
      }
    >
      <BrandHeader title={t('claimSelectPolicyTitle')} subtitle={t('claimSelectPolicySubtitle')} />
      <View role="radiogroup" aria-label={t('claimSelectPolicyTitle')} style={{ gap: space.x3 }}>
        <RadioCard
          icon="car"
          title="Toyota Corolla"
          subtitle="AUTO-2026-004512"
          selected={chosen === 0}
          onPress={() => setChosen(0)}
          right={<StatusChip label={t('policyStatus_ACTIVE')} tone="success" />}
        />
        <RadioCard
          icon="heart-pulse"
          tint="red"
          title={t('catHealth')}
          subtitle={t('catLifeCaption')}
          selected={chosen === 1}
          onPress={() => setChosen(1)}
        >
          <Money amount={4_825_000} />
        </RadioCard>
        <RadioCard title={t('catMore')} selected={chosen === 2} onPress={() => setChosen(2)} />
      </View>
    </Screen>
  );
}
