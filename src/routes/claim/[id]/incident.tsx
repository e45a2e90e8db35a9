/*
 * Edits the incident details of one claim, starting from a stored draft if there is one and from
 * the server's record otherwise. Changes are held apart from the loaded record and laid over it
 * both for display and for saving, so what is saved is what the person sees. The field components
 * keep no state of their own: they report changes upwards and are drawn again with the merged
 * incident. Once saved, the flow goes back to the review, on to the parties, or offers the sync
 * screen.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ClaimIncident, ClaimsApi } from '@/core/api/claims';
import { ClaimHeadline } from '@/features/claims/ClaimHeadline';
import { IncidentDraft } from '@/features/claims/incidentDraft';
import { readCoordinates } from '@/features/claims/readCoordinates';
import { saveIncident } from '@/features/claims/saveIncident';
import { IncidentCoordinates } from '@/forms/location/IncidentCoordinates';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/**
 * The order here is the order of the chips. Each value also completes a translation key, so a new
 * kind needs an `incidentKind_` text too.
 */
const KINDS = ['COLLISION', 'THEFT', 'FIRE', 'GLASS_DAMAGE', 'FLOOD', 'OTHER'] as const;

export default function Incident() {
  const { id, edit } = useLocalSearchParams<{ id: string; edit?: string }>();
  // The key mounts a fresh form for another claim; without it, `edits` typed for one claim would
  // be laid over the next.
  return <IncidentForm key={id} id={id} fromReview={Boolean(edit)} />;
}

interface Props {
  id: string;
  /** The person corrects the report before it is sent, and comes back to it. */
  fromReview: boolean;
}

function IncidentForm({ id, fromReview }: Props) {
  const { t } = useTranslation();
  // The draft comes first, so details kept on the device are not hidden by an older server record.
  // The server is asked only if `find` gives null or undefined. A missing incident is passed on as
  // it is, without reading coordinates from it.
  const record = useLoad(async () => {
    const incident = (await IncidentDraft.find(id)) ?? (await ClaimsApi.incident(id));
    return incident && readCoordinates(incident);
  }, [id]);
  // Needed only for the headline. The screen's state follows `record`, so the form can be used
  // before the claim arrives or if it fails to load.
  const { data: claim } = useLoad(() => ClaimsApi.show(id), [id]);
  // Apart from the record, so that loading it again takes back nothing that was typed.
  const [edits, setEdits] = useState<Partial<ClaimIncident>>({});
  const saving = useAction();

  // Expects the merged incident, not the edits alone; the footer puts the two together before
  // calling.
  const save = (incident: ClaimIncident) =>
    saving.run(() => saveIncident(id, incident), {
      // `saved` is the result of `saveIncident`. The review is tested before the ordinary next
      // step, because a person who came to correct the report must not be led through the wizard
      // again.
      after: async (saved) => {
        if (saved && fromReview) return router.dismissTo({ pathname: '/claim/new/review', params: { id } });
        if (saved) return router.push({ pathname: '/claim/[id]/parties', params: { id } });
        // Reached only when `saved` is falsy. The person stays on the form, with the edits still
        // held, unless they choose to see the sync screen.
        const isCurious = await ask({
          title: t('incidentDraftSaved'),
          body: t('incidentDraftBody'),
          confirm: t('viewSync'),
          cancel: t('close'),
        });
        if (isCurious) router.push('/sync');
      },
    });

  // Footer and body build the same merge, with edits last so that they win: a loaded police number
  // "A1" under an edit of "B2" shows and saves "B2", while untouched members keep their loaded
  // values. The footer can be drawn without an incident, and then pressing does nothing. Edits are
  // added through the updater function, so two changes in quick succession are both kept.
  return (
    <DetailScreen
      title={t('incidentTitle')}
      header={<BrandHeader right="help" title={t('incidentTitle')} subtitle={t('incidentSubtitle')} />}
      record={record}
      loadingLabel={t('incidentLoading')}
      above={claim && <ClaimHeadline claim={claim} withPolicyNumber />}
      footer={(incident) => (
        <CtaBar>
          <Button
            icon={fromReview ? undefined : 'arrow-right'}
            label={t(fromReview ? 'claimEditSave' : 'incidentSave')}
            loading={saving.running}
            onPress={() => incident && void save({ ...incident, ...edits })}
          />
        </CtaBar>
      )}
    >
      {(incident) => (
        <>
          <IncidentFields
            incident={{ ...incident, ...edits }}
            onChange={(change) => setEdits((held) => ({ ...held, ...change }))}
          />
          <ActionError error={saving.error} />
        </>
      )}
    </DetailScreen>
  );
}

interface FieldsProps {
  incident: ClaimIncident;
  /**
   * Receives only the members that changed; the parent merges them over earlier changes.
   */
  onChange: (change: Partial<ClaimIncident>) => void;
}

/**
 * Every value shown comes from `incident`. A kind outside `KINDS` leaves `find` with undefined, so
 * no chip is marked, and absent text or coordinates become an empty string or null for the inputs.
 */
function IncidentFields({ incident, onChange }: FieldsProps) {
  const { t } = useTranslation();
  return (
    <Card>
      <Text type="label">{t('incidentType')}</Text>
      <ChoiceChips
        label={t('incidentType')}
        options={KINDS.map((value) => ({ value, label: t(`incidentKind_${value}`) }))}
        value={KINDS.find((kind) => kind === incident.incident_type)}
        onChange={(incident_type) => onChange({ incident_type })}
      />
      <TextField
        label={t('incidentPoliceNumber')}
        value={incident.police_report_number ?? ''}
        onChangeText={(police_report_number) => onChange({ police_report_number })}
      />
      <IncidentCoordinates
        latitude={incident.latitude ?? null}
        longitude={incident.longitude ?? null}
        onChange={(position) => onChange({ ...position })}
      />
      {FACTS.map(([member, label]) => (
        <YesOrNo
          key={member}
          label={t(label)}
          value={Boolean(incident[member])}
          onChange={(value) => onChange({ [member]: value })}
        />
      ))}
    </Card>
  );
}

/**
 * Pairs a member of the incident with the key of its label. The member is typed as a plain string,
 * so this type does not catch a misspelt name. Standing below its user is fine, since the list is
 * read only when the component renders.
 */
const FACTS: readonly (readonly [string, CopyKey])[] = [
  ['injuries_reported', 'incidentInjuries'],
  ['vehicle_drivable', 'incidentDrivable'],
  ['towing_required', 'incidentTowing'],
];

interface YesOrNoProps {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
}

/**
 * The chips work with strings, so the boolean is translated both ways: true marks "yes", and
 * pressing "no" reports false. There is no third state; the caller's `Boolean` turns a missing
 * fact into "no" on screen.
 */
function YesOrNo({ label, value, onChange }: YesOrNoProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.fact}>
      <Text style={styles.words}>{label}</Text>
      <ChoiceChips
        label={label}
        options={[
          { value: 'yes', label: t('yes') },
          { value: 'no', label: t('no') },
        ]}
        value={value ? 'yes' : 'no'}
        onChange={(answer) => onChange(answer === 'yes')}
      />
    </View>
  );
}

/**
 * The label starts at a width of 160 and takes up spare room; where the chips no longer fit beside
 * it, they wrap onto the next line.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
