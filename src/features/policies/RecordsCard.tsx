import type { ReactNode } from 'react';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

interface Props<Row> {
  title: string;
  loading: string;
  empty: string;
  /** Undefined until they are there. */
  records: readonly Row[] | undefined;
  children: (record: Row) => ReactNode;
}

/** What belongs to a policy, as rows. */
export function RecordsCard<Row>({ title, loading, empty, records, children }: Props<Row>) {
  return (
    <Card>
      <SectionHeading title={title} />
      {records?.length ? (
        records.map(children)
      ) : (
        <Text type="meta" color={colors.neutral600}>
          {records ? empty : loading}
        </Text>
      )}
    </Card>
  );
}
