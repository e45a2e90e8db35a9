/*
 * Draws the editing panel for one beneficiary as a controlled form: values come from `draft`, and
 * nothing is kept in local state. An edit goes to the parent through `onChange` as a change to a
 * single field, and comes back on the next render as a new draft. The name cannot be edited once
 * the draft carries a `party_id`. Removal is left to the parent as well.
 */
import { StyleSheet, View } from 'react-native';
import type { BeneficiaryDraft } from '@/core/domain/beneficiaries';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { TextField } from '@/ui/kit/TextField';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  draft: BeneficiaryDraft;
  /**
   * Gets one changed field per call, for example `{ full_name }`, so the receiver has to merge it
   * into the draft rather than replace the draft. The share arrives as the typed text, unparsed.
   */
  onChange: (change: Partial<BeneficiaryDraft>) => void;
  onRemove: () => void;
}

export function BeneficiaryFields({ draft, onChange, onRemove }: Props) {
  const { t, td } = useTranslation();
  // A missing relationship becomes empty text, so the field shows nothing and the lookup key never
  // contains the word "null".
  const relationship = draft.relationship ?? '';
  return (
    <View style={styles.panel}>
      <ChoiceChips
        label={t('benDesignation')}
        options={[
          { value: 'PRIMARY', label: t('benPrimary') },
          { value: 'CONTINGENT', label: t('benContingent') },
        ]}
        value={draft.designation}
        onChange={(designation) => onChange({ designation })}
      />
      <TextField
        label={t('benName')}
        value={draft.full_name}
        editable={!draft.party_id}
        autoCapitalize="words"
        onChangeText={(full_name) => onChange({ full_name })}
      />
      <TextField
        label={t('benRelationship')}
        // It may be a code of the server's; what somebody types stays as they type it, also in capitals.
        value={td(`relationship_${relationship}`) || relationship}
        onChangeText={(typed) => onChange({ relationship: typed })}
      />
      <TextField
        label={t('benShare')}
        value={String(draft.allocation_pct)}
        keyboardType="decimal-pad"
        onChangeText={(allocation_pct) => onChange({ allocation_pct })}
      />
      <Button variant="tertiary" icon="trash-2" label={t('benRemove')} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: space.x3,
    padding: space.x3,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.control,
    backgroundColor: colors.neutral50,
  },
});
