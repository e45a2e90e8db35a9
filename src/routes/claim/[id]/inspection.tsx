/*
 * Shows the inspection of a claim and lets the person ask for another time. One load feeds both
 * cards, and the server's answer to a new request is put straight into that load, so the
 * appointment card changes without a second fetch. The way on to the repair stands outside the
 * panel and is there even when no inspection is held.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type ClaimInspection, ClaimsApi } from '@/core/api/claims';
import { timeNow } from '@/core/serverTime';
import { noneYet } from '@/features/claims/noneYet';
import { toCameroonIso } from '@/forms/cameroonTime';
import { DateTimeField } from '@/forms/fields/DateTimeField';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

export default function Inspection() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // `setData` from this load is handed to `OtherTime`, which makes this the single copy of the
  // inspection on the screen.
  const inspection = useLoad(() => noneYet(ClaimsApi.inspection(id)), [id]);
  return (
    <Screen onRefresh={inspection.reload}>
      <AppHeader back title={t('inspTitle')} subtitle={t('inspSubtitle')} />
      <StaleNote record={inspection} />
      <StatePanel
        {...inspection}
        loadingLabel={t('inspLoading')}
        emptyTitle={t('inspNone')}
        emptyMessage={t('inspNoneBody')}
      >
        {(held) => (
          <>
            <Appointment inspection={held} />
            <OtherTime claimId={id} inspection={held} onChanged={inspection.setData} />
          </>
        )}
      </StatePanel>
      <Button
        icon="arrow-right"
        label={t('inspViewRepair')}
        onPress={() => router.push({ pathname: '/claim/[id]/repair', params: { id } })}
      />
    </Screen>
  );
}

/**
 * Leaves out whatever the inspection lacks. Name and phone share a line and are filtered before
 * joining, so a missing phone leaves no stray separator, and with both missing the joined text is
 * empty and the line goes. The index serves as key because the three lines have fixed places.
 */
function Appointment({ inspection }: { inspection: ClaimInspection }) {
  const { t, td, date } = useTranslation();
  const { status, appointment_at, location, surveyor_name, contact_phone, notes } = inspection;
  return (
    <Card>
      <StatusChip
        tone="info"
        label={status ? td(`inspectionStatus_${status}`, status) : t('inspNotScheduled')}
      />
      {Boolean(appointment_at) && <Text type="cardTitle">{date(appointment_at, true)}</Text>}
      {[location, [surveyor_name, contact_phone].filter(Boolean).join(' · '), notes].map(
        (text, index) => Boolean(text) && <Text key={index}>{text}</Text>,
      )}
    </Card>
  );
}

interface OtherTimeProps {
  claimId: string;
  inspection: ClaimInspection;
  /**
   * Takes the whole inspection as the server returned it, since it replaces the held one and is
   * not merged.
   */
  onChanged: (inspection: ClaimInspection) => void;
}

function OtherTime({ claimId, inspection, onChanged }: OtherTimeProps) {
  const { t } = useTranslation();
  const { appointment_at } = inspection;
  // Null means no time has been picked. The button stays disabled then, so the suggested time
  // cannot be sent by accident.
  const [wanted, setWanted] = useState<number | null>(null);
  // Read once, so the suggested time does not creep forward with each render.
  const [now] = useState(timeNow);
  // A picked time wins. Otherwise the later of the appointment and now is suggested: an
  // appointment at 2000 with now at 5000 gives 5000, so a past appointment is not offered again. A
  // missing date parses to NaN, which `|| 0` turns into 0; without that, `Math.max` would return
  // NaN.
  const time = wanted ?? Math.max(Date.parse(appointment_at ?? '') || 0, now);
  const asking = useAction();

  // `onChanged` runs only after the server has answered. If the request fails, the old appointment
  // stays on screen and the error appears under the button.
  const request = () =>
    asking.run(async () => onChanged(await ClaimsApi.rescheduleInspection(claimId, toCameroonIso(time))));

  return (
    <Card>
      <DateTimeField label={t('inspRequestTime')} value={time} onChange={setWanted} maxNow={false} />
      <Button
        variant="secondary"
        icon="calendar-clock"
        label={t('inspReschedule')}
        loading={asking.running}
        disabled={wanted === null}
        onPress={() => void request()}
      />
      <ActionError error={asking.error} />
    </Card>
  );
}
