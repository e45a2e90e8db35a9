/*
 * Shows one colleague from the staff roster, with contact facts, a note for administrators and a
 * security card. The roster is reshaped by colleagues into records that can be found by id, and
 * useListRecord picks the one named in the route. Changes made in the security card reload that
 * record.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { StaffSecurityCard } from '@/partner/broker/StaffSecurityCard';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

/**
 * Copies membership_id into id, after the spread so that it wins over an id already on the member.
 * The right to invite belongs to the roster as a whole, so it is copied onto each member; a
 * missing or null can_invite becomes false.
 */
async function colleagues() {
  const { members, can_invite } = await BrokerWorkspaceApi.staff();
  return listOf(members).map((member) => ({
    ...member,
    id: member.membership_id,
    canAdminister: can_invite === true,
  }));
}

export default function BrokerStaffDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  // Kept in a variable because the security card needs its reload as well as the screen its data.
  const record = useListRecord(colleagues, id, 'staff');
  return (
    <DetailScreen partner title={t('brStaff')} subtitle={({ full_name }) => full_name ?? ''} record={record}>
      {({ full_name, status, role_code, phone_e164, since, user_id, is_me, canAdminister }) => (
        <>
          <DetailSection
            title={full_name ?? ''}
            rows={[
              [t('pcStatus'), td(`memberStatus_${status}`, status)],
              [t('bkRole'), td(`role_${role_code}`, role_code)],
              [t('brStaffPhone'), phone_e164],
              [t('bkSince'), since && date(since)],
            ]}
          />
          {canAdminister && !is_me && (
            <UnavailableSection title={t('bkStaffAdmin')} message={t('bkStaffAdminLater')} />
          )}
          <StaffSecurityCard userId={user_id} isMe={Boolean(is_me)} onChanged={record.reload} />
        </>
      )}
    </DetailScreen>
  );
}
