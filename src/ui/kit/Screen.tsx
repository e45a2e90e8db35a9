import { type ReactNode, type RefObject, useState } from 'react';
import { RefreshControl, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, contentColumn, END_ROOM, space } from '../theme';
import { KEYBOARD_WHEN_DRAGGED } from '../whenDragged';
import { AboveKeyboard } from './AboveKeyboard';
import { FaultsContext, useFaults } from './faults';

interface Props {
  children?: ReactNode;
  /** False for screens with a list of their own, which scrolls by itself. */
  scroll?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stays at the bottom edge, above the keyboard, and keeps itself clear of the phone's bottom inset. */
  footer?: ReactNode;
  keyboardAvoid?: boolean;
  /** For a screen that scrolls to one of its parts. */
  scrollRef?: RefObject<ScrollView | null>;
  /** What pulling the screen down does; the sign that it is under way stays until this has settled. */
  onRefresh?: () => Promise<unknown>;
}

export function Screen({
  children,
  scroll = true,
  style,
  footer,
  keyboardAvoid = true,
  scrollRef,
  onRefresh,
}: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { faults, scroller, content } = useFaults(scrollRef);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    void onRefresh?.().finally(() => setRefreshing(false));
  };
  const hasFooter = Boolean(footer);
  const bottomInset = hasFooter ? 0 : bottom;

  return (
    <View role="main" style={[styles.frame, { paddingTop: top }]}>
      <FaultsContext value={faults}>
        <AboveKeyboard enabled={keyboardAvoid || hasFooter}>
          {scroll ? (
            <ScrollView
              ref={scroller}
              style={styles.fill}
              contentContainerStyle={[styles.scrolled, { paddingBottom: END_ROOM + bottomInset }]}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode={KEYBOARD_WHEN_DRAGGED}
              automaticallyAdjustKeyboardInsets={false}
              refreshControl={
                onRefresh && (
                  <RefreshControl
                    refreshing={refreshing}
                    onRefresh={refresh}
                    colors={[colors.blue600]}
                    progressViewOffset={space.x2}
                  />
                )
              }
            >
              <View ref={content} style={[styles.column, style]}>
                {children}
              </View>
            </ScrollView>
          ) : (
            <View style={[styles.fill, { paddingBottom: bottomInset }]}>
              <View style={[styles.column, styles.fill, style]}>{children}</View>
            </View>
          )}
          {footer}
        </AboveKeyboard>
      </FaultsContext>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors.neutral50 },
  fill: { flex: 1 },
  scrolled: { flexGrow: 1 },
  column: {
    ...contentColumn,
    paddingHorizontal: space.x5,
    gap: space.x6,
  },
});
