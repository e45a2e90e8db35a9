/*
 * Renders the matched customer route without adding a header or frame.
 */
import { Slot } from 'expo-router';

export default function CustomerLayout() {
  return <Slot />;
}
