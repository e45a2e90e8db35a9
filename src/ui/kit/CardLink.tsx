import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { Press } from './Press';

/** A link that ends a card. */
export function CardLink({ children, onPress }: { children: string; onPress: () => unknown }) {
  return (
    <Press onPress={onPress} hitSlop={4} style={styles.link}>
      <Text type="label" color={colors.blue600}>
        {children}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  // Its touch area reaches into the card's edge.
  link: { minHeight: 44, marginBottom: -space.x3, justifyContent: 'center', alignSelf: 'flex-start' },
});
