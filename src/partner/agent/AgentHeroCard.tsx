/*
 * Shows an agent's identity card: avatar, name, status chips, a list of facts and a button to edit
 * the profile. It joins two sources, the profile being loaded and the session, which is often
 * there sooner, so the card is drawn at once and fills in as the profile arrives. Each fact has
 * its own order of sources, and a small row component words the ones that stay empty.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { AgentProfile } from '@/core/api/agent';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentAvatar } from '@/runtime/portal/AgentAvatar';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentSkeleton } from '@/runtime/portal/AgentSkeleton';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import type { LoadState } from '@/ui/data/useLoad';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, colors, space } from '@/ui/theme';
import { agentWord } from './agentStatus';

interface Props {
  profile: LoadState<AgentProfile>;
  /**
   * Shown as a chip when given; the exact word `Verified` also brings the badge icon.
   */
  verification?: string;
  /** Where the agent lives, for a profile that names no region. */
  city?: string | null;
}

/** Who the agent is, and how far their checks have come. */
export function AgentHeroCard({ profile: { data, loading, error, reload }, verification, city }: Props) {
  const { t } = useTranslation();
  const user = useSession((state) => state.bootstrap?.user);
  const workspace = useSession((state) => state.activeWorkspace?.tenant_name);
  // The profile's name comes before the session's. `||` also passes over an empty string, so a
  // blank name falls through to the next source and at last to the text for nothing given.
  const name = data?.full_name || user?.full_name;
  // Tells "not known yet" from "known to be missing". Without a profile the agent code shows a
  // dash; with a profile that has no code this is null, and the row says that none was provided.
  const unknown = data ? null : '—';
  // The session's status stands in until the profile has one; without either there is no chip.
  const status = agentWord(data?.status || user?.status);

  // Skeleton and error appear only while there is no profile: a reload that fails later leaves the
  // data on the card without an alert. The facts are drawn in every case. The phone comes from the
  // session alone, and the email prefers the session to the profile, the other way round from the
  // name. The region takes the profile's, then `city`, then the dash: with no profile and the city
  // Douala it already reads Douala.
  return (
    <AgentCard style={styles.card}>
      <View style={styles.head}>
        <AgentAvatar name={name} size={64} />
        <View style={styles.texts}>
          <Text color={agentColors.heading} style={agentType.sectionTitle}>
            {name || t('agentNotProvided')}
          </Text>
          <Text color={colors.neutral600} style={agentType.secondary}>
            {t('agentRoleName')}
          </Text>
          <View style={styles.chips}>
            {verification && (
              <AgentStatusChip
                status={verification}
                icon={verification === 'Verified' ? 'badge-check' : undefined}
              />
            )}
            {status && <AgentStatusChip status={status} />}
          </View>
        </View>
      </View>
      {!data && loading && <AgentSkeleton rows={2} />}
      {!data && !loading && Boolean(error) && (
        <>
          <Text role="alert" color={colors.dangerText} style={agentType.body}>
            {t('agentProfileLoadFailed')}
          </Text>
          <AgentButton variant="secondary" label={t('retry')} onPress={reload} />
        </>
      )}
      <Fact icon="hash" label={t('agentIdLabel')} value={data?.agent_code || unknown} />
      <Fact icon="phone" label={t('agentPhoneLabel')} value={user?.phone_e164} />
      <Fact icon="mail" label={t('agentEmailLabel')} value={user?.email || data?.email} />
      <Fact icon="building-2" label={t('agentParentLabel')} value={data?.parent_entity_name || workspace} />
      <Fact icon="map-pin" label={t('agentRegionLabel')} value={data?.region || city || unknown} />
      <AgentButton
        variant="secondary"
        icon="pencil"
        label={t('agentEditProfile')}
        onPress={() => router.push('/account/profile')}
      />
    </AgentCard>
  );
}

/**
 * A missing or empty value gives the text for nothing provided, in the muted colour. The dash is a
 * value like any other here and keeps the normal colour. The value can be selected, so a code or
 * number can be copied.
 */
function Fact({ icon, label, value }: { icon: IconName; label: string; value?: string | null }) {
  const { t } = useTranslation();
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={agentIcon.small} color={agentIcon.color} strokeWidth={agentIcon.stroke} />
      <View style={styles.texts}>
        <Text color={colors.neutral600} style={agentType.caption}>
          {label}
        </Text>
        <Text selectable color={value ? agentColors.text : colors.neutral600} style={agentType.body}>
          {value || t('agentNotProvided')}
        </Text>
      </View>
    </View>
  );
}

/**
 * `texts` serves both the head and the facts: its `flex: 1` takes the width beside the avatar or
 * icon, so long names wrap there.
 */
const styles = StyleSheet.create({
  card: { gap: agentLayout.rowGap * 1.5 },
  head: { flexDirection: 'row', gap: agentLayout.cardPadding },
  texts: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2, marginTop: space.x2 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
});
