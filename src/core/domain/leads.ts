export const OPEN_LEAD_STAGES = ['NEW', 'CONTACTED', 'QUALIFIED', 'QUOTE', 'NEGOTIATION'] as const;
/** In the order of the pipeline. */
export const LEAD_STAGES = [...OPEN_LEAD_STAGES, 'CONVERTED', 'LOST'] as const;

export const LEAD_ACTIVITY_TYPES = ['NOTE', 'CALL', 'MEETING', 'FOLLOW_UP'] as const;

type Text = string | null | undefined;

export function isOpenLead(stage: Text): boolean {
  return OPEN_LEAD_STAGES.some((open) => open === stage);
}

/** The stages a lead may be moved to. The server knows them; converting a lead is an action of its own. */
export function leadMoves(stage: Text, allowed?: readonly string[] | null): string[] {
  if (stage === 'CONVERTED') return [];
  return (allowed ?? []).filter((next) => next !== 'CONVERTED' && next !== stage);
}

/** A lead is only lost for a reason. */
export function leadMoveError(target: Text, reason: Text): 'reason' | null {
  return target === 'LOST' && !reason?.trim() ? 'reason' : null;
}
