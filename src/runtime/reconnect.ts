/*
 * Joins two signals: the phone's network events run listen, and changes of the stored online flag
 * run follow, which keeps at most one chain of timers going. A try that finds no connection sets
 * the next one with the following delay.
 */
import { useResilience } from '@/core/connectivity';
import { appState } from '@/platform/appState';
import { network } from '@/platform/network';
import { backoffDelay } from './lockPolicy';

/**
 * Follows the phone's word on its connection, looks for it again while there is none, and sends what waits
 * once it is found.
 */
export function reconnect(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const tryAfter = (attempt: number) => {
    // Each try remembers its own timer: follow may clear or replace it while the network is asked,
    // and this chain must then end instead of running beside a new one.
    const mine = setTimeout(async () => {
      const { refreshNetwork, syncNow } = useResilience.getState();
      if (appState.now() === 'active' && (await refreshNetwork())) await syncNow();
      else if (timer === mine) tryAfter(attempt + 1);
    }, backoffDelay(attempt));
    timer = mine;
  };
  const follow = (online: boolean) => {
    clearTimeout(timer);
    timer = undefined;
    if (!online) tryAfter(0);
  };

  const listen = async () => {
    // The flag is read before the refresh can change it, so an event that comes while already
    // online sends nothing.
    const { online, refreshNetwork, syncNow } = useResilience.getState();
    if ((await refreshNetwork()) && !online) await syncNow();
  };

  // The subscription tells only of changes, so the state at the start is taken up by hand.
  follow(useResilience.getState().online);
  const stopListening = network.listen(() => void listen());
  const stop = useResilience.subscribe(({ online }, previous) => {
    if (online !== previous.online) follow(online);
  });
  return () => {
    stopListening();
    stop();
    // Acting as if online clears the timer, and a try still under way sets no other.
    follow(true);
  };
}
