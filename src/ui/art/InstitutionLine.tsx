import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { InstitutionMark } from './InstitutionMark';

interface Props {
  name: string;
  logoUrl?: string | null;
  initials?: string | null;
}

/** An institution in one line of a card: its small mark and its name. */
export function InstitutionLine({ name, logoUrl, initials }: Props) {
  return (
    <View style={styles.line}>
      {/* A mark that could not load its logo gives up for good, but a list draws its cards again. */}
      <InstitutionMark key={logoUrl} size={22} logoUrl={logoUrl} name={name} initials={initials} />
      <Text type="meta" color={colors.neutral700} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flexShrink: 1 },
});
