import { Text } from 'react-native';

/** The least that an app can be: what a start costs is compared with it. */
export default function Empty() {
  return <Text role="heading">Velmora</Text>;
}
