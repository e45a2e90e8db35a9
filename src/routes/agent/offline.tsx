/*
 * Lists offline submissions and lets the agent retry those that failed. The page owns the loaded
 * list; a row reports its changed submission upward, and the page passes it to showChanged
 * together with that list. Running and error state belong to each row, so one retry does not mark
 * the others as busy.
 */
import { View } from 'react-native';
import { AgentApi, type OfflineSubmission } from '@/core/api/agent';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { showChanged } from '@/ui/data/showChanged';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { space } from '@/ui/theme';

/** What arrived at the server from the field; what still waits on the phone stands in the sync centre. */
export default function AgentOffline() {
  const { t } = useTranslation();
  const log = useLoad(AgentApi.offlineQueue, [], 'offlineRecords');
  return (
    <Screen onRefresh={log.reload}>
      <BrandHeader title={t('agOfflineFieldActivity')} subtitle={t('agNothingSubmitted')} />
      <StatePanel {...log}>
        {(all) =>
          all.map((submission) => (
            <Submission
              key={submission.id}
              submission={submission}
              onChange={(next) => showChanged(log, next)}
            />
          ))
        }
      </StatePanel>
    </Screen>
  );
}

interface Props {
  /**
   * Owned by the page's list; the row never alters it and reports a replacement through onChange.
   */
  submission: OfflineSubmission;
  onChange: (submission: OfflineSubmission) => void;
}

/**
 * The error text takes the place of the date in the subtitle, and an empty error counts as none
 * because of ||. Retry is offered for FAILED alone. Once the server answers, its submission goes
 * to onChange, so the button disappears if the new status is something else; if the call fails,
 * the row keeps its old state and shows the error.
 */
function Submission({ submission, onChange }: Props) {
  const { t, td, date } = useTranslation();
  const { running, error, run } = useAction();
  const { id, type, local_reference, status, updated_at } = submission;
  return (
    <View style={{ gap: space.x2 }}>
      <RecordRow
        card
        icon="cloud-upload"
        title={td(`offlineType_${type}`, type)}
        subtitle={joined(local_reference, submission.error || date(updated_at, true))}
        status={td(`offlineStatus_${status}`, status)}
      />
      {status === 'FAILED' && (
        <Button
          variant="secondary"
          label={t('agRetrySecureSync')}
          loading={running}
          onPress={() => run(async () => onChange(await AgentApi.retryOffline(id)))}
        />
      )}
      <ErrorNotice error={error} />
    </View>
  );
}
