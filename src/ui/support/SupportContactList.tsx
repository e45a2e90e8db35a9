import { StyleSheet, View } from 'react-native';
import { LinkRow } from '../kit/LinkRow';
import { Text } from '../Text';
import { space } from '../theme';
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
        <LinkRow key={icon} icon={icon} text={label} url={url} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: space.x1 } });
