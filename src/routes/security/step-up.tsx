/*
 * Asks the server for a verification challenge, takes the code the user types and sends both back
 * to be checked. The screen has two ways out: with `mode` set to `await` and a step-up pending for
 * the purpose it reports an outcome through `settleStepUp` and goes back, otherwise it moves on to
 * `returnTo`. The awaiting caller gets `granted`, `unsupported` or `cancelled`, and each way out
 * settles before it navigates.
 */
import { type Href, router, useIsFocused, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StepUpApi } from '@/core/api/stepUp';
import { ApiError } from '@/core/apiError';
import { pathInApp } from '@/core/links';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { CODE_LENGTH, oneTimeCode } from '@/ui/kit/oneTimeCode';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { hasPendingStepUp, settleStepUp } from '@/ui/stepUp/stepUp';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * Route parameters may all be missing. Without `mode` set to `await` nobody is told the outcome,
 * and `returnTo` decides where a verified user lands.
 */
type Params = { purpose?: string; returnTo?: string; mode?: string };

export default function StepUp() {
  const { purpose = 'SENSITIVE_ACTION', returnTo, mode } = useLocalSearchParams<Params>();
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const verification = useAction();

  const { data, loading, error } = useLoad(() => StepUpApi.request(purpose), [purpose]);
  // Data left from an earlier request doesn't count while a new one loads or has failed, so the
  // verify button stays disabled until there is a current challenge.
  const challenge = loading || error ? undefined : data;

  // Whoever looks at another screen meanwhile would be sent back from that one.
  const isFocused = useIsFocused();
  useEffect(() => {
    // All three must hold to leave early. A 422 with an awaiting caller settles as `unsupported`;
    // a 500, or a 422 nobody awaits, stays here and shows the error notice.
    if (!isFocused || !needsNone(error) || !isAwaited(mode, purpose)) return;
    settleStepUp('unsupported');
    router.back();
  }, [isFocused, error, mode, purpose]);

  // Runs on unmount, and with the old values when `purpose` or `mode` changes, so a caller still
  // waiting gets an answer however the user leaves.
  useEffect(
    () => () => {
      if (isAwaited(mode, purpose)) settleStepUp('cancelled');
    },
    [purpose, mode],
  );

  const verify = (challengeId: string) =>
    verification.run(() => StepUpApi.verify(challengeId, purpose, code), {
      after: () => {
        if (isAwaited(mode, purpose)) {
          // Must come before `router.back()`: leaving unmounts the screen, and the cleanup above
          // would otherwise find the request still pending and report `cancelled`.
          settleStepUp('granted');
          router.back();
        } else router.dismissTo(pathInApp(returnTo) as Href);
      },
    });

  // A failed verification outranks a failed start, and the fallback text follows the same order so
  // that both describe one error.
  const problem = verification.error ?? error;
  const fallback = verification.error ? t('suFailed') : t('suStartFailed');

  return (
    <Screen>
      <BrandHeader title={t('suTitle')} subtitle={t('suSubtitle')} right="help" />
      <Card feature>
        <TintedIcon icon="shield-check" size={56} />
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('suHeading')}
        </Text>
        <Text color={colors.neutral600} aria-live="polite">
          {challenge ? challenge.delivery_hint : t('suPreparing')}
        </Text>
        <TextField label={t('suCode')} value={code} {...oneTimeCode(setCode)} />
        {Boolean(problem) && <Notice tone="error" text={actionErrorText(problem, fallback)} />}
        <Button
          label={t('suVerify')}
          disabled={!challenge || code.length !== CODE_LENGTH}
          loading={verification.running}
          onPress={() => challenge && void verify(challenge.challenge_id)}
        />
      </Card>
      <BrandArt name="logo_wide" width={160} />
      <BrandArt name="wave_lines_icy" width={320} opacity={0.6} />
    </Screen>
  );
}

/** The screen that asked for the code is still there, and goes on once it is given. */
const isAwaited = (mode: string | undefined, purpose: string) =>
  mode === 'await' && hasPendingStepUp(purpose);

/** The server has no verification for this purpose. */
const needsNone = (error: unknown) =>
  error instanceof ApiError && (error.status === 400 || error.status === 422);
