/*
 * Shows a hand-typed vehicle as a card with its make and model, the words that it awaits review,
 * and a button to change it. It holds no state: the vehicle, the error and the note all come from
 * the owner.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { selectionLabel, type VehicleSelection } from './vehicleSelection';

interface Props {
  vehicle: VehicleSelection;
  /**
   * Carries no vehicle: it only tells the owner that the person wants to change this one.
   */
  onChange: () => void;
  /**
   * Colours the border of the card and stands below it; an empty text leaves the border as it is.
   */
  error?: string;
  note: ReactNode;
}

/** A vehicle typed by hand, which the reference does not know yet. */
export function PendingVehicle({ vehicle: { make, model }, onChange, error, note }: Props) {
  const { t } = useTranslation();
  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{`${t('vehicleMake')} · ${t('vehicleModel')}`}</Text>
      <Card style={[styles.card, Boolean(error) && { borderColor: colors.danger }]}>
        <TintedIcon icon="car" />
        <View style={styles.words}>
          <Text type="label">{selectionLabel({ make, model })}</Text>
          <Text type="caption" color={colors.dangerText}>
            {t('vehiclePendingReview')}
          </Text>
        </View>
        <Button variant="tertiary" size="small" label={t('vehicleChange')} onPress={onChange} />
      </Card>
      {note}
      <FieldNote error={error} />
    </View>
  );
}

/**
 * The words take up the free width, which keeps the button at the end of the row.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', padding: space.x3 },
  words: { flex: 1, gap: space.x1 },
});
