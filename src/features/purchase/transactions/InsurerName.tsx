/*
 * Shows an insurer's logo and name pushed to the right end of a detail row, with a dash where no
 * name is known.
 */
import { StyleSheet, View } from 'react-native';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { compactText } from '@/ui/brand/DetailRow';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import type { Insured } from './insuredBy';

/** An insurer with its mark, at the end of a compact row. */
export function InsurerName({ insured }: { insured: Insured }) {
  // The hook hands back a function, which is called at once with this insurer. Its logo address is
  // also the key below, so another logo mounts a fresh mark instead of reusing the old one's
  // state.
  const mark = useInsurerMark()(insured);
  return (
    <View style={styles.row}>
      <InstitutionMark key={mark.logoUrl} size={24} {...mark} />
      <Text style={styles.name}>{mark.name || '—'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.x2 },
  name: { ...compactText, flexShrink: 1, textAlign: 'right' },
});
