/*
 * Gives the detail screens of an agent's account their common frame. AgentRecord puts the shell,
 * the offline note and the load gate around one LoadState, which supplies both the refresh action
 * and the state that the gate shows. Once there is a record, the gate passes it to `children`,
 * where a screen puts together RecordHead and RecordFacts.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ReportedField } from '@/auth/ReportedFields';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentOfflineNote } from '@/runtime/portal/AgentOfflineNote';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { KV } from '@/runtime/portal/KV';
import type { LoadState } from '@/ui/data/useLoad';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { agentColors, agentType, space } from '@/ui/theme';

interface Props<Data> {
  title: string;
  /**
   * Null is allowed as loaded data and stands for a record that isn't there; `missing` holds the
   * words for that case.
   */
  record: LoadState<Data | null>;
  missing: { icon: IconName; title: string; body: string };
  /** Between header and record, whatever became of it. */
  above?: ReactNode;
  /**
   * Gets the record without null or undefined, so a screen needn't check for them.
   */
  children: (record: NonNullable<Data>) => ReactNode;
}

/** A screen with one record of an agent's account, which may be gone. */
export function AgentRecord<Data>({ title, record, missing, above, children }: Props<Data>) {
  return (
    <AgentShell variant="drilldown" title={title} onRefresh={record.reload}>
      <AgentOfflineNote />
      {above}
      <AgentLoadGate {...record} rows={5} missing={missing}>
        {children}
      </AgentLoadGate>
    </AgentShell>
  );
}

interface HeadProps {
  icon: IconName;
  danger?: boolean;
  title: string;
  children?: ReactNode;
}

/**
 * `danger` colours the icon only; the title keeps its heading colour.
 */
export const RecordHead = ({ icon, danger = false, title, children }: HeadProps) => (
  <AgentCard style={styles.head}>
    <Icon name={icon} size={32} color={danger ? agentColors.danger : agentColors.navy} />
    <Text color={agentColors.heading} style={[agentType.sectionTitle, styles.title]}>
      {title}
    </Text>
    {children}
  </AgentCard>
);

interface FactsProps {
  /**
   * Pairs of label and value. The label is also the React key, so no label may occur twice in one
   * list.
   */
  fields: readonly ReportedField[];
  above?: ReactNode;
  below?: ReactNode;
}

/** What the server knows, and what it doesn't. */
export function RecordFacts({ fields, above, below }: FactsProps) {
  const { t } = useTranslation();
  // The first field counts as first only if nothing stands above it. With a status row in `above`,
  // the field at index 0 is treated like any later one. KV gets the text for fields that weren't
  // reported along with each value.
  return (
    <AgentCard padded={false}>
      {above}
      {fields.map(([label, value], index) => (
        <KV
          key={label}
          first={index === 0 && !above}
          label={label}
          value={value}
          missing={t('devFieldNotReported')}
        />
      ))}
      {below}
    </AgentCard>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.x2, paddingVertical: space.x6 },
  title: { textAlign: 'center' },
});
