import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers';
import { type Chooser, pickFor } from './pickFile';

/**
 * Lets the person choose a file and gives it to `use`. The phone's copy is gone afterwards, whatever became of
 * it: the next try chooses anew. Nothing happens when no file is chosen.
 */
export async function withPicked(
  pick: Chooser,
  use: (file: PickedFile) => Promise<unknown>,
  screen: string | null = null,
): Promise<void> {
  await pickFor(screen, pick, async (file) => {
    try {
      await use(file);
    } finally {
      await files.discard(file.uri);
    }
  });
}
