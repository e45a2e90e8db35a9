/*
 * Looks for an update when the component mounts and whenever the app becomes active, and tells the
 * interface whether one is ready, put off or being applied. A newly found update cancels an
 * earlier putting off. Unmounting ends both subscriptions.
 */
import { useEffect, useRef, useState } from 'react';
import { appState } from '@/platform/appState';
import { updates } from '@/platform/updates';

/** New code of the app that has come over the air and waits for a restart. */
export function useDownloadedUpdate() {
  const [isReady, setReady] = useState(updates.isWaiting);
  const [isPutOff, setPutOff] = useState(false);
  const [restarting, setRestarting] = useState(false);
  const looking = useRef(false);

  useEffect(() => {
    const look = async () => {
      // Mounting and becoming active can come close together; the ref lets only one download run
      // at a time.
      if (!updates.isEnabled || looking.current) return;
      looking.current = true;
      const found = await updates.download().catch(() => false);
      looking.current = false;
      if (!found) return;
      setReady(true);
      setPutOff(false);
    };
    void look();
    const stops = [
      updates.onWaiting(() => setReady(true)),
      appState.listen((place) => {
        if (place === 'active') void look();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  return {
    isReady,
    isPutOff,
    restarting,
    putOff: () => setPutOff(true),
    restart: async () => {
      setRestarting(true);
      // Only a failed restart takes the flag back, so that the person can try again.
      await updates.restart().catch(() => setRestarting(false));
    },
  };
}

export type DownloadedUpdate = ReturnType<typeof useDownloadedUpdate>;
