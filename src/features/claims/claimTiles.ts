/*
 * Decides which actions a claim offers the customer and where each one leads. A fixed table is
 * filtered twice over: by the claim's status and, for tiles with a `needs`, by what the server
 * allows for this claim.
 */
import type { ClaimRecord } from '@/core/api/claims';
import { type ClaimAction, claimActionAllowed } from '@/core/domain/claims';
import type { BrandTint } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import { allowedAction } from '@/runtime/capabilityRules';
import type { IconName } from '@/ui/kit/iconPaths';

interface Tile {
  readonly action: ClaimAction;
  readonly label: CopyKey;
  readonly icon: IconName;
  readonly path: `/claim/[id]/${'decision' | 'evidence' | 'incident' | 'checklist' | 'inspection' | 'repair' | 'settlement' | 'appeal'}`;
  readonly tint?: BrandTint;
  /** The server may withhold it from a claim. */
  readonly needs?: string;
}

/**
 * Filtering keeps this order, so it is also the order in which callers receive the tiles.
 */
const TILES: readonly Tile[] = [
  {
    action: 'decision',
    label: 'claimDecisionTitle',
    icon: 'gavel',
    path: '/claim/[id]/decision',
    needs: 'decide_settlement',
  },
  {
    action: 'evidence',
    label: 'claimAddEvidence',
    icon: 'camera',
    path: '/claim/[id]/evidence',
    needs: 'add_evidence',
  },
  { action: 'incident', label: 'claimCompleteIncident', icon: 'pencil', path: '/claim/[id]/incident' },
  { action: 'checklist', label: 'claimRequirements', icon: 'clipboard-check', path: '/claim/[id]/checklist' },
  { action: 'inspection', label: 'claimInspection', icon: 'hard-hat', path: '/claim/[id]/inspection' },
  { action: 'repair', label: 'claimRepair', icon: 'wrench', path: '/claim/[id]/repair' },
  { action: 'settlement', label: 'claimSettlement', icon: 'wallet', path: '/claim/[id]/settlement' },
  {
    action: 'appeal',
    label: 'claimAppeal',
    icon: 'scale',
    path: '/claim/[id]/appeal',
    tint: 'gold',
    needs: 'appeal',
  },
];

/** What the customer can do on the claim now: by its status, unless the server lists less. */
export const claimTiles = (claim: ClaimRecord): readonly Tile[] =>
  TILES.filter(({ action, needs }) => {
    const open = claimActionAllowed(action, claim.status);
    // The server's list can take a tile away but not add one. With `['appeal']` on
    // `EVIDENCE_PENDING` the evidence tile goes, while `incident` has no `needs` and stays;
    // `add_evidence` on `DECLINED` brings nothing back.
    return needs ? allowedAction(claim, needs, open) : open;
  });

/**
 * Asks the tiles themselves, so the answer can't differ from whether the evidence tile is offered.
 */
export const mayAddEvidence = (claim: ClaimRecord): boolean =>
  claimTiles(claim).some(({ action }) => action === 'evidence');
