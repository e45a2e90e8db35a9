/*
 * Draws the page that explains a closed gate, choosing by the value of gate between maintenance, a
 * required update and a configuration problem. The maintenance and configuration pages offer to
 * check again, which runs the caller's retry through useAction; the update page leads to the store
 * instead.
 */
import type { RuntimeBootstrap } from '@/core/api/runtime';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { CoverPage } from './CoverPage';
import type { Gate } from './useRuntime';

interface Props {
  gate: Gate;
  bootstrap: RuntimeBootstrap | null;
  issues: readonly string[];
  retry: () => Promise<void>;
}

/** Why the app cannot be used now. */
export function RuntimeGateView({ gate, bootstrap, issues, retry }: Props) {
  const { t } = useTranslation();
  const { running, run } = useAction();
  // Built once before the cases, so both pages that use it share the same running state.
  const checkAgain = (
    <Button label={t('gateCheckAgain')} variant="secondary" loading={running} onPress={() => run(retry)} />
  );

  // The server's own message wins over the translated text; with "||" an empty message falls back
  // as well.
  if (gate === 'maintenance') {
    return (
      <CoverPage
        icon="construction"
        iconColor={colors.warning}
        title={t('gateMaintenanceTitle')}
        body={bootstrap?.maintenance?.message || t('gateMaintenanceBody')}
      >
        {checkAgain}
      </CoverPage>
    );
  }
  // The button appears only when the bootstrap carries a store address; without one the page is
  // text alone.
  if (gate === 'update_required') {
    const storeUrl = bootstrap?.release?.store_url;
    return (
      <CoverPage
        icon="triangle-alert"
        iconColor={colors.warning}
        title={t('gateUpdateTitle')}
        body={t('gateUpdateBody')}
      >
        {storeUrl && <Button label={t('gateOpenUpdate')} onPress={() => void openLink(storeUrl)} />}
      </CoverPage>
    );
  }
  // Every gate value not handled above ends here, so a new kind of gate needs its own case before
  // this line.
  return (
    <CoverPage
      icon="shield-x"
      iconColor={colors.danger}
      title={t('gateConfigTitle')}
      body={t('gateConfigBody')}
    >
      {issues.length > 0 && (
        <Text type="caption" color={colors.dangerText}>
          {issues.join(' · ')}
        </Text>
      )}
      {checkAgain}
    </CoverPage>
  );
}
