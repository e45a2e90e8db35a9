/*
 * Runs the caller's save on a press and then goes to the place that next names for the returned
 * id. An error that carries the id of an existing asset is shown as a card that opens that asset,
 * instead of the usual error with its retry. Both ways replace the current screen, so that going
 * back does not return to the filled form.
 */
import { type Href, router } from 'expo-router';
import { duplicateAssetId } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';

interface Props {
  label: string;
  disabled: boolean;
  save: () => Promise<{ readonly id: string }>;
  /** Where the saved asset leads. */
  next: (id: string) => Href;
}

/** Saves an asset. One that the server knows already leads to its record instead. */
export function SaveAsset({ label, disabled, save, next }: Props) {
  const { t } = useTranslation();
  const saving = useAction();
  // Worked out from the current error at each render, so it needs no state of its own to be reset.
  const known = duplicateAssetId(saving.error);
  const submit = () => saving.run(save, { after: ({ id }) => router.replace(next(id)) });

  return (
    <>
      {known ? (
        <Card>
          <Text type="cardTitle" role="alert">
            {t('assetDuplicateTitle')}
          </Text>
          <Text>{t('assetDuplicateBody')}</Text>
          <Button
            variant="secondary"
            label={t('assetOpenExisting')}
            onPress={() => router.replace({ pathname: '/assets/[id]', params: { id: known } })}
          />
        </Card>
      ) : (
        <ActionError error={saving.error} fallback={t('vehicleSaveError')} onRetry={submit} />
      )}
      <Button label={label} loading={saving.running} disabled={disabled} onPress={submit} />
    </>
  );
}
