/*
 * Puts the evidence list under a heading with the number of files, and hands all props except the
 * heading's action on to the list.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { EvidenceList } from './EvidenceList';

interface Props extends ComponentProps<typeof EvidenceList> {
  action?: string;
  onAction?: () => void;
}

/** The files that a claim has, under their number once that is known. */
export function UploadedFiles({ action, onAction, ...list }: Props) {
  const { t } = useTranslation();
  // An empty list is still truthy and gives a title with count 0; only absent data gives the
  // uncounted one.
  const files = list.evidence.data;
  return (
    <HeadedSection
      title={files ? t('claimUploadedFiles', { count: files.length }) : t('claimUploadedFilesUncounted')}
      action={action}
      onAction={onAction}
    >
      <EvidenceList {...list} />
    </HeadedSection>
  );
}
