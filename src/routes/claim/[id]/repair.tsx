/*
 * Shows the repair assessment of one claim and leads on to its settlement. The loaded record goes
 * through the panel to the card, which turns each raw amount into a number or null with num and
 * leaves out what is missing. The button to the settlement stays disabled until the load holds
 * data.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { ClaimsApi, type RepairAssessment } from '@/core/api/claims';
import { num } from '@/core/domain/num';
import { noneYet } from '@/features/claims/noneYet';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Repair() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const repair = useLoad(() => noneYet(ClaimsApi.repair(id)), [id]);
  // The button sits below the panel rather than inside it, so it is visible in the loading and
  // empty states too, but greyed out.
  return (
    <Screen onRefresh={repair.reload}>
      <AppHeader back title={t('repairTitle')} />
      <StaleNote record={repair} />
      <StatePanel
        {...repair}
        loadingLabel={t('repairLoading')}
        emptyTitle={t('repairNone')}
        emptyMessage={t('repairNoneBody')}
      >
        {(held) => <Assessment repair={held} />}
      </StatePanel>
      <Button
        icon="arrow-right"
        label={t('repairViewSettlement')}
        disabled={!repair.data}
        onPress={() => router.push({ pathname: '/claim/[id]/settlement', params: { id } })}
      />
    </Screen>
  );
}

/**
 * The rows are independent of each other: a record that has just a status gives a card with one
 * chip, and a garage or an approved amount can appear later without any change here.
 */
function Assessment({ repair }: { repair: RepairAssessment }) {
  const { t, td } = useTranslation();
  const { xaf } = useFormatters();
  const { status, garage_name, authorization_reference } = repair;
  // Compared with null below and not tested for truth, because a deductible of 0 is a real answer
  // and must still be shown.
  const deductible = num(repair.deductible_minor);
  return (
    <Card feature>
      {Boolean(status) && <StatusChip tone="warning" label={td(`repairStatus_${status}`, status)} />}
      {Boolean(garage_name) && <Text type="cardTitle">{garage_name}</Text>}
      <Amount label={t('repairEstimate')} minor={num(repair.estimate_minor)} />
      <Amount label={t('repairApproved')} minor={num(repair.approved_minor)} />
      {deductible !== null && <Text>{t('repairDeductible', { amount: xaf(deductible) })}</Text>}
      {Boolean(authorization_reference) && (
        <Text>{t('repairAuthorization', { ref: authorization_reference })}</Text>
      )}
    </Card>
  );
}

/**
 * Expects an amount that has been through num. Null removes the label together with the value, so
 * no heading is left without a figure; 0 is formatted and shown like other amounts.
 */
function Amount({ label, minor }: { label: string; minor: number | null }) {
  const { xaf } = useFormatters();
  if (minor === null) return null;
  return (
    <View>
      <Text type="meta" color={colors.neutral600}>
        {label}
      </Text>
      <Text type="cardTitle">{xaf(minor)}</Text>
    </View>
  );
}
