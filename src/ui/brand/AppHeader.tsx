/*
 * Hands its props on to `BrandHeader` and fills the right-hand place itself.
 */
import type { ReactNode } from 'react';
import { BrandHeader } from './BrandHeader';

interface Props {
  title?: string;
  subtitle?: string;
  back?: boolean;
  action?: ReactNode;
}

/** The brand header without its bell. */
export function AppHeader({ title, subtitle, back = false, action }: Props) {
  // A missing action becomes null, so `right` is never left undefined.
  return <BrandHeader title={title} subtitle={subtitle} back={back} right={action ?? null} />;
}
