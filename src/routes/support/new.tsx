/*
 * Takes down a new support case and sends it. The route's parameters fill the first draft and may
 * also give a note on what the case is linked to; that note is shown above the form and goes out
 * with the case. Each field writes its part into the one draft, the send button opens once subject
 * and description are long enough, and a created case replaces this screen with its own page.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { SupportApi } from '@/core/api/support';
import { WalletApi } from '@/core/api/wallet';
import {
  type CaseDraft,
  caseToSend,
  draftFrom,
  linkedNote,
  MAX_SUBJECT,
  type NewCaseParams,
  SUPPORT_CATEGORIES,
} from '@/features/account/support/supportCases';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';

/**
 * Counted after trimming, and also shown as the hints under the two fields, so the rule and its
 * wording change together.
 */
const SHORTEST = { subject: 4, description: 15 };
const LONGEST_DESCRIPTION = 10_000;
const POLICY_PAGES = 2;

export default function NewSupport() {
  const translator = useTranslation();
  const { t } = translator;
  const params = useLocalSearchParams() as NewCaseParams;
  const note = linkedNote(params, translator);
  // The function runs for the first render only, so later renders do not overwrite what the person
  // has typed with the parameters.
  const [draft, setDraft] = useState(() => draftFrom(params));
  // With a note the case is linked already: the loader gives an empty list without asking the
  // wallet, and an empty list also keeps the policy field off the form.
  const policies = useLoad(async () => (note ? [] : WalletApi.all(POLICY_PAGES)));
  const sending = useAction();

  // Merges one field into the draft held at that moment, not into the one this render saw, so two
  // quick changes to different fields both last.
  const change = (part: Partial<CaseDraft>) => setDraft((held) => ({ ...held, ...part }));
  // Spaces at the ends do not count: a subject of two spaces and `abc` has three letters, one
  // short of four, and the button stays disabled. The `maxLength` of the fields limits the
  // untrimmed text.
  const isReady =
    draft.subject.trim().length >= SHORTEST.subject &&
    draft.description.trim().length >= SHORTEST.description;
  const isComplaint = draft.category === 'FORMAL_COMPLAINT';

  // Draft, parameters and note are put together only at the moment of sending. A failure shows up
  // in `sending.error` above the button, and the draft stays as it is for another try.
  const send = () =>
    sending.run(() => SupportApi.create(caseToSend(draft, params, note)), {
      // Replacing instead of pushing keeps the sent form out of the way back, where it could be
      // sent a second time.
      after: ({ id }) => router.replace({ pathname: '/support/[id]', params: { id } }),
    });

  return (
    <Screen
      footer={
        <CtaBar>
          <ErrorNotice error={sending.error} fallback={t('supportCreateFailed')} />
          <Button
            label={t(isComplaint ? 'supportSubmitComplaint' : 'supportCreate')}
            loading={sending.running}
            disabled={!isReady}
            onPress={send}
          />
        </CtaBar>
      }
    >
      <BrandHeader title={t('supportNewTitle')} subtitle={t('supportNeverShare')} right="help" />
      {note && <Banner icon="link" body={note} />}
      <Card>
        <SelectField
          label={t('supportCategory')}
          value={draft.category}
          options={SUPPORT_CATEGORIES.map((value) => ({ value, label: t(`supportCategory_${value}`) }))}
          onChange={(category) => change({ category })}
        />
        {draft.category === 'PRIVACY_REQUEST' && <StatusChip tone="info" label={t('privacyRequestNote')} />}
        {Boolean(policies.data?.length) && (
          <SelectField
            label={t('supportRelatedPolicy')}
            placeholder={t('mdNotChosen')}
            value={draft.policyId || undefined}
            options={[
              { value: '', label: t('mdNotChosen') },
              ...(policies.data ?? []).map(({ id, policy_number, product_name }) => ({
                value: id,
                label: policy_number ?? id,
                subtitle: product_name ?? undefined,
              })),
            ]}
            onChange={(policyId) => change({ policyId })}
          />
        )}
        <TextField
          label={t('supportSubject')}
          hint={t('minChars', { count: SHORTEST.subject })}
          maxLength={MAX_SUBJECT}
          value={draft.subject}
          onChangeText={(subject) => change({ subject })}
        />
        <TextField
          multiline
          label={t('supportDescribe')}
          hint={t('minChars', { count: SHORTEST.description })}
          maxLength={LONGEST_DESCRIPTION}
          value={draft.description}
          onChangeText={(description) => change({ description })}
        />
        <Banner
          icon="paperclip"
          tint="neutral"
          title={t('supportAttach')}
          body={t('supportAttachAfterBody')}
        />
      </Card>
    </Screen>
  );
}
