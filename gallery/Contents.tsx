/*
 * Draws the start page of the gallery, with chips that change the look and one row for every entry
 * in pages. It keeps no state of its own: a press writes a new address, and the look comes back in
 * as a property.
 */
import { AppHeader } from '@/ui/brand/AppHeader';
import { Card } from '@/ui/kit/Card';
import { Chip } from '@/ui/kit/Chip';
import { ChipRow } from '@/ui/kit/ChipRow';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { addressOf, type Look } from './address';
import { pages } from './pages';

/** The list of the pages, and how they are to be drawn. */
export function Contents({ look }: { look: Look }) {
  // Lays the change over the present look, so a chip alters one setting and a row carries them all
  // on to its page.
  const go = (page: string, change: Partial<Look> = {}) => {
    location.hash = addressOf(page, { ...look, ...change });
  };
  // Any scale above 1 counts as large: a press at 1.6 gives 1, and a press at 1 gives 1.6.
  const { language, scale, contrast } = look;
  return (
    <Screen>
      <AppHeader title="Gallery" />
      <ChipRow>
        <Chip
          label="Français"
          selected={language === 'fr'}
          onPress={() => go('', { language: language === 'fr' ? 'en' : 'fr' })}
        />
        <Chip
          label="Large text"
          selected={scale > 1}
          onPress={() => go('', { scale: scale > 1 ? 1 : 1.6 })}
        />
        <Chip
          label="High contrast"
          selected={contrast === 'high'}
          onPress={() => go('', { contrast: contrast === 'high' ? 'normal' : 'high' })}
        />
      </ChipRow>
      <Card>
        {Object.keys(pages).map((page) => (
          <RecordRow key={page} icon="layout-grid" title={page} onPress={() => go(page)} />
        ))}
      </Card>
    </Screen>
  );
}
