/*
 * Asks who is to be insured: the person or someone else, who is then described by name,
 * relationship and date of birth. The answer belongs to the parent, which gets a complete new
 * value on each change and passes it back as `insured`. The one thing kept here is the other
 * person's details while "Me" is selected.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InsuredPerson } from '@/core/domain/insuredPerson';
import { DateField } from '@/forms/fields/DateField';
import { MasterSelectField } from '@/forms/fields/MasterSelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { RadioCard } from '@/ui/brand/RadioCard';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { FieldNote } from '@/ui/kit/FieldNote';
import { TextField } from '@/ui/kit/TextField';
import { colors, radius, space } from '@/ui/theme';

/**
 * The blank start for someone else: it fills the fields when nobody was named before, and also
 * when they are to begin anew.
 */
const NOBODY: InsuredPerson = { mode: 'other', full_name: '', date_of_birth: '', relationship: '' };

interface Props {
  /**
   * Its mode decides which card is selected and whether the fields are shown.
   */
  insured: InsuredPerson;
  /**
   * Receives the whole value, not just the field that changed.
   */
  onChange: (insured: InsuredPerson) => void;
  error?: string;
}

/**
 * The second card does two things. Tapped after "Me", it brings back whoever was named before;
 * tapped while already selected, it empties the fields.
 */
export function InsuredStep({ insured, onChange, error }: Props) {
  const { t } = useTranslation();
  /** Who was named before "Me" was tapped, perhaps by mistake. */
  const [left, setLeft] = useState(NOBODY);

  return (
    <View style={styles.step}>
      <SectionHeading title={t('qtWhoCover')} />
      <RadioCard
        icon="user"
        title={t('qtMe')}
        selected={insured.mode === 'self'}
        onPress={() => {
          // Only details of another person are worth keeping. Without this check a second tap on
          // "Me" would store the "self" value, and the other card would then hand that back
          // instead of the name typed earlier.
          if (insured.mode === 'other') setLeft(insured);
          onChange({ mode: 'self' });
        }}
      />
      {/* The fields stand beside the choice, not in it: a tap between them would begin anew. */}
      <View style={insured.mode === 'other' && styles.open}>
        <RadioCard
          icon="users"
          tint="gold"
          title={t('qtSomeoneElse')}
          selected={insured.mode === 'other'}
          onPress={() => onChange(insured.mode === 'other' ? NOBODY : left)}
          style={insured.mode === 'other' && styles.head}
        />
        {insured.mode === 'other' && (
          <View style={styles.fields}>
            <TextField
              label={t('fullName')}
              value={insured.full_name}
              autoCapitalize="words"
              onChangeText={(full_name) => onChange({ ...insured, full_name })}
            />
            <MasterSelectField
              label={t('qtRelationshipToYou')}
              required
              domain="persons"
              list="relationship"
              otherAllowed={false}
              value={insured.relationship}
              onChange={(relationship) => onChange({ ...insured, relationship })}
            />
            <DateField
              required
              label={t('dateOfBirth')}
              value={insured.date_of_birth}
              maxYear={new Date().getFullYear()}
              onChange={(date_of_birth) => onChange({ ...insured, date_of_birth })}
            />
          </View>
        )}
      </View>
      <FieldNote error={error} />
    </View>
  );
}

/**
 * While someone else is selected, `open` draws one frame around card and fields, and `head` takes
 * away the card's own border and background so that the two read as one.
 */
const styles = StyleSheet.create({
  step: { gap: space.x3 },
  open: {
    borderWidth: 1.5,
    borderRadius: radius.feature,
    borderColor: colors.blue600,
    backgroundColor: colors.blue50,
  },
  head: { borderWidth: 0, backgroundColor: 'transparent' },
  fields: { gap: space.x4, padding: space.x4, paddingTop: 0 },
});
