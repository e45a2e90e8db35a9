/*
 * Frames a screen with a header at the top, the content in the middle and, at the bottom, an
 * optional footer above the portal's tabs. Footer and tabs are joined into one bar that is handed
 * to Screen together with the scrolling and refreshing. The safe area is shared out between the
 * parts: the frame takes the top inset, and the lowest part has to mind the bottom one.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screen } from '@/ui/kit/Screen';
import { agentColors, agentLayout, contentColumn, space } from '@/ui/theme';
import { DrillHeader } from './DrillHeader';
import { OperationalHeader } from './OperationalHeader';
import { PortalTabBar } from './PortalTabBar';
import { agentTabs } from './portalTabs';

interface Props {
  /** The portal's own header, or an arrow back with the screen's title. */
  variant?: 'operational' | 'drilldown';
  /**
   * This and the two that follow matter to the drilldown variant alone; the operational header
   * takes none of them.
   */
  title?: string;
  /** What the arrow does; by default it leads to the screen before, else to the portal's home. */
  onBack?: () => void;
  headerRight?: ReactNode;
  children?: ReactNode;
  /** Stays at the bottom edge, above the tabs. */
  footer?: ReactNode;
  hideNav?: boolean;
  scroll?: boolean;
  onRefresh?: () => Promise<unknown>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The frame of the agents' own screens. */
export function AgentShell({
  variant = 'operational',
  title = '',
  onBack,
  headerRight,
  children,
  footer,
  hideNav = false,
  scroll,
  onRefresh,
  contentStyle,
}: Props) {
  const insets = useSafeAreaInsets();
  // Without the tabs the footer is the lowest thing on the screen, so it adds the bottom inset to
  // its own padding: an inset of 34 lifts its contents by 34 more. With the tabs this is false,
  // which a style list ignores.
  const edge = hideNav && { paddingBottom: space.x3 + insets.bottom };
  // With neither footer nor tabs this is a falsy value, so that Screen gets no empty bar.
  const bar = (footer || !hideNav) && (
    <>
      {footer && (
        <View style={[styles.footer, edge]}>
          <View style={styles.footerColumn}>{footer}</View>
        </View>
      )}
      {!hideNav && <PortalTabBar tabs={agentTabs} />}
    </>
  );
  // The frame has already used up the top inset, so the content below is told that it is 0.
  // Otherwise whatever reads the insets in there could add the same space a second time.
  return (
    <View style={[styles.frame, { paddingTop: insets.top }]}>
      <View role="banner" style={styles.header}>
        {variant === 'operational' ? (
          <OperationalHeader />
        ) : (
          <DrillHeader title={title} onBack={onBack} right={headerRight} />
        )}
      </View>
      <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>
        <Screen scroll={scroll} onRefresh={onRefresh} style={[styles.content, contentStyle]} footer={bar}>
          {children}
        </Screen>
      </SafeAreaInsetsContext>
    </View>
  );
}

/**
 * Header and footer use the same column and side padding, which keeps their edges in line.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: agentColors.page },
  header: { ...contentColumn, paddingHorizontal: agentLayout.screenPadding },
  content: { paddingTop: space.x2 },
  footer: {
    paddingTop: space.x3,
    paddingBottom: space.x3,
    backgroundColor: agentColors.surface,
    borderTopWidth: 1,
    borderTopColor: agentColors.border,
  },
  footerColumn: { ...contentColumn, paddingHorizontal: agentLayout.screenPadding, gap: space.x2 },
});
