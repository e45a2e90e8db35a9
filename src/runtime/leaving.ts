import { create } from 'zustand';
import { useEvidenceUploads } from '@/core/evidenceUploads';
import { OfflineVault } from '@/core/offlineQueue';

interface LeavingQuestion {
  /** How many actions and files signing out would delete. */
  readonly waiting: number;
  readonly answer: (leave: boolean) => void;
}

/** The question that stands over the screens, if any. */
export const useLeaving = create<{ readonly question: LeavingQuestion | null }>()(() => ({ question: null }));

/** Signing out deletes what waits for a connection: while something does, the person is asked first. */
export async function mayLeave(): Promise<boolean> {
  // What cannot be read must not keep anybody from signing out.
  const actions = await OfflineVault.list().catch(() => []);
  const { hydrate } = useEvidenceUploads.getState();
  await hydrate().catch(() => {});
  const waiting = actions.length + useEvidenceUploads.getState().uploads.length;
  if (waiting === 0) return true;
  useLeaving.getState().question?.answer(false);
  return new Promise((resolve) => {
    const answer = (leave: boolean) => {
      useLeaving.setState({ question: null });
      resolve(leave);
    };
    useLeaving.setState({ question: { waiting, answer } });
  });
}
