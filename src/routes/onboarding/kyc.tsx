/*
 * Leads a customer through proving who they are: a number, photos of documents, then sending it
 * all in. useIdentityCheck holds the state and actions, and the loaded record passes through
 * identityView, which says what may be edited, what is wanted and whether it can be submitted. The
 * page keeps two things of its own: the scroll position of the photo step and whether the number
 * form holds unsaved words. The same page serves right after signing up, with other titles and
 * ways to leave.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import type { KycRecord } from '@/core/api/kyc';
import { CheckedLine } from '@/features/account/identity/CheckedLine';
import { DocumentStep } from '@/features/account/identity/DocumentStep';
import { IdentityStatus } from '@/features/account/identity/IdentityStatus';
import { identityView, wantedWords } from '@/features/account/identity/identityView';
import { Requirements } from '@/features/account/identity/Requirements';
import {
  IDENTITY_SCREEN,
  type IdentityCheck,
  useIdentityCheck,
} from '@/features/account/identity/useIdentityCheck';
import { SchemaForm } from '@/forms/SchemaForm';
import { useTranslation } from '@/i18n/useTranslation';
import { LostPicture } from '@/runtime/LostPicture';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Kyc() {
  const { t } = useTranslation();
  // Just the exact value 1 counts. It changes the titles, hides the back button and adds the two
  // buttons that leave, one near the top and one at the end.
  const isWelcome = useLocalSearchParams<{ first?: string }>().first === '1';
  const check = useIdentityCheck();
  // Stays with the page that owns the scroll view. The part below gets a function instead of the
  // ref, and the optional call makes it do nothing when no scroll view is mounted.
  const column = useRef<ScrollView>(null);

  return (
    <Screen scrollRef={column}>
      <BrandHeader
        title={t(isWelcome ? 'kycWelcomeTitle' : 'identityVerification')}
        subtitle={t(isWelcome ? 'kycWelcomeSubtitle' : 'kycSubtitle')}
        back={!isWelcome}
        right="help"
      />
      {isWelcome && <Later />}
      <View style={{ alignItems: 'center' }}>
        <TintedIcon icon="shield-check" size={72} round />
      </View>
      <LostPicture screen={IDENTITY_SCREEN} name={t('identityVerification')} onFound={check.goOnWith} />
      <StaleNote record={check.file} />
      <StatePanel {...check.file}>
        {(record) => (
          <IdentityFile
            record={record}
            check={check}
            scrollTo={(y) => column.current?.scrollTo({ y, animated: true })}
          />
        )}
      </StatePanel>
      <ActionError error={check.error} fallback={t('actionFailed')} />
      <Notice tone="ok" text={check.notice} />
      {isWelcome && <Button label={t('kycDone')} onPress={leave} />}
    </Screen>
  );
}

interface FileProps {
  record: KycRecord;
  check: IdentityCheck;
  /**
   * Takes the distance from the top, in the layout units that onLayout reports.
   */
  scrollTo: (top: number) => void;
}

/**
 * Drawn once there is a record. Everything that may be changed hangs on editable: when it is
 * false, the number form, the submit button and its hint are gone, while the numbers already given
 * stay in view.
 */
function IdentityFile({ record, check, scrollTo }: FileProps) {
  const translator = useTranslation();
  const { t, td } = translator;
  // A ref and not state, since it is read on a press and a new measurement needs no redraw. It is
  // 0 until the first layout.
  const photosTop = useRef(0);
  const view = identityView(record);
  const { editable, canSubmit, identifiers, documents } = view;
  // Needs at least one number and one document. Before that the hint under the button stays
  // general; afterwards it names what is still wanted, if wantedWords has anything to say. Unsaved
  // input comes before both: with a number typed but not saved, the hint asks to save first even
  // when documents are missing too.
  const hasBegun = identifiers.length > 0 && documents.length > 0;
  // Follows the second argument of onEdited. A chosen photo in check.photo counts as unsaved as
  // well, and either one blocks submitting.
  const [isWritten, setWritten] = useState(false);
  // The reviewer would get the old one, and refuse it again.
  const isUnsaved = isWritten || check.photo !== null;

  // The submit button waits for three things: the view allows it, nothing is unsaved, and no
  // action is running. Any running action disables it, but the spinner shows for submit alone.
  return (
    <>
      <IdentityStatus view={view} submission={record.submission} />
      <Requirements
        requirements={view.requirements}
        identifiers={identifiers}
        editable={editable}
        onComplete={(purpose) => {
          // Choosing first sets up the photo step for this purpose; the scroll then brings the
          // customer to it.
          check.choose(purpose);
          scrollTo(photosTop.current);
        }}
      />
      <Banner icon="shield" title={t('kycWhyTitle')} body={t('kycWhyBody')} />

      <Card>
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('kycStep1')}
        </Text>
        {identifiers.map(({ type, masked_value, verified_at }) => (
          <CheckedLine
            key={`${type} ${masked_value}`}
            done={Boolean(verified_at)}
            text={`${td(`idType_${type}`, type)} · ${masked_value ?? ''}`}
          />
        ))}
        {editable && (
          <SchemaForm
            form="kyc_identifier"
            flat
            submitLabel={t('kycSaveIdentifier')}
            resetOnSuccess
            onSubmit={check.saveNumber}
            onEdited={(_, written) => setWritten(written)}
          />
        )}
      </Card>

      <View
        onLayout={({ nativeEvent }) => {
          // Measured again on every layout, because the cards above change height as numbers are
          // added. The value is relative to the direct parent, so wrapping this view in another
          // one would change the number that scrollTo gets.
          photosTop.current = nativeEvent.layout.y;
        }}
      >
        <DocumentStep view={view} check={check} />
      </View>

      <Card>
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('kycStep3')}
        </Text>
        <Text color={colors.neutral700}>{t('kycProfileBody')}</Text>
        <Button
          variant="secondary"
          icon="user"
          label={t('personalInformation')}
          onPress={() => router.push('/account/profile')}
        />
        {editable && (
          <Button
            label={t(view.submitLabel)}
            loading={check.doing === 'submit'}
            disabled={!canSubmit || isUnsaved || check.doing !== null}
            onPress={check.submit}
          />
        )}
        {editable && (isUnsaved || !canSubmit) && (
          <Text type="meta" color={colors.neutral600}>
            {(isUnsaved && t('kycSaveFirst')) ||
              (hasBegun && wantedWords(view, translator)) ||
              t('kycSubmitHint')}
          </Text>
        )}
      </Card>
    </>
  );
}

/**
 * Replaces the page rather than pushing, so going back from the tabs does not return to the
 * welcome version. Shared by the skip button and the done button.
 */
const leave = () => router.replace('/(customer)/(tabs)');

/** Right after signing up, the check can wait. */
function Later() {
  const { t } = useTranslation();
  return (
    <View style={{ gap: space.x2 }}>
      <Button variant="secondary" label={t('kycSkip')} onPress={leave} />
      <Text type="meta" color={colors.neutral600}>
        {t('kycLaterNote')}
      </Text>
    </View>
  );
}
