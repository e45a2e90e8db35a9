/*
 * Centres a message card on a full page that scrolls when the card is taller than the window, and
 * keeps it clear of the phone's insets.
 */
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, space } from '@/ui/theme';
import { MessageCard } from './MessageCard';

/** A page that stands in the way of the screens and says why. */
export function CoverPage(props: ComponentProps<typeof MessageCard>) {
  const { top, bottom } = useSafeAreaInsets();
  // The card's own style comes after the spread props, so a style passed in by a caller has no
  // effect.
  return (
    <ScrollView
      role="main"
      style={styles.page}
      contentContainerStyle={[
        styles.centred,
        { paddingTop: top + space.x5, paddingBottom: bottom + space.x5 },
      ]}
    >
      <MessageCard {...props} style={styles.card} />
    </ScrollView>
  );
}

/**
 * With flexGrow the content fills at least the page, which centres a short card, and can still
 * grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral50 },
  centred: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space.x5 },
  card: { width: '100%', maxWidth: 480, alignSelf: 'center' },
});
