import { useTranslation } from '@/i18n/useTranslation';
import { InlineState } from '@/ui/data/InlineState';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { RecordRow, type RecordRowProps } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { ListRows } from '@/ui/list/ListRows';

interface Props<Row> {
  title: string;
  /** Of a load of their own, or of the record's, where they came with it. */
  records: Pick<LoadState<readonly Row[]>, 'data' | 'error' | 'reload'>;
  loadingLabel?: string;
  /** Said in place of records, once it is known that there are none. */
  none?: string;
  row: (row: Row) => RecordRowProps;
}

/** Records that belong to the one on the screen. */
export function RecordSection<Row extends { readonly id: string }>({
  title,
  records,
  loadingLabel,
  none,
  row,
}: Props<Row>) {
  const { t } = useTranslation();
  const content = (
    <InlineState record={records} loadingLabel={loadingLabel} empty={none ?? t('dtNotAvailableYet')}>
      {(rows) => (
        <ListRows
          apart={false}
          rows={rows}
          keyOf={({ id }) => id}
          draw={(record) => <RecordRow {...row(record)} />}
        />
      )}
    </InlineState>
  );
  return <Section title={title}>{records.data?.length ? content : <Card>{content}</Card>}</Section>;
}
