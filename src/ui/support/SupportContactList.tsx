import { StyleSheet, View } from 'react-native';
import { openLink } from '@/platform/links';
import { Icon } from '../kit/Icon';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { supportLinks } from './supportLinks';
import { useSupportContacts } from './useSupportContacts';

interface Props {
  /** Shows the address for partners. */
  partner?: boolean;
  heading?: string;
}

/** Draws nothing, not even its heading, while there is no way to reach anybody. */
export function SupportContactList({ partner = false, heading }: Props) {
  const contacts = useSupportContacts();
  const links = contacts ? supportLinks(contacts, partner) : [];
  if (links.length === 0) return null;

  return (
    <View style={styles.list}>
      {Boolean(heading) && <Text type="cardTitle">{heading}</Text>}
      {links.map(({ icon, label, url }) => (
        <Press key={icon} role="link" label={label} onPress={() => void openLink(url)} style={styles.row}>
          <Icon name={icon} size={18} color={colors.blue600} />
          <Text type="label" color={colors.blue600} style={styles.label}>
            {label}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.x1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44 },
  label: { flex: 1 },
});
