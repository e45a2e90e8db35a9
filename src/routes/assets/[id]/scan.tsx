/*
 * Reads a vehicle's registration card from a photograph and lets the user correct the result
 * before it is confirmed. A picture, fresh from the camera or found again by LostPicture, is
 * uploaded, and the answer fills the fields. Confirming sends the corrected fields under the
 * scan's id and returns to the asset. Until a scan has been read, there is nothing to confirm.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type AssetScan, AssetsApi } from '@/core/api/assets';
import { SpokenError } from '@/core/apiError';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { cameraPermission } from '@/platform/cameraPermission';
import { fileForm } from '@/platform/fileForm';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { LostPicture } from '@/runtime/LostPicture';
import type { Chooser } from '@/runtime/pickFile';
import { withPicked } from '@/runtime/withPicked';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

/**
 * Pairs a member of extracted_fields with the key of its label, in the order of the form. The
 * const assertion keeps the exact names, while satisfies still checks that each label is a known
 * copy key.
 */
const FIELDS = [
  ['registration_number', 'scanRegistration'],
  ['make', 'scanMake'],
  ['model', 'scanModel'],
  ['year', 'scanYear'],
] as const satisfies readonly (readonly [string, CopyKey])[];

export default function Scan() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  /** All that was read on the card; what the screen does not show goes back as it came. */
  const [scan, setScan] = useState<AssetScan | null>(null);
  // Reading and confirming are separate actions, so an error appears in the card whose button
  // caused it.
  const reading = useAction();
  const confirming = useAction();

  // The id is encoded so that it stays a single path segment: 'a/b' becomes 'a%2Fb'. The same text
  // goes to withPicked and to LostPicture, which is what ties a recovered picture to this asset's
  // screen.
  const screen = `/assets/${encodeURIComponent(id)}/scan`;
  // Takes any chooser, so that a new photograph and a recovered picture go through the same
  // upload.
  const read = (pick: Chooser) =>
    withPicked(
      pick,
      async ({ uri }) => {
        const form = await fileForm('document', { uri, name: 'registration.jpg', type: 'image/jpeg' });
        // The size is read before the upload begins, as it is one of its arguments. A new scan
        // replaces the old one whole, including corrections already typed.
        setScan(await AssetsApi.uploadDocument(id, form, await files.size(uri)));
      },
      screen,
    );
  const photograph = () =>
    reading.run(async () => {
      const { granted } = await cameraPermission.ask();
      // Thrown inside the action, so the refusal shows up as its error and the camera is not
      // opened.
      if (!granted) throw new SpokenError(t('cameraPermissionNeeded'));
      await read(() => pickers.takePhoto({ quality: 0.8 }));
    });

  // Sends the fields that the form does not show along with the edited ones, or an empty object if
  // nothing was read. Edited values are text, the year too: '2015', not 2015.
  const confirm = (read: AssetScan) =>
    confirming.run(() => AssetsApi.confirmScan(id, read.id, read.extracted_fields ?? {}), {
      // Goes back to the asset's page and closes this screen, instead of stacking a second copy of
      // that page on top.
      after: () => router.dismissTo({ pathname: '/assets/[id]', params: { id } }),
    });

  // A recovered picture runs through the same action as the camera button and shares its spinner
  // and error. Retry after a failed reading takes a new photograph; it does not send the last one
  // again.
  return (
    <Screen>
      <BrandHeader title={t('scanTitle')} subtitle={t('scanSubtitle')} right={null} />
      <LostPicture screen={screen} name={t('scanTitle')} onFound={(pick) => reading.run(() => read(pick))} />
      <Card>
        <Text>{t('scanHint')}</Text>
        <Button icon="camera" label={t('scanOpenCamera')} loading={reading.running} onPress={photograph} />
        <ActionError error={reading.error} onRetry={photograph} />
      </Card>
      {scan && (
        <Card>
          {FIELDS.map(([member, label]) => (
            <TextField
              key={member}
              label={t(label)}
              keyboardType={member === 'year' ? 'number-pad' : 'default'}
              value={String(scan.extracted_fields?.[member] ?? '')}
              onChangeText={(text) =>
                setScan({ ...scan, extracted_fields: { ...scan.extracted_fields, [member]: text } })
              }
            />
          ))}
          <ActionError error={confirming.error} onRetry={() => confirm(scan)} />
          <Button label={t('scanConfirm')} loading={confirming.running} onPress={() => confirm(scan)} />
        </Card>
      )}
    </Screen>
  );
}
