/*
 * Shows the current sort order beside a filter button, and holds the sheet that the button opens.
 * The sheet takes two kinds of input: choices, which come back through onApply, and typed limits,
 * which go to the parent with each change of the text. The parent owns both, and this component
 * remembers just whether the sheet is open. The count joins the pending choices with the current
 * limits, so the number of matching offers is known before the choices are applied.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { filterOffers, insurerSummary } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { FilterButton } from '@/ui/filters/FilterButton';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { sortSection } from '@/ui/filters/sections';
import { activeFilterCount } from '@/ui/filters/selection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { type AmountLimits, offerFilters, paymentMethodsOf, sortOf } from './offerFilters';
import { useOfferSorts } from './useOfferSorts';

interface Props {
  /**
   * Pass the list before filtering. The insurers and payment methods on offer are taken from it,
   * so with a filtered list options would vanish as soon as others were chosen.
   */
  offers: readonly OfferRecord[];
  /**
   * Keyed by section: prov, level and method below have to match the keys that offerFilters reads.
   */
  choices: FilterValues;
  onChoices: (choices: FilterValues) => void;
  /** These apply as they are typed. */
  limits: AmountLimits;
  /**
   * Receives the whole set of limits each time, not just the one that was typed.
   */
  onLimits: (limits: AmountLimits) => void;
  /**
   * Called by the button in the footer of the sheet. What clearing means is left to the parent,
   * which owns both the choices and the limits.
   */
  onClear: () => void;
}

/** The order of the offers, and the sheet in which it and the filters are changed. */
export function OfferFiltersBar({ offers, choices, onChoices, limits, onLimits, onClear }: Props) {
  const { t, language } = useTranslation();
  const [open, setOpen] = useState(false);
  const sorts = useOfferSorts();
  // Built anew on each render, so the options follow the offers and the language. Insurers and
  // payment methods come from the offers themselves, while the three cover levels are fixed and
  // may match no offer.
  const sections: FilterSection[] = [
    sortSection(t, sorts),
    {
      key: 'prov',
      single: false,
      title: t('ofInsurer'),
      options: insurerSummary(offers).map(({ carrierId, name }) => ({ value: carrierId, label: name })),
    },
    {
      key: 'level',
      single: false,
      title: t('ofCoverLevel'),
      options: [
        { value: 'essential', label: t('ofLevelEssential') },
        { value: 'standard', label: t('ofLevelStandard') },
        { value: 'full', label: t('ofLevelFull') },
      ],
    },
    {
      key: 'method',
      single: false,
      title: t('ofPaymentOptions'),
      options: paymentMethodsOf(offers).map((code) => ({ value: code, label: networkName(code) })),
    },
  ];
  // Counts the limits that hold some text. They are not sections, so activeFilterCount is not
  // given them and they are added to its result: 2 from there and a typed maximum make 3 on the
  // button.
  const typed = Object.values(limits).filter((limit) => limit !== '').length;
  // Finds the option that carries the translated label. If no option matches, the text ends after
  // the colon.
  const sort = sorts.find(({ value }) => value === sortOf(choices));

  // Makes one numeric field bound to a key of the limits; the spread keeps the other two as they
  // were. The text is passed on unparsed, so half-typed input is not rewritten. Keep it a function
  // that is called: as a component defined in here it would be a new type on each render, and the
  // field would be mounted again and lose focus while typing.
  const amountField = (key: keyof AmountLimits, label: string, placeholder: string) => (
    <TextField
      label={label}
      placeholder={placeholder}
      keyboardType="numeric"
      value={limits[key]}
      onChangeText={(text) => onLimits({ ...limits, [key]: text })}
    />
  );

  return (
    <View style={styles.bar}>
      <Text type="label" color={colors.neutral700} style={styles.fill}>
        {t('ofSort') + colon(language) + (sort?.label ?? '')}
      </Text>
      <FilterButton
        label={t('ofFilters')}
        count={activeFilterCount(choices, sections) + typed}
        onPress={() => setOpen(true)}
      />
      <FiltersSheet
        visible={open}
        onClose={() => setOpen(false)}
        subtitle={t('ofFilterTitle')}
        sections={sections}
        value={choices}
        onApply={onChoices}
        count={(pending) => filterOffers(offers, offerFilters(pending, limits)).length}
        footer={
          <Card>
            <View style={styles.pair}>
              <View style={styles.fill}>{amountField('min', t('ofMinPremium'), '0')}</View>
              <View style={styles.fill}>{amountField('max', t('ofMaxPremium'), t('ofNoLimit'))}</View>
            </View>
            {amountField('excess', t('ofMaxExcess'), t('ofNoLimit'))}
            <Button variant="secondary" label={t('ofClearFilters')} onPress={onClear} />
          </Card>
        }
      />
    </View>
  );
}

/**
 * The same fill style makes the sort label push the button to the edge of the bar, and gives the
 * minimum and the maximum equal halves of the pair.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  pair: { flexDirection: 'row', alignItems: 'flex-end', gap: space.x3 },
  fill: { flex: 1 },
});
