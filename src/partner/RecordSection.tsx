import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { RecordRow, type RecordRowProps } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { ListRows } from '@/ui/list/ListRows';

interface Props<Row> {
  title: string;
  rows: readonly Row[];
  row: (row: Row) => RecordRowProps;
  /** Said in place of records. */
  none?: string;
}

/** Records that belong to the one on the screen. */
export function RecordSection<Row extends { readonly id: string }>({ title, rows, row, none }: Props<Row>) {
  if (rows.length === 0) return <UnavailableSection title={title} message={none} />;
  return (
    <Section title={title}>
      <ListRows
        apart={false}
        rows={rows}
        keyOf={({ id }) => id}
        draw={(record) => <RecordRow {...row(record)} />}
      />
    </Section>
  );
}
