/*
 * Takes the reference of a document to verify, from a link, from typing or by way of the scanner.
 * A link that carries a reference goes straight on to the result; otherwise the entry form opens.
 * Both paths build the address with `verifyRoute`, so the result screen gets the same kind of
 * address either way.
 */
import { Redirect, router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { pastedReference } from '@/features/policies/pastedReference';
import { parseVerifyInput, verifyRoute } from '@/features/policies/verifyInput';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * Applies twice: to the trimmed text, for the button, and to the reference read out of it, on
 * submitting.
 */
const SHORTEST = 6;

/** A link may bring the reference along. */
export default function Verify() {
  const { code, ref, t: token } = useLocalSearchParams<{ code?: string; ref?: string; t?: string }>();
  // `code` goes before `ref`, which is read only when `code` is absent.
  const reference = (code ?? ref ?? '').trim();
  // A token of spaces alone becomes null, the same as no token.
  if (reference) return <Redirect href={verifyRoute({ reference, token: token?.trim() || null })} />;
  return <Entry />;
}

function Entry() {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [isShort, setShort] = useState(false);

  // The keyboard's search key gets here too, past the disabled button, so the length is checked
  // again.
  const submit = () => {
    const input = parseVerifyInput(pastedReference(text));
    // The parsed reference is measured, not the text: a long pasted link can hold a reference of
    // four letters, which is too short. Text that cannot be parsed gets the same message.
    const isUsable = input !== null && input.reference.length >= SHORTEST;
    setShort(!isUsable);
    // What comes with a token is a link, which says the reference as it is.
    if (isUsable) {
      // A typed `vl-cm-12` is sent as `VL-CM-12`. With a token the letters stay as they came.
      const reference = input.token ? input.reference : input.reference.toUpperCase();
      router.push(verifyRoute({ ...input, reference }));
    }
  };

  return (
    <Screen>
      <BrandHeader title={t('vfTitle')} subtitle={t('vfSubtitle')} right={null} />
      <Card feature>
        <TintedIcon icon="qr-code" />
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('vfScanTitle')}
        </Text>
        <Text color={colors.neutral700}>{t('vfScanBody')}</Text>
        <Button icon="scan" label={t('vfScan')} onPress={() => router.push('/verify/scan')} />
      </Card>
      <Card>
        <SectionHeading title={t('vfEnterRef')} />
        <TextField
          label={t('vfRefLabel')}
          placeholder="VL-CM-..."
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="search"
          value={text}
          onChangeText={setText}
          onSubmitEditing={submit}
          error={isShort ? t('vfRefShort') : undefined}
        />
        <Button
          variant="secondary"
          icon="search"
          label={t('vfVerify')}
          disabled={text.trim().length < SHORTEST}
          onPress={submit}
        />
      </Card>
      <Text type="meta" color={colors.neutral600}>
        {t('vfPrivacy')}
      </Text>
    </Screen>
  );
}
