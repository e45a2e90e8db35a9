import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { FaultsContext } from './faults';

/** Moves the screen here when this appears: what was pressed may be elsewhere. */
export function InSight({ children }: { children: ReactNode }) {
  const faults = useContext(FaultsContext);
  const note = useRef<View>(null);
  useEffect(() => (note.current ? faults?.add(note.current) : undefined), [faults]);
  return (
    <View ref={note} collapsable={false}>
      {children}
    </View>
  );
}
