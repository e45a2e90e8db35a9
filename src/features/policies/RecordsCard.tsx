/*
 * Gives lists of policy records a common card: InlineState chooses between loading, error, empty
 * and loaded, and the rows are drawn in the last case.
 */
import type { ReactNode } from 'react';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { InlineState } from '@/ui/data/InlineState';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Rows } from '@/ui/kit/Rows';

interface Props<Row> {
  title: string;
  loading: string;
  empty: string;
  records: LoadState<Row[]>;
  /**
   * Passed straight to map, so the node it returns must carry its own key.
   */
  children: (record: Row) => ReactNode;
}

/** What belongs to a policy, as rows. */
export const RecordsCard = <Row,>({ title, loading, empty, records, children }: Props<Row>) => (
  <Card>
    <SectionHeading title={title} />
    <InlineState record={records} loadingLabel={loading} empty={empty}>
      {(rows) => <Rows>{rows.map(children)}</Rows>}
    </InlineState>
  </Card>
);
