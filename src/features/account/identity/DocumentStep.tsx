/*
 * Lists the documents already sent and, while the file can be edited, lets the customer add
 * another. The view says what the server has; the check holds the photo and purpose that are not
 * sent yet, and runs the actions. Purpose and photo can be chosen in either order, and saving
 * needs both. Attaching clears the two and reloads the file, after which the step is ready for the
 * next document.
 */
import { KYC_DOCUMENT_PURPOSES } from '@/core/domain/identity';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { CheckedLine } from './CheckedLine';
import { type IdentityView, purposeName, wantedWords } from './identityView';
import type { IdentityCheck } from './useIdentityCheck';

/** The photos of the documents: those sent, and the next one. */
export function DocumentStep({ view, check }: { view: IdentityView; check: IdentityCheck }) {
  const translator = useTranslation();
  const { t, td } = translator;
  // While any action runs, doing is not null and all three buttons are disabled, so that a photo
  // cannot be swapped while it is being sent. Picking from the library runs under the name 'photo'
  // too, so the camera button shows the progress for both.
  const { photo, purpose, doing } = check;
  // Empty when nothing is asked for, and then its line is left out.
  const wanted = wantedWords(view, translator);
  // The parameter hides the chosen purpose of the same name: the list below names each document by
  // its own purpose, not by the chip that is selected now.
  const nameOf = (purpose?: string | null) => purposeName(purpose, view.identifiers, translator);

  // A document gets its green mark for the scan status 'CLEAN' alone; with any other status the
  // mark stays grey and the words beside it tell the status.
  return (
    <Card>
      <Text type="cardTitle" role="heading" aria-level={2}>
        {t('kycStep2')}
      </Text>
      <Text color={colors.neutral700}>{t('kycDocumentBody')}</Text>
      {view.documents.map(({ id, purpose: of, scan_status: scan }) => (
        <CheckedLine key={id} done={scan === 'CLEAN'} text={`${nameOf(of)} · ${td(`scan_${scan}`, scan)}`} />
      ))}
      {view.editable && (
        <>
          {wanted !== '' && <Text type="label">{wanted}</Text>}
          <ChoiceChips
            label={t('kycPurposeLabel')}
            options={KYC_DOCUMENT_PURPOSES.map((value) => ({ value, label: nameOf(value) }))}
            value={purpose}
            onChange={check.choose}
          />
          {photo && <Banner icon="circle-check" tint="green" body={t('kycPhotoReady')} />}
          <Button
            variant="secondary"
            icon="camera"
            label={t('kycTakePhoto')}
            loading={doing === 'photo'}
            disabled={doing !== null}
            onPress={check.photograph}
          />
          <Button
            variant="tertiary"
            icon="image"
            label={t('evidenceFromLibrary')}
            disabled={doing !== null}
            onPress={check.pickPhoto}
          />
          <Button
            icon="upload"
            label={t('kycSaveDocument')}
            loading={doing === 'attach'}
            disabled={!photo || !purpose || doing !== null}
            onPress={check.attach}
          />
          {!purpose && (
            <Text type="meta" color={colors.neutral600}>
              {t('kycChooseTypeFirst')}
            </Text>
          )}
        </>
      )}
    </Card>
  );
}
