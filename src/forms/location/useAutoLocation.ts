import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { location } from '@/platform/location';
import { type LocationFix, readDeviceLocation } from './deviceLocation';
import { LocationPrefs } from './locationPrefs';

export type LocationStatus = 'idle' | 'loading' | 'ready' | 'unavailable' | 'off';

interface State {
  readonly status: LocationStatus;
  readonly fix: LocationFix | null;
  readonly optedOut: boolean;
  /** Whether forms read the position by themselves; the user can ask for it in any case. */
  readonly globalOn: boolean;
}

export interface AutoLocation extends State {
  readonly supported: boolean;
  readonly useNow: () => void;
  readonly setOptedOut: (out: boolean) => void;
  readonly clear: () => void;
}

const START: State = { status: 'idle', fix: null, optedOut: false, globalOn: true };

/**
 * The phone's position for one form: read when the form opens, unless the user has turned that off or the form waits
 * to be asked.
 */
export function useAutoLocation(form: string, onlyAsked = false): AutoLocation {
  const { t } = useTranslation();
  const [state, setState] = useState(START);
  const change = (part: Partial<State>) => setState((held) => ({ ...held, ...part }));
  const supported = location.isSupported();

  /** Whatever the user does meanwhile counts more than an answer that is still on its way. */
  const run = useRef(0);
  const begin = () => {
    run.current += 1;
    const own = run.current;
    return () => run.current === own;
  };

  const read = async (asked: boolean) => {
    if (!supported) return change({ status: 'unavailable' });
    const isLatest = begin();
    change({ status: 'loading' });
    const explanation = {
      title: t('locExplainTitle'),
      body: t('locExplainBody'),
      confirm: t('locAllow'),
      cancel: t('locNotNow'),
    };
    const fix = await readDeviceLocation(explanation, asked);
    if (isLatest()) change({ fix, status: fix ? 'ready' : asked ? 'unavailable' : 'idle' });
  };

  const open = useEffectEvent(async (opened: string) => {
    const isLatest = begin();
    setState(START);
    const [globalOn, optedOut] = await Promise.all([
      LocationPrefs.enabled(),
      LocationPrefs.formOptedOut(opened),
    ]);
    if (!isLatest()) return;
    const off = !globalOn || optedOut;
    change({ globalOn, optedOut, status: off ? 'off' : 'idle' });
    if (!off && supported && !onlyAsked) await read(false);
  });
  useEffect(() => {
    void open(form);
    return () => {
      run.current += 1;
    };
  }, [form]);

  return {
    ...state,
    supported,
    useNow: () => void read(true),
    setOptedOut(optedOut) {
      begin();
      void LocationPrefs.setFormOptedOut(form, optedOut);
      change({ optedOut });
      if (optedOut) change({ fix: null, status: 'off' });
      else if (state.globalOn) void read(true);
    },
    clear() {
      begin();
      change({ fix: null, status: 'idle' });
    },
  };
}
