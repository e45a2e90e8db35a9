import { useEffect, useState } from 'react';

/** The faces that the theme's types name. */
const FACES: Record<string, string> = {
  Inter_400Regular: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  Inter_500Medium: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
  Inter_600SemiBold: require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
  Inter_700Bold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
};

const load = ([name, address]: [string, string]) => {
  const face = new FontFace(name, `url(${address})`);
  document.fonts.add(face);
  return face.load();
};

export function useFontsReady(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    // Without a face the texts stand in the browser's own.
    void Promise.allSettled(Object.entries(FACES).map(load)).then(() => setReady(true));
  }, []);
  return ready;
}
