import { useCapabilityGate } from '@/runtime/capabilities';
import { usePermission } from '../permissions';

/** Whether the person may report claims for the firm's clients; not while their claims are closed to them. */
export const useMayFileClaims = (): boolean =>
  useCapabilityGate(usePermission('broker.claims.file'), 'claims');
