/*
 * Shows the page named in the address after the hash, or the contents when no page has that name.
 * The address is the sole source of page and look, so a link reproduces a view exactly.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useLanguage } from '@/i18n/language';
import { FontScale } from '@/ui/fontScale';
import { useFontsReady } from '@/ui/fonts';
import { showHighContrast } from '@/ui/highContrast';
import { readAddress } from './address';
import { Contents } from './Contents';
import { pages } from './pages';

/** Every component in all its states: where the kit is designed, looked at and photographed. */
export function Gallery() {
  const ready = useFontsReady();
  const { page, look } = readAddress(useSyncExternalStore(followHash, () => location.hash));
  const Page = pages[page];

  // Language and contrast live outside this tree and must be set by hand; the font scale is passed
  // down below.
  useEffect(() => {
    useLanguage.setState({ language: look.language });
    document.documentElement.lang = look.language;
    showHighContrast(look.contrast === 'high');
  }, [look.language, look.contrast]);

  // Stands after the hooks, which have to run in the same order at every render.
  if (!ready) return null;
  return (
    <SafeAreaProvider>
      <FontScale value={look.scale}>{Page ? <Page key={page} /> : <Contents look={look} />}</FontScale>
    </SafeAreaProvider>
  );
}

/**
 * Defined outside the component so that it stays the same function; a new one at each render would
 * make React subscribe again.
 */
function followHash(onChange: () => void) {
  window.addEventListener('hashchange', onChange);
  return () => window.removeEventListener('hashchange', onChange);
}
