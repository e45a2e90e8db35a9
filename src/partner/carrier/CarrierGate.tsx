/*
 * Draws either a module's screen or a forbidden page, judged from the workspace permissions, the
 * module and the stored capabilities. Both sets of rights come through hooks, so the choice is
 * made again when they change.
 */
import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { useCapabilities } from '@/runtime/capabilities';
import { canUseCarrierModule } from '@/runtime/capabilityRules';
import type { CarrierModule } from '@/runtime/carrierModules';
import { AppHeader } from '@/ui/brand/AppHeader';
import { DetailFailure } from '@/ui/detail/DetailFailure';
import { Screen } from '@/ui/kit/Screen';
import { useWorkspacePermissions } from '../permissions';

/** Every screen of an insurer's module stands behind it, and opens or closes with the person's rights. */
export function CarrierGate({ module, children }: { module: CarrierModule; children: ReactNode }) {
  const { t } = useTranslation();
  const permissions = useWorkspacePermissions();
  const capabilities = useCapabilities((state) => state.caps);
  // The children are only elements until they are returned here. While access is refused they are
  // not mounted, so their hooks and effects, with any loading these start, do not run.
  if (canUseCarrierModule(permissions, module, capabilities)) return children;
  return (
    <Screen>
      <AppHeader back title={t('dtForbiddenTitle')} />
      <DetailFailure kind="forbidden" />
    </Screen>
  );
}
