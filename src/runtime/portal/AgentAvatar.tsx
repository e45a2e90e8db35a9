/*
 * Draws a circle with a person's initials, or a user icon when the name yields none.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { agentColors, type } from '@/ui/theme';
import { agentInitials } from './agentInitials';

/**
 * The contents follow the size: at 40 the radius is 20, the letters are 14 (14.4 rounded) and the
 * icon is 20. The letters ignore the phone's text enlargement, because the circle would not grow
 * with them.
 */
export function AgentAvatar({ name, size = 40 }: { name?: string | null; size?: number }) {
  const initials = agentInitials(name);
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      {initials ? (
        <Text
          color={agentColors.navy}
          maxFontSizeMultiplier={1}
          style={{ fontFamily: type.cardTitle.fontFamily, fontSize: Math.round(size * 0.36) }}
        >
          {initials}
        </Text>
      ) : (
        <Icon name="user" size={Math.round(size * 0.5)} color={agentColors.navy} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: agentColors.blueTint,
    borderWidth: 1,
    borderColor: agentColors.borderStrong,
  },
});
