/*
 * Lists the people who benefit from a policy, with their role and share, and offers editing and
 * the history beneath. The parent owns both the data and the open state of the history; this
 * component reports presses and draws what it is given. The history is mounted only while it is
 * open, so its request is not made before somebody asks for it.
 */
import { StyleSheet, View } from 'react-native';
import type { BeneficiaryRecord } from '@/core/api/policies';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { BeneficiaryHistory } from './BeneficiaryHistory';
import { beneficiaryShare } from './beneficiaryShare';

interface Props {
  policyId: string;
  people: readonly BeneficiaryRecord[];
  onEdit: () => void;
  historyOpen: boolean;
  onHistory: () => void;
}

/**
 * Only an explicit `true` counts as revocable. A null or missing value is treated as locked, which
 * errs towards forbidding the edit. A single locked person disables the edit button for the whole
 * list; an empty list leaves it enabled.
 */
const isLocked = ({ revocable }: BeneficiaryRecord) => revocable !== true;

export function BeneficiaryList({ policyId, people, onEdit, historyOpen, onHistory }: Props) {
  const translator = useTranslation();
  const { t, td } = translator;
  // Builds the line under the name from up to three parts. For relationship "spouse", designation
  // "CONTINGENT" and `revocable` null, it looks up `relationship_SPOUSE` with "spouse" as the
  // fallback, then adds the contingent and irrevocable words. A designation other than "PRIMARY",
  // even a missing one, reads as contingent.
  const roleOf = (person: BeneficiaryRecord) =>
    [
      person.relationship && td(`relationship_${person.relationship.toUpperCase()}`, person.relationship),
      t(person.designation === 'PRIMARY' ? 'benPrimary' : 'benContingent'),
      isLocked(person) && t('benIrrevocable'),
    ]
      .filter(Boolean)
      .join(' · ');

  return (
    <>
      {people.length === 0 && <Text color={colors.neutral600}>{t('benNone')}</Text>}
      {people.map((person) => (
        <View key={person.id} style={styles.person}>
          <TintedIcon round icon="user-round" size={40} />
          <View style={styles.words}>
            <Text type="label">{person.full_name || '—'}</Text>
            <Text type="meta" color={colors.neutral600}>
              {roleOf(person)}
            </Text>
          </View>
          <Text type="label">{beneficiaryShare(person, translator)}</Text>
        </View>
      ))}
      <Button variant="secondary" label={t('benEdit')} disabled={people.some(isLocked)} onPress={onEdit} />
      <Button variant="tertiary" icon="history" label={t('benHistory')} onPress={onHistory} />
      {historyOpen && <BeneficiaryHistory policyId={policyId} />}
    </>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  words: { flex: 1, gap: space.x1 },
});
