/*
 * Shows the headline card full, compact and with a picture in place of an icon, and then the grid
 * of facts on its own. The facts are prepared once as lists and shared between the cards and the
 * grid.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { HeroCard } from '@/ui/brand/HeroCard';
import { MetaGrid, type MetaItem } from '@/ui/brand/MetaGrid';
import { Button } from '@/ui/kit/Button';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Sample, Samples } from '../Samples';

export function Heroes() {
  const { t, date } = useTranslation();
  // The renewal date goes through the translation hook's date function, while the policy number
  // and the premium are fixed text and stay the same in both languages.
  const three: MetaItem[] = [
    { icon: 'calendar-days', label: t('claimPolicyNumberLabel'), value: 'AUTO-2026-004512' },
    { icon: 'wallet', label: t('cmpPremium'), value: '1,284,500 FCFA' },
    { icon: 'calendar-clock', label: t('homeRenewals'), value: date('2027-03-14'), tone: 'danger' },
  ];
  // Extends the first list, so an edit there also changes the compact card and the grid.
  const four: MetaItem[] = [
    ...three,
    { icon: 'shield-check', label: t('catHealth'), value: '4 / 5', tone: 'warning' },
  ];
  const chip = <StatusChip label={t('policyStatus_CANCELLATION_PENDING')} tone="warning" />;
  // The empty middle entry in "lines" shows how the card deals with a line that has no text.
  return (
    <Samples title="Headline cards">
      <HeroCard
        icon="car"
        title={t('insuranceOffer')}
        provider="Zenith Assurances"
        lines={['AUTO-2026-004512', '', t('policyNote_EXPIRING')]}
        chip={<StatusChip label={t('policyStatus_ACTIVE')} tone="success" />}
        meta={three}
      />
      <HeroCard compact icon="heart-pulse" title={t('claimSelectPolicySubtitle')} chip={chip} meta={four}>
        <Button label={t('claimViewTimeline')} variant="secondary" icon="history" />
      </HeroCard>
      <HeroCard
        image={require('../../assets/brand/map_gold_network.webp')}
        title={t('cmpStartTitle')}
        provider="Axe Vie"
      />
      <Sample name="two columns">
        <MetaGrid items={four} />
      </Sample>
    </Samples>
  );
}
