import type { ReactNode } from 'react';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { InlineFailure } from '@/ui/data/InlineFailure';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Rows } from '@/ui/kit/Rows';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

interface Props<Row> {
  title: string;
  loading: string;
  empty: string;
  records: LoadState<Row[]>;
  children: (record: Row) => ReactNode;
}

/** What belongs to a policy, as rows. */
export function RecordsCard<Row>({ title, loading, empty, records, children }: Props<Row>) {
  const { data, error, reload } = records;
  const content = () => {
    if (data?.length) return <Rows>{data.map(children)}</Rows>;
    if (!data && error) return <InlineFailure onRetry={reload} />;
    return (
      <Text type="meta" color={colors.neutral600}>
        {data ? empty : loading}
      </Text>
    );
  };
  return (
    <Card>
      <SectionHeading title={title} />
      {content()}
    </Card>
  );
}
