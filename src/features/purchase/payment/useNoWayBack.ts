import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

interface OpenScreen {
  readonly name: string;
  readonly params?: object;
}

const ROAD =
  /^(quote\/|quotes\/\[id\]|quote-comparison\/|proposals\/\[id\]|checkout$|payment$|confirmation$)/;
const RENEWAL = /^policy\/\[id\]\/renew/;

/**
 * The open screens without those that led to the last one, the confirmation of a paid application. Whoever has
 * opened it from elsewhere, in the middle of another purchase, keeps that.
 */
export function withoutRoadTo<Screen extends OpenScreen>(
  screens: readonly Screen[],
  proposalId: string,
): Screen[] {
  const beneath = screens.slice(0, -1);
  const start = beneath.findLastIndex(({ name }) => !ROAD.test(name) && !RENEWAL.test(name)) + 1;
  const isItsOwn = beneath
    .slice(start)
    .some(({ name, params }) => RENEWAL.test(name) || Object.values(params ?? {}).includes(proposalId));
  return isItsOwn ? [...beneath.slice(0, start), ...screens.slice(-1)] : [...screens];
}

/** Takes away the screens of a purchase once it is paid: Back must not lead to where it can be paid again. */
export function useNoWayBack(proposalId: string | undefined): void {
  const navigation = useNavigation();
  const takeAway = useEffectEvent((paid: string) => {
    const state = navigation.getState();
    if (!state) return;
    const routes = withoutRoadTo(state.routes, paid);
    if (routes.length < state.routes.length) {
      navigation.dispatch({ type: 'RESET', payload: { ...state, routes, index: routes.length - 1 } });
    }
  });
  useEffect(() => {
    if (proposalId) takeAway(proposalId);
  }, [proposalId]);
}
