/*
 * Draws the bottom bar of a portal and moves between its tabs. The current path decides through
 * selectedTab which tab is lit. A press goes through openTab, which rewinds the stack to the
 * session's home before it pushes anything. The bar has two looks, chosen by the tab list it is
 * given, on top of the styles that both share.
 */
import { type Href, router, usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sessionHome } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, colors, contentColumn, space, type } from '@/ui/theme';
import { agentTabs, type PortalTab, selectedTab } from './portalTabs';

/** However often tabs are pressed, the home and one tab lie on each other and no more. */
function openTab(href: string): void {
  // While the session has no home, the root address stands in for it.
  const home = sessionHome(useSession.getState()) ?? '/';
  // The rewind comes before the push: it takes away the tab that lay on the home, where a push
  // alone would add a screen with each press.
  router.dismissTo(home);
  // From /agent/leads a press on /agent/clients leaves /agent with /agent/clients on it. The home
  // itself is already there after the rewind, and a push would lay it on itself.
  if (href !== home) router.push(href as Href);
}

export function PortalTabBar({ tabs }: { tabs: readonly PortalTab[] }) {
  const { t } = useTranslation();
  const path = usePathname();
  const { bottom } = useSafeAreaInsets();
  // Undefined on a path outside the portal, such as /account/security; then no tab is lit.
  const selected = selectedTab(tabs, path);
  // Compares the array itself and not its contents: a copy or a filtered version of agentTabs
  // would get the standard look.
  const look = tabs === agentTabs ? agent : standard;

  return (
    <View style={[styles.bar, look.bar, { paddingBottom: look.bar.paddingBottom + bottom }]}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab) => {
          const isSelected = tab === selected;
          const label = t(`portalTab_${tab.label}`);
          // A press does nothing only on the tab's exact address: at /agent/leads/7 the Leads tab
          // is lit, yet pressing it still leads back to /agent/leads.
          return (
            <Press
              key={tab.href}
              role="tab"
              label={label}
              aria-selected={isSelected}
              onPress={() => path !== tab.href && openTab(tab.href)}
              style={[styles.tab, look.tab]}
            >
              <View style={[styles.mark, isSelected && styles.marked]} />
              <Icon
                name={tab.icon}
                size={look.icon}
                color={isSelected ? colors.gold600 : look.ink}
                strokeWidth={isSelected ? 2.2 : agentIcon.stroke}
              />
              <Text
                type="caption"
                numberOfLines={2}
                maxFontSizeMultiplier={1.4}
                color={isSelected ? colors.gold600 : look.ink}
                style={[styles.label, isSelected && styles.selected]}
              >
                {label}
              </Text>
            </Press>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  tabs: { ...contentColumn, flexDirection: 'row' },
  // A long word takes room that the short ones leave.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x1,
    overflow: 'hidden',
  },
  mark: { position: 'absolute', top: 0, width: 24, height: 3, borderRadius: 2 },
  marked: { backgroundColor: agentColors.gold },
  label: { fontSize: 11, lineHeight: 14, textAlign: 'center', fontFamily: type.meta.fontFamily },
  selected: { fontFamily: type.eyebrow.fontFamily },
});

const agent = {
  icon: agentIcon.nav,
  ink: agentColors.navy,
  ...StyleSheet.create({
    bar: { backgroundColor: agentColors.surface, borderTopColor: agentColors.border, paddingBottom: 0 },
    tab: { minHeight: agentLayout.bottomNavHeight },
  }),
};

const standard = {
  icon: 24,
  ink: colors.navy900,
  ...StyleSheet.create({
    bar: { backgroundColor: colors.white, borderTopColor: colors.neutral200, paddingBottom: space.x2 },
    tab: { minHeight: 60, paddingTop: space.x2 },
  }),
};
