/*
 * Loads the customer's identity file and offers the steps that change it: choosing a photo,
 * attaching it as a document, saving a number and submitting. Photo and purpose live here until
 * they are attached; what the server knows lives in the file, which is reloaded or replaced after
 * a change. Steps pass through told, which turns their result into the notice, and most also
 * through run, which names the one in progress.
 */
import { useEffect, useState } from 'react';
import { KycApi } from '@/core/api/kyc';
import { UploadsApi } from '@/core/api/uploads';
import { ApiError, SpokenError } from '@/core/apiError';
import type { KycDocumentPurpose } from '@/core/domain/identity';
import { readAsBase64 } from '@/core/evidenceUpload';
import { isKycReviewInProgress } from '@/i18n/apiErrorCopy';
import { useTranslation } from '@/i18n/useTranslation';
import { cameraPermission } from '@/platform/cameraPermission';
import { files } from '@/platform/files';
import { type PickedFile, pickers } from '@/platform/pickers';
import { type Chooser, pickFile } from '@/runtime/pickFile';
import { useLoad } from '@/ui/data/useLoad';
import { useActions } from '../useActions';

const QUALITY = { quality: 0.7 };
export const IDENTITY_SCREEN = '/onboarding/kyc';

/** An identity check and the steps that the customer takes in it, one at a time. */
export function useIdentityCheck() {
  const { t } = useTranslation();
  const file = useLoad(KycApi.profile, [], 'identity');
  const [photo, setPhoto] = useState<PickedFile | null>(null);
  // Once it is sent, replaced or left behind, no copy of the paper stays on the phone.
  useEffect(() => () => void (photo && files.discard(photo.uri)), [photo]);
  const [purpose, setPurpose] = useState<KycDocumentPurpose | null>(null);
  const [notice, setNotice] = useState('');
  const { doing, error, run } = useActions<'photo' | 'attach' | 'submit'>();

  /** Says what has been done. A review that has begun meanwhile shows in the file. */
  const told = (work: () => Promise<string>) => async () => {
    // Cleared first, so that the words of an earlier success do not stand beside a new failure.
    setNotice('');
    try {
      setNotice(await work());
    } catch (failure) {
      // The failure is thrown on after the reload, so that the caller of the step still learns of
      // it.
      if (failure instanceof ApiError && isKycReviewInProgress(failure.code)) await file.reload();
      throw failure;
    }
  };

  // Gives back a function to be called later, which is why photograph calls the result at once.
  // With nothing picked the notice stays empty.
  const take = (pick: Chooser) => async () => {
    const picked = await pickFile(pick, IDENTITY_SCREEN);
    // Also the way to let go of a photo that was taken by mistake.
    setPhoto(picked);
    return picked ? t('kycPhotoReady') : '';
  };

  const photograph = async () => {
    // A refusal ends the step before the photo is touched, so one that was chosen earlier is kept.
    const { granted } = await cameraPermission.ask();
    if (!granted) throw new SpokenError(t('cameraPermissionNeeded'));
    return take(() => pickers.takePhoto(QUALITY))();
  };

  // The upload gives the id that is then tied to the purpose. Photo and purpose are cleared after
  // both calls have succeeded: a failure before that leaves them in place for another try, and a
  // failed reload afterwards cannot lead to the same photo being attached again. Clearing the
  // photo also discards its file, through the effect above.
  const attach = async () => {
    if (!photo || !purpose) throw new SpokenError(t('kycChooseTypeFirst'));
    const { base64 } = await readAsBase64(photo.uri);
    const { id } = await UploadsApi.document({
      category: 'KYC_IDENTITY',
      mime_type: photo.mimeType === 'image/png' ? 'image/png' : 'image/jpeg',
      file_base64: base64,
    });
    await KycApi.attachDocument(id, purpose);
    setPhoto(null);
    setPurpose(null);
    await file.reload();
    return t('kycDocumentAdded');
  };

  const submit = async () => {
    await KycApi.submit();
    // Brings in the new status, on which the phase and the right to edit depend.
    await file.reload();
    return t('kycSubmitted');
  };

  return {
    file,
    photo,
    purpose,
    choose: setPurpose,
    doing,
    error,
    notice,
    // Camera, library and goOnWith share the name 'photo', so a screen shows them as the same
    // action.
    photograph: () => run('photo', told(photograph)),
    pickPhoto: () => run('photo', told(take(() => pickers.photoFromLibrary(QUALITY)))),
    goOnWith: (pick: Chooser) => run('photo', told(take(pick))),
    attach: () => run('attach', told(attach)),
    submit: () => run('submit', told(submit)),
    // Goes through told but not through run: doing and error stay as they are, and the caller gets
    // the promise with any failure. The answer of the server becomes the file, so no reload is
    // needed.
    saveNumber: (identifier: object) =>
      told(async () => {
        file.setData(await KycApi.saveProfile(identifier));
        return t('kycIdentifierSaved');
      })(),
  };
}

/**
 * Taken from the hook itself, so components that receive the check follow its shape without a
 * second list to maintain.
 */
export type IdentityCheck = ReturnType<typeof useIdentityCheck>;
