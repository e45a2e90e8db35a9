/*
 * Shows the activities recorded for a lead and a form that adds another. The list is loaded
 * through one hook and saving runs through another, so each has its own error and progress. After
 * a save the new entry is put at the top of the loaded list, or the list is read again if the
 * answer has no id. The form is then cleared, except for what was changed in the meantime.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LeadActivityEntry, NewLeadActivity } from '@/core/api/leads';
import { LEAD_ACTIVITY_TYPES } from '@/core/domain/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Section } from '@/ui/kit/Section';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { type FollowUp, followUpAt } from './followUp';

/**
 * The `satisfies` clause makes a new follow-up choice without a text a type error. The order here
 * is also the order of the chips.
 */
const FOLLOW_UP_TEXTS = {
  none: 'fuNone',
  tomorrow: 'fuTomorrow',
  three: 'fu3Days',
  week: 'fuWeek',
} as const satisfies Record<FollowUp, string>;

interface Props {
  leadId: string;
  load: (leadId: string) => Promise<readonly LeadActivityEntry[]>;
  add: (leadId: string, entry: NewLeadActivity) => Promise<LeadActivityEntry>;
}

/** What was done for a lead, and when to get back to them. */
export function LeadActivityLog({ leadId, load, add }: Props) {
  const { t, td, date } = useTranslation();
  // Both the lead and the load function are dependencies of the read, so a caller should keep the
  // function the same between renders.
  const log = useLoad(() => load(leadId), [load, leadId]);
  const { running, error, run } = useAction();
  const [type, setType] = useState<string>('NOTE');
  const [body, setBody] = useState('');
  const [followUp, setFollowUp] = useState<FollowUp>('none');

  // Works with the values of the render in which the button was pressed. That is why `body` and
  // `followUp` can be compared below with what the form holds by then.
  const save = () =>
    run(async () => {
      // The reminder is worked out at the moment of saving, not when the chip was chosen; "none"
      // becomes null.
      const entry = { entry_type: type, body: body.trim(), follow_up_at: followUpAt(followUp) };
      // If this fails, nothing below runs, and the text and the choices stay in the form for
      // another try.
      const added = await add(leadId, entry);
      // The entry is saved, also when the answer does not hold it.
      if (added?.id) log.setData((entries = []) => [added, ...entries]);
      else void log.reload();
      // What was typed and chosen since belongs to the next entry.
      setBody((typed) => (typed === body ? '' : typed));
      // With "tomorrow" saved, a form still on "tomorrow" returns to "none", while one changed to
      // "week" keeps it. The activity type is left as it is, ready for another entry of the same
      // kind.
      setFollowUp((chosen) => (chosen === followUp ? 'none' : chosen));
    });

  // `isEmpty` is always false because the panel's content has its own line for a log without
  // entries. The button applies the same trim as the save, so a text of mere spaces cannot be
  // sent.
  return (
    <Section title={t('agActivities')}>
      <Card>
        <Text type="label">{t('agActivityType')}</Text>
        <ChoiceChips
          label={t('agActivityType')}
          options={LEAD_ACTIVITY_TYPES.map((value) => ({ value, label: td(`activity_${value}`, value) }))}
          value={type}
          onChange={setType}
        />
        <TextField multiline label={t('agActivityBody')} value={body} onChangeText={setBody} />
        <Text type="label">{t('agFollowUpAt')}</Text>
        <ChoiceChips
          label={t('agFollowUpAt')}
          options={Object.entries(FOLLOW_UP_TEXTS).map(([value, key]) => ({
            value: value as FollowUp,
            label: t(key),
          }))}
          value={followUp}
          onChange={setFollowUp}
        />
        <Button label={t('agAddActivity')} loading={running} disabled={!body.trim()} onPress={save} />
        <ErrorNotice error={error} />
      </Card>
      <StaleNote record={log} />
      <StatePanel {...log} isEmpty={() => false}>
        {(entries) => (
          <Card>
            {entries.length === 0 && <Text color={colors.neutral600}>{t('agNoActivities')}</Text>}
            {entries.map((entry) => (
              <View key={entry.id} style={styles.entry}>
                <Text type="meta" color={colors.neutral600}>
                  {`${td(`activity_${entry.entry_type}`, entry.entry_type)} · ${date(entry.created_at, true)}`}
                </Text>
                <Text>{entry.body}</Text>
                {entry.follow_up_at && (
                  <Text type="meta" color={colors.warningText}>
                    {t('agFollowUpDue', { date: date(entry.follow_up_at, true) })}
                  </Text>
                )}
              </View>
            ))}
          </Card>
        )}
      </StatePanel>
    </Section>
  );
}

const styles = StyleSheet.create({ entry: { gap: space.x1 } });
