/*
 * Lets somebody type a price with its breakdown, conditions and last day, and sends it once it
 * builds. The texts live in the draft that the caller passes in, so closing the form does not lose
 * them. Each change goes to the draft, which builds the offer anew for the next render; pressing
 * send only reads that result, and either passes the body on or shows the error.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarrierOfferSubmission } from '@/core/api/carrierQuoteRequests';
import { DateField } from '@/forms/fields/DateField';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { InfoRow } from '@/ui/kit/InfoRow';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import type { OfferDraft } from './useOfferDraft';

interface Props {
  draft: OfferDraft;
  busy: boolean;
  /**
   * Called only with a body that was built without an error.
   */
  onSend: (offer: CarrierOfferSubmission) => void;
  onCancel: () => void;
}

/**
 * Each first name is a member of the draft's texts. `as const` keeps the names literal, so that
 * they can index those texts; the second is the copy key of the label.
 */
const AMOUNTS = [
  ['premium', 'cqrPremium'],
  ['tax', 'cqrTax'],
  ['fee', 'cqrFee'],
] as const;

/** A price that a person at the insurer names. */
export function OfferForm({ draft, busy, onSend, onCancel }: Props) {
  const { t } = useTranslation();
  // Belongs to the last press of send; typing does not change it.
  const [fault, setFault] = useState('');
  // linesSum counts a line that does not read as an amount as 0. Lines of 60 000 and 40 000
  // against a total of 100 000 keep the breakdown hint plain; any other sum puts it in the error
  // style.
  const { texts, lines, linesSum, built, change } = draft;
  const thisYear = new Date().getFullYear();
  // Both amounts are filled into the breakdown hint and the error texts. A missing total counts as
  // 0 here, while its own row shows a dash.
  const sums = { sum: fcfa(linesSum), total: fcfa(built.total ?? 0) };

  // A good build also clears the message that an earlier press left.
  const send = () => {
    setFault(built.ok ? '' : t(`cqrErr_${built.error}`, sums));
    if (built.ok) onSend(built.body);
  };

  // The lines are keyed by the number that the draft gave them and not by position, so that
  // removing one does not hand its fields to the next.
  return (
    <Card>
      <SectionTitle title={t('cqrOfferTitle')} />
      {AMOUNTS.map(([name, label]) => (
        <TextField
          key={name}
          label={t(label)}
          keyboardType="decimal-pad"
          value={texts[name]}
          onChangeText={(text) => change({ [name]: text })}
        />
      ))}
      <InfoRow strong label={t('cqrTotal')} value={built.total === null ? '—' : fcfa(built.total)} />

      <SectionTitle title={t('cqrBreakdown')} />
      {lines.map(({ key, label, amount }) => (
        <View key={key} style={styles.line}>
          <TextField
            label={t('cqrLineLabel')}
            value={label}
            onChangeText={(text) => draft.changeLine(key, { label: text })}
          />
          <TextField
            label={t('cqrLineAmount')}
            keyboardType="decimal-pad"
            value={amount}
            onChangeText={(text) => draft.changeLine(key, { amount: text })}
          />
          <Button
            size="small"
            variant="tertiary"
            icon="trash-2"
            label={t('cqrRemoveLine')}
            onPress={() => draft.removeLine(key)}
          />
        </View>
      ))}
      {lines.length > 0 && (
        <Text style={linesSum === (built.total ?? 0) ? fieldStyles.hint : fieldStyles.error}>
          {t('cqrBreakdownHint', sums)}
        </Text>
      )}
      <Button variant="secondary" icon="plus" label={t('cqrAddLine')} onPress={draft.addLine} />

      <TextField
        multiline
        label={t('cqrConditions')}
        value={texts.conditions}
        onChangeText={(conditions) => change({ conditions })}
      />
      <DateField
        required
        label={t('cqrValidUntil')}
        value={texts.validUntil}
        minYear={thisYear}
        maxYear={thisYear + 1}
        onChange={(validUntil) => change({ validUntil })}
      />
      <FieldNote error={fault} />
      <Button label={t('cqrSendOffer')} loading={busy} onPress={send} />
      <Button variant="tertiary" label={t('cancel')} disabled={busy} onPress={onCancel} />
    </Card>
  );
}

const styles = StyleSheet.create({ line: { gap: space.x2 } });
