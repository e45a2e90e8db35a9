/*
 * Shows a broker's team: current members, an invitation form or a note on who may invite, and the
 * invitations still pending. A single roster load feeds all three parts, and its reload runs after
 * a pull to refresh or a sent invitation. Members become a searchable inline list whose rows open
 * a detail route, while invitations are plain rows that lead nowhere.
 */
import {
  BrokerWorkspaceApi,
  type StaffInvitation,
  type StaffMember,
  type StaffRoster,
} from '@/core/api/brokerWorkspace';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { InviteStaff } from '@/partner/broker/InviteStaff';
import { joined } from '@/partner/joined';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { byDate, byText } from '@/ui/filters/comparators';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { Section } from '@/ui/kit/Section';
import { FilteredList } from '@/ui/list/FilteredList';
import { ListRows } from '@/ui/list/ListRows';
import { Text } from '@/ui/Text';

/**
 * Both lists have to be empty. A roster with no members but one pending invitation does not count
 * as deserted, so that invitation can still be drawn. Missing lists are run through listOf before
 * they are counted.
 */
const isDeserted = ({ members, pending_invitations }: StaffRoster) =>
  listOf(members).length === 0 && listOf(pending_invitations).length === 0;

export default function BrokerStaffScreen() {
  const { t } = useTranslation();
  // The whole record is kept, not just its data: StaleNote and StatePanel read its state, and
  // InviteStaff receives its reload so that a new invitation appears in the list below the form.
  const roster = useLoad(BrokerWorkspaceApi.staff, [], 'staff');
  return (
    <Screen onRefresh={roster.reload}>
      <BrandHeader title={t('brStaff')} subtitle={t('brStaffSubtitle')} />
      <StaleNote record={roster} />
      <StatePanel
        {...roster}
        loadingLabel={t('brLoadingStaff')}
        isEmpty={isDeserted}
        emptyTitle={t('brNoStaff')}
        emptyMessage={t('brNoStaffBody')}
      >
        {({ members, pending_invitations, can_invite }) => (
          <>
            {listOf(members).length > 0 && <Members members={listOf(members)} />}
            <Section title={t('brInviteStaff')}>
              {can_invite ? (
                <InviteStaff onInvited={roster.reload} />
              ) : (
                <Card>
                  <Text>{t('brOnlyAdminInvites')}</Text>
                </Card>
              )}
            </Section>
            {/* Below the form: the next one would push the new code out of sight. */}
            {listOf(pending_invitations).length > 0 && (
              <Invitations invitations={listOf(pending_invitations)} />
            )}
          </>
        )}
      </StatePanel>
    </Screen>
  );
}

/**
 * The membership_id serves as row key and as route parameter, and the detail screen looks the
 * member up by that same value. The signed-in person's own row takes its title from the brStaffYou
 * text instead of the bare name. The 'since' part is only built when there is a date to format.
 */
function Members({ members }: { members: readonly StaffMember[] }) {
  const { t, td, date } = useTranslation();
  const role = (code?: string | null) => td(`role_${code}`, code);
  // Member statuses have their own key prefix, separate from the role_ keys above, so equal codes
  // in the two sets can carry different wording.
  const status = (code?: string | null) => td(`memberStatus_${code}`, code);
  return (
    <FilteredList
      inline
      list="broker.staff"
      rows={members}
      keyOf={({ membership_id }) => membership_id}
      spec={{
        dims: [
          {
            key: 'role',
            title: t('brRole'),
            // The raw code is the value and the translation is only the label, so the choice does
            // not depend on the language in use.
            get: (member) => ({ value: member.role_code, label: role(member.role_code) }),
          },
          {
            key: 'status',
            title: t('pcStatus'),
            get: (member) => ({ value: member.status, label: status(member.status) }),
          },
        ],
        orders: [
          ['name', 'fltSortName', byText((member) => member.full_name)],
          ['recent', 'fltSortRecent', byDate((member) => member.since)],
        ],
      }}
      search={({ full_name, phone_e164, role_code, ...member }) => [
        full_name,
        phone_e164,
        role_code,
        member.status,
      ]}
      row={({ membership_id, full_name, role_code, phone_e164, since, is_me, ...member }) => ({
        icon: 'user-round',
        title: is_me ? t('brStaffYou', { name: full_name }) : (full_name ?? ''),
        subtitle: joined(role(role_code), phone_e164, since && t('brSince', { date: date(since) })),
        status: status(member.status),
        to: { pathname: '/broker/staff/[id]', params: { id: membership_id } },
      })}
    />
  );
}

/**
 * The status is fixed to PENDING because these rows come from pending_invitations; no status is
 * read from the invitation itself. The caller mounts this only when there is at least one, so the
 * section needs no empty text.
 */
function Invitations({ invitations }: { invitations: readonly StaffInvitation[] }) {
  const { t, td, date } = useTranslation();
  return (
    <Section title={t('brPendingInvitations')}>
      <ListRows
        apart={false}
        rows={invitations}
        keyOf={({ id }) => id}
        draw={({ recipient, role_code, expires_at }) => (
          <RecordRow
            icon="mail"
            title={recipient ?? ''}
            subtitle={joined(
              td(`role_${role_code}`, role_code),
              t('brExpiresOn', { date: date(expires_at) }),
            )}
            status={td('memberStatus_PENDING', 'PENDING')}
          />
        )}
      />
    </Section>
  );
}
