import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors, contentColumn, radius, space } from '../theme';
import { useKeyboardVisible } from '../useKeyboardVisible';
import { Icon } from './Icon';

interface Props {
  visible: boolean;
  title: string;
  /** Called by the back button of the phone, the cross and a press beside the sheet. */
  onClose: () => void;
  /** As high as it may be from the start, so that nothing jumps while a search shortens its list. */
  tall?: boolean;
  /** For a content that scrolls by itself: it must be able to shrink. */
  list?: boolean;
  /** Lives as long as the sheet is open. */
  children: ReactNode;
}

/** What is behind stays in sight. */
const HIGHEST = '85%';

/** A panel that rises from the bottom edge, over everything but the app's lock. */
export function Sheet({ visible, children, ...panel }: Props) {
  return (
    <Modal
      visible={visible}
      transparent
      animationType="slide"
      onRequestClose={panel.onClose}
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={panel.title}
    >
      <Panel {...panel}>{children}</Panel>
    </Modal>
  );
}

function Panel({ title, onClose, tall = false, list = false, children }: Omit<Props, 'visible'>) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const typing = useKeyboardVisible();
  const paddingBottom = typing ? space.x3 : Math.max(bottom, space.x4);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      {/* Upside down, so that the keyboard's focus goes into the sheet first and not to its backdrop. */}
      <View style={styles.window}>
        <View accessibilityViewIsModal style={[styles.panel, tall && styles.tall, { paddingBottom }]}>
          <View aria-hidden style={styles.handle} />
          <View style={styles.header}>
            <Text type="cardTitle" role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Pressable
              role="button"
              aria-label={t('mdClose')}
              onPress={onClose}
              hitSlop={8}
              style={styles.close}
            >
              <Icon name="x" size={22} />
            </Pressable>
          </View>
          {list ? (
            children
          ) : (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              style={styles.scroller}
              contentContainerStyle={styles.content}
            >
              {children}
            </ScrollView>
          )}
        </View>
        {/* For a finger alone: whoever listens finds the cross, and the phone's back button. */}
        <Pressable aria-hidden tabIndex={-1} onPress={onClose} style={styles.backdrop} />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  window: { flex: 1, flexDirection: 'column-reverse' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.navy950, opacity: 0.5 },
  panel: {
    zIndex: 1,
    ...contentColumn,
    maxHeight: HIGHEST,
    gap: space.x3,
    paddingHorizontal: space.x4,
    backgroundColor: colors.white,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  tall: { height: HIGHEST },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginTop: space.x2,
    borderRadius: radius.pill,
    backgroundColor: colors.neutral300,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  title: { flex: 1 },
  scroller: { flexGrow: 0 },
  content: { gap: space.x3 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -space.x2 },
});
