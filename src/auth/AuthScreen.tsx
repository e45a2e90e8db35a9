/*
 * Lays out a signed-out screen as one scrolling column, kept above the keyboard: the hero, the
 * sheet with the screen's own fields, and the brand footer. Props that aren't its own go on to the
 * hero, and dark is read from them as well to colour the frame. What useFaults returns is split
 * between two refs and a context for the fields in the sheet.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/kit/AboveKeyboard';
import { FaultsContext, useFaults } from '@/ui/kit/faults';
import { InSight } from '@/ui/kit/InSight';
import { authColors, contentColumn, space } from '@/ui/theme';
import { KEYBOARD_WHEN_DRAGGED } from '@/ui/whenDragged';
import { AuthCard } from './AuthCard';
import { AuthFooterBranding } from './AuthFooterBranding';
import { AuthHero } from './AuthHero';
import { LockoutNotice } from './LockoutNotice';

interface Props extends Omit<ComponentProps<typeof AuthHero>, 'children'> {
  /** Stands in the hero, under its words. */
  inHero?: ReactNode;
  /**
   * Only null means no lockout; 0 still mounts the notice.
   */
  lockedFor: number | null;
  /**
   * The notice doesn't remove itself, so the parent has to set lockedFor back to null here.
   */
  onUnlock: () => void;
  children: ReactNode;
}

/** The frame of the signed-out screens. */
export function AuthScreen({ inHero, lockedFor, onUnlock, children, ...hero }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Defaults to false as in AuthHero; a different default would colour frame and hero apart.
  const { dark = false } = hero;
  const { faults, scroller, content } = useFaults();

  // The top inset is padding of the frame, so the frame's colour fills the strip under the status
  // bar. Taps are 'handled', so a button works at the first tap while the keyboard is open.
  return (
    <View
      role="main"
      style={[
        styles.frame,
        { paddingTop: top, backgroundColor: dark ? authColors.navy950 : authColors.canvas },
      ]}
    >
      <AboveKeyboard>
        <ScrollView
          ref={scroller}
          style={{ backgroundColor: dark ? authColors.white : authColors.canvas }}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + space.x4 }]}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={dark ? KEYBOARD_WHEN_DRAGGED : 'none'}
        >
          <View ref={content} style={styles.content}>
            <AuthHero {...hero}>{inHero}</AuthHero>
            <View style={styles.column}>
              <AuthCard>
                <FaultsContext value={faults}>
                  {lockedFor !== null && (
                    <InSight>
                      <LockoutNotice seconds={lockedFor} onDone={onUnlock} />
                    </InSight>
                  )}
                  {children}
                </FaultsContext>
              </AuthCard>
              <AuthFooterBranding tone="light" />
            </View>
          </View>
        </ScrollView>
      </AboveKeyboard>
    </View>
  );
}

/**
 * content is set on the scroll container and on the view inside it, because the spare height has
 * to pass through both to reach the column and its sheet.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  // On a tall phone the sheet takes the room that is left, and the brand's words stand at the end.
  content: { flexGrow: 1 },
  column: { ...contentColumn, flexGrow: 1 },
});
