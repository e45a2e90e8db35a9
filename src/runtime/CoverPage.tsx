import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/icons';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  icon: IconName;
  iconColor?: string;
  title: string;
  body: string;
  children?: ReactNode;
}

/** A page that stands in the way of the screens and says why. */
export function CoverPage({ icon, iconColor = colors.blue600, title, body, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      role="main"
      style={styles.page}
      contentContainerStyle={[
        styles.centred,
        { paddingTop: top + space.x5, paddingBottom: bottom + space.x5 },
      ]}
    >
      <Card feature style={styles.card}>
        <Icon name={icon} size={40} color={iconColor} />
        <Text type="sectionTitle" role="heading" aria-level={1}>
          {title}
        </Text>
        <Text color={colors.neutral700}>{body}</Text>
        {children}
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral50 },
  centred: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space.x5 },
  card: { gap: space.x4, width: '100%', maxWidth: 480, alignSelf: 'center' },
});
