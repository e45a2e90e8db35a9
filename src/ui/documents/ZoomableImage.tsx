/*
 * Turns touches into a zoom state and draws that state with animated values. The functions of
 * `./zoom` work out the next state from the current one, and `show` stores it and moves the parts
 * that changed. Fingers on the move set values directly, while touching down and letting go use a
 * spring.
 */
import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';
import { Picture } from '../Picture';
import { touchDown, touchMove, touchUp, UNZOOMED, type Zoom } from './zoom';

interface Props {
  uri: string;
  accessibilityLabel: string;
}

/** A picture that fits its frame; two fingers or a double tap enlarge it, and then one finger moves it. */
export function ZoomableImage({ uri, accessibilityLabel }: Props) {
  // A ref, because touches change it without a render; the animated values move the picture.
  const zoom = useRef(UNZOOMED);
  // The initializer runs once, so the same three values last as long as the component.
  const [drawn] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));

  const show = (next: Zoom, spring = false) => {
    const before = zoom.current;
    // Stored at once, so the next touch reckons with the target and not with where the spring has
    // got to.
    zoom.current = next;
    for (const part of ['scale', 'x', 'y'] as const) {
      // What doesn't change may still be on its way: a double tap ends long before its spring.
      if (next[part] === before[part]) continue;
      if (spring) {
        // The native driver is left out on the web, which has none.
        Animated.spring(drawn[part], { toValue: next[part], useNativeDriver: Platform.OS !== 'web' }).start();
      } else {
        drawn[part].setValue(next[part]);
      }
    }
  };
  const touches = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches;

  return (
    <View
      style={styles.frame}
      onStartShouldSetResponder={() => true}
      onResponderGrant={(event) => show(touchDown(zoom.current, touches(event), Date.now()), true)}
      onResponderMove={(event) => show(touchMove(zoom.current, touches(event)))}
      onResponderRelease={() => show(touchUp(zoom.current), true)}
      onResponderTerminate={() => show(touchUp(zoom.current), true)}
    >
      <Animated.View
        style={[
          styles.picture,
          { transform: [{ translateX: drawn.x }, { translateY: drawn.y }, { scale: drawn.scale }] },
        ]}
      >
        <Picture personal source={{ uri }} label={accessibilityLabel} style={styles.picture} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
