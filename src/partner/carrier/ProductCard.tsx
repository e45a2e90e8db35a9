/*
 * Shows a product with its status, approved tariff and number of policies, and lets whoever may do
 * so switch its sale. The card keeps no copy of the product: the switch is given onChanged, and
 * what is shown follows the product prop. The switch is drawn only if the product itself says
 * can_toggle.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarrierProduct } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { localized } from '@/core/domain/text';
import type { StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useCode, useLineName } from './useCode';
import { useSaleSwitch } from './useSaleSwitch';

interface Props {
  product: CarrierProduct;
  onChanged: (product: CarrierProduct) => void;
}

/**
 * A status without an entry here, or no status at all, gets the info tone.
 */
const TONES: Readonly<Record<string, StatusTone>> = { ACTIVE: 'success', RETIRED: 'neutral' };

export function ProductCard({ product, onChanged }: Props) {
  const { t, date, language } = useTranslation();
  const code = useCode();
  const lineName = useLineName();
  const { id, name, status, tariffs, policies_in_force } = product;
  // The first approved tariff in list order wins: with approved versions 1 and 3 in that order,
  // the card names version 1. If none is approved the card says so.
  const tariff = listOf(tariffs).find((each) => each.status === 'APPROVED');
  return (
    <Card>
      <View style={styles.title}>
        <Text type="cardTitle" style={styles.name}>
          {localized(name, language)}
        </Text>
        <StatusChip label={code(status)} tone={TONES[status ?? ''] ?? 'info'} />
      </View>
      <Text type="meta" color={colors.neutral600}>
        {t('caProductLine', {
          code: product.code ?? '',
          version: product.version ?? '',
          line: lineName(product.line_code),
          date: date(product.effective_from),
        })}
      </Text>
      <Text type="meta">
        {[
          tariff ? t('caApprovedTariff', { version: tariff.version ?? '' }) : t('caNoApprovedTariff'),
          t('caPoliciesInForceCount', { count: policies_in_force ?? 0 }),
        ].join(' · ')}
      </Text>
      <Button
        size="small"
        variant="secondary"
        label={t('cdViewDetails')}
        onPress={() => router.push({ pathname: '/carrier/products/[id]', params: { id } })}
      />
      {product.can_toggle && <SaleSwitch product={product} onChanged={onChanged} />}
    </Card>
  );
}

/**
 * Changes the sale in two steps, so that one tap cannot do it. The first button only unfolds the
 * text field; the second, styled and enabled as useSaleSwitch says, runs the change.
 */
function SaleSwitch({ product, onChanged }: Props) {
  const { field, label, variant, disabled, run } = useSaleSwitch(product, onChanged);
  // Holds the running and failed state of the change. It is called before the early return, as
  // hooks must be, and so lives on while the switch is folded.
  const switching = useAction();
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) {
    return (
      <Button size="small" variant="tertiary" label={label} expanded={false} onPress={() => setOpen(true)} />
    );
  }
  // The error stands between the field and the button, where the person can correct the text and
  // try again. The switch folds up through the after callback of the run.
  return (
    <>
      <TextField {...field} />
      <ErrorNotice error={switching.error} />
      <Button
        label={label}
        variant={variant}
        disabled={disabled}
        loading={switching.running}
        onPress={() => void switching.run(run, { after: () => setOpen(false) })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flex: 1 },
});
