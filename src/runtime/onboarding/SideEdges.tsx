/*
 * Lays a faint picture strip along the left and the right side of whatever container holds it.
 */
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';

/** The woven edges on both sides of the first screens. */
export function SideEdges({ width, opacity = 0.35 }: { width: number; opacity?: number }) {
  // Shared by both strips, so they cannot differ in width or opacity; each adds only its side.
  const edge = [styles.edge, { width, opacity }];
  return (
    <>
      <Picture
        fit="cover"
        source={require('../../../assets/brand/edge_left.webp')}
        style={[...edge, styles.left]}
      />
      <Picture
        fit="cover"
        source={require('../../../assets/brand/edge_right.webp')}
        style={[...edge, styles.right]}
      />
    </>
  );
}

/**
 * With `top` and `bottom` both 0, a strip stretches over the container's full height.
 */
const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
});
