import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

interface Props {
  enabled?: boolean;
  children: ReactNode;
}

/**
 * Ends where the phone's keyboard begins. React Native's own view reckons from its parent: the keyboard would cover
 * as much of it as lies above that, such as the band that says that there is no connection.
 */
export function AboveKeyboard({ enabled, children }: Props) {
  const place = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={place}
      onLayout={() => place.current?.measureInWindow((_, y) => setTop(y))}
      style={styles.fill}
    >
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={top}
        enabled={enabled}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
