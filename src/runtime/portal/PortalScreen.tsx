/*
 * Passes all props but the tabs through to Screen and builds the footer from the tabs; Props
 * leaves footer out, so a caller cannot set one.
 */
import type { ComponentProps } from 'react';
import { Screen } from '@/ui/kit/Screen';
import { PortalTabBar } from './PortalTabBar';
import type { PortalTab } from './portalTabs';

interface Props extends Omit<ComponentProps<typeof Screen>, 'footer'> {
  tabs: readonly PortalTab[];
}

/** A main screen of a partner's portal. */
export const PortalScreen = ({ tabs, ...screen }: Props) => (
  <Screen {...screen} footer={<PortalTabBar tabs={tabs} />} />
);
