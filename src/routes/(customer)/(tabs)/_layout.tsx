/*
 * Lays out the customer's tabs: a bottom bar with the five entries of TABS, and a frame around the
 * screens. The bar takes up the bottom safe-area inset itself, and TabFrame then reports that
 * inset as zero to the screens. The compare route is registered with a null href, which keeps it
 * reachable without giving it a button.
 */
import { Tabs } from 'expo-router';
import { BottomTabBar, type BottomTabBarProps } from 'expo-router/js-tabs';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { IssueReportButton } from '@/runtime/IssueReportButton';
import { BesideTheBell } from '@/ui/brand/BesideTheBell';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { colors, space, type } from '@/ui/theme';

/**
 * Each name must match a route in this folder, and the order here is the order in the bar. Titles
 * are copy keys, translated at render for both the label and its spoken form.
 */
const TABS: readonly { name: string; title: CopyKey; icon: IconName }[] = [
  { name: 'index', title: 'home', icon: 'house' },
  { name: 'explore', title: 'explore', icon: 'compass' },
  { name: 'policies', title: 'policies', icon: 'file-text' },
  { name: 'claims', title: 'claims', icon: 'shield-check' },
  { name: 'profile', title: 'profile', icon: 'user-round' },
];

/**
 * Without the inset. On a phone with a bottom inset of 34 the bar is 106 high with 34 of padding,
 * which leaves these 72 for icon and label.
 */
const BAR_HEIGHT = 72;
const SELECTED = colors.gold600;

export default function CustomerTabs() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <Tabs
      screenLayout={TabFrame}
      tabBar={renderBar}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: SELECTED,
        tabBarInactiveTintColor: colors.navy900,
        tabBarAllowFontScaling: false,
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: styles.label,
        tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottom, paddingBottom: bottom }],
      }}
    >
      {TABS.map(({ name, title, icon }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title: t(title),
            tabBarAccessibilityLabel: t(title),
            // Passes on just the focus, because TabIcon picks its own colour and stroke from it.
            tabBarIcon: ({ focused }) => <TabIcon icon={icon} focused={focused} />,
          }}
        />
      ))}
      <Tabs.Screen name="compare" options={{ href: null }} />
    </Tabs>
  );
}

function TabFrame({ children }: { children: ReactElement }) {
  // Read from outside the provider below, so the other three sides pass through unchanged.
  const insets = useSafeAreaInsets();
  return (
    // The bar stands on the phone's bottom inset, so the screens above it need not keep clear of it.
    <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
      <BesideTheBell value={<IssueReportButton />}>{children}</BesideTheBell>
    </SafeAreaInsetsContext>
  );
}

/**
 * Defined outside the component so its identity stays the same across renders. The wrapper marks
 * the bar as a navigation landmark for assistive technology.
 */
const renderBar = (props: BottomTabBarProps) => (
  <View role="navigation">
    <BottomTabBar {...props} />
  </View>
);

/**
 * The mark above the icon is laid out in both states and merely gets its colour when focused, so
 * the icon does not jump when the tab is selected.
 */
function TabIcon({ icon, focused }: { icon: IconName; focused: boolean }) {
  return (
    <View style={styles.icon}>
      <View style={[styles.mark, focused && styles.marked]} />
      <Icon
        name={icon}
        size={24}
        color={focused ? SELECTED : colors.navy900}
        strokeWidth={focused ? 2.4 : 1.8}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.white, borderTopWidth: 1, borderTopColor: colors.neutral200 },
  label: { ...type.caption, marginTop: space.x1 },
  icon: { alignItems: 'center', gap: 6 },
  mark: { width: 24, height: 3, borderRadius: 2 },
  marked: { backgroundColor: colors.gold500 },
});
