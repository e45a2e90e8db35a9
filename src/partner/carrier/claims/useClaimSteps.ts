import { useState } from 'react';
import { type CarrierClaim, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import type { Question } from '@/platform/dialogs';
import { useAction } from '@/ui/data/useAction';
import { decide } from '../lostAnswers';

/** What can be done on a claim; its `actions` name the steps open to this person at this moment. */
export type ClaimStep = 'acknowledge' | 'request_information' | 'propose_decision' | 'approve_decision';

/** What somebody at the insurer does on a claim: one step at a time. */
export function useClaimSteps(id: string, show: (claim: CarrierClaim) => void) {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const [step, setStep] = useState<ClaimStep | null>(null);
  const [done, setDone] = useState('');

  const take = (
    name: ClaimStep,
    send: () => Promise<CarrierClaim>,
    said: CopyKey,
    question?: Omit<Question, 'cancel'>,
  ) => {
    if (running) return;
    setStep(name);
    setDone('');
    const work = async () => {
      await decide({
        send,
        read: () => CarrierWorkspaceApi.claim(id),
        show,
        isOpen: ({ actions }) => listOf(actions).includes(name),
      });
      setDone(t(said));
    };
    void run(work, { ask: question });
  };
  /** For the button of a step. */
  const button = (name: ClaimStep) => ({
    loading: running && step === name,
    disabled: running && step !== name,
  });
  return { take, button, done, error };
}

export type ClaimSteps = ReturnType<typeof useClaimSteps>;
