import type { ReactNode } from 'react';
import { Card } from './Card';
import { Rows } from './Rows';

/** Rows with a line between them, in one card. */
export const RowsCard = ({ children }: { children: ReactNode }) => (
  <Card style={{ paddingVertical: 0 }}>
    <Rows>{children}</Rows>
  </Card>
);
