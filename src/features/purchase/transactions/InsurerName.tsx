import { StyleSheet, View } from 'react-native';
import { useInsurerLogo } from '@/features/purchase/insurerDirectory';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { compactText } from '@/ui/brand/DetailRow';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

type Name = string | null | undefined;

/** An insurer with its mark, at the end of a compact row. */
export function InsurerName({ id, name, logo }: { id: Name; name: Name; logo?: Name }) {
  const logoUrl = useInsurerLogo(id, name, logo);
  return (
    <View style={styles.row}>
      <InstitutionMark key={logoUrl} size={24} logoUrl={logoUrl} name={name} />
      <Text style={styles.name}>{name || '—'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.x2 },
  name: { ...compactText, flexShrink: 1, textAlign: 'right' },
});
