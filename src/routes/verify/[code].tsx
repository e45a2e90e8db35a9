/*
 * Looks up one document by the reference in the address and shows whether it is genuine. The route
 * component only tidies the parameters; `Result` does the lookup and shows loading, too many
 * requests, another error or the answer, one at a time. `Answer` turns the result into a banner,
 * the document's details, its integrity data and the buttons. The token goes into the lookup,
 * while `source` and `title` only serve to open the file.
 */
import { Redirect, router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { VerificationResult } from '@/core/api/verification';
import { ApiError } from '@/core/apiError';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { lookUpDocument } from '@/features/policies/lookUpDocument';
import { documentFacts, verificationLook } from '@/features/policies/verificationLook';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { DetailRow } from '@/ui/brand/DetailRow';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { useLoad } from '@/ui/data/useLoad';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { SpokenView } from '@/ui/kit/SpokenView';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * What the address may carry besides the reference. All of it is optional, and a lookup works from
 * the reference alone.
 */
interface Query {
  /**
   * Handed to the lookup as its token. `Result` renames it, because `t` is the translating
   * function there.
   */
  t?: string;
  /** The document's own file. Only the app's screens and an address typed in a browser can bring it. */
  source?: string;
  /**
   * Used as the name of the opened file; without it the name comes from the result, or from the
   * reference.
   */
  title?: string;
}

export default function VerifyResult() {
  const { code, ...query } = useLocalSearchParams<{
    code: string;
    t?: string;
    source?: string;
    title?: string;
  }>();
  // A missing code and one of spaces alone both lead back to the entry form, so `Result` can count
  // on a trimmed reference that is not empty. Its hooks live in a component of their own, because
  // this one returns early.
  const reference = (code ?? '').trim();
  if (!reference) return <Redirect href="/verify" />;
  return <Result {...query} reference={reference} />;
}

function Result({ reference, t: token, source, title }: Query & { reference: string }) {
  const { t } = useTranslation();
  // Reference and token are both listed, so a new address on the same screen looks up again
  // instead of leaving the former answer standing.
  const { data, loading, error, reload } = useLoad(
    () => lookUpDocument(reference, token),
    [reference, token],
  );
  // 429 is the HTTP status for too many requests. It gets a calm notice with a retry button and is
  // kept out of the general error below.
  const isLimited = error instanceof ApiError && error.status === 429;

  return (
    <Screen>
      <BrandHeader title={t('vfResultTitle')} subtitle={reference} right={null} />
      {loading && <LoadingState label={t('vfChecking')} />}
      {!loading && isLimited && (
        <>
          <Banner icon="clock" tint="gold" title={t('vfRateLimitedTitle')} body={t('vfRateLimited')} />
          <Button variant="secondary" label={t('vfTryAgain')} onPress={() => void reload()} />
        </>
      )}
      {!loading && Boolean(error) && !isLimited && <ErrorState error={error} onRetry={reload} />}
      {!loading && !error && (
        // An answer without anything knows of no such document.
        <Answer result={data ?? {}} reference={reference} source={source} title={title} />
      )}
    </Screen>
  );
}

/** The title in the person's language, else in the other one. */
function titleOf({ document, product_name }: VerificationResult, { language, t }: Translator): string {
  // With French chosen, an empty `title_fr` and a `title_en` of `Motor certificate`, the English
  // title is taken. Any language but `fr` tries English first. If both are missing, the product's
  // name follows, then a general word, so there is a title even without a document.
  const { title_en, title_fr } = document ?? {};
  const titles = language === 'fr' ? [title_fr, title_en] : [title_en, title_fr];
  return titles.find(Boolean) || product_name || t('vfDocument');
}

interface AnswerProps {
  result: VerificationResult;
  reference: string;
  source?: string;
  title?: string;
}

/**
 * The banner is there for every answer, and as an alert it can be read out when it appears. The
 * details follow only if the look is not NOT_FOUND; that test goes by the status
 * `verificationLook` gives back, not by the raw one.
 */
function Answer({ result, reference, source, title }: AnswerProps) {
  const translator = useTranslation();
  const { t, date } = translator;
  const { document, checked_at } = result;
  const look = verificationLook(result.status, translator);
  // The full number if the answer has it, else the masked one. It goes along when the file is
  // opened.
  const number = document?.document_number || document?.masked_document_number;
  // Only an address that begins with https, in capitals or not, is kept. Another scheme or no
  // source gives null, and the button to open the document is not drawn.
  const file = /^https:\/\//i.test(source ?? '') ? source : null;

  return (
    <>
      <SpokenView role="alert">
        <Banner icon={look.icon} tint={look.tint} title={look.title} body={look.body} />
      </SpokenView>
      {look.status !== 'NOT_FOUND' && <DocumentCard result={result} />}
      <Integrity result={result} />
      {file && (
        <Button
          icon="file-text"
          label={t('vfOpenDocument')}
          onPress={() =>
            openDocumentUrl(
              file,
              title || (document ? titleOf(result, translator) : reference),
              number ?? undefined,
            )
          }
        />
      )}
      <Button
        variant="secondary"
        icon="qr-code"
        label={t('vfScanAnother')}
        onPress={() => router.replace('/verify/scan')}
      />
      <Text type="meta" color={colors.neutral600}>
        {t('vfChecked', { date: date(checked_at || Date.now(), true) })}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {t('vfNotice')}
      </Text>
    </>
  );
}

/**
 * The card takes tone and chip from the same `verificationLook` as the banner, so the two cannot
 * tell different stories about one result.
 */
function DocumentCard({ result }: { result: VerificationResult }) {
  const translator = useTranslation();
  const { t } = translator;
  const { tone, chip } = verificationLook(result.status, translator);
  const { carrier_name, document } = result;
  // The hook gives back a function, which is called at once with this document's insurer; the
  // issuer's name steps in when no carrier is named. The logo's address is also the key of the
  // mark below, so another logo starts a new mark instead of reusing the old one's state.
  const insurer = useInsurerMark()({
    carrier_name: carrier_name || document?.issuer_name,
    carrier_logo_url: document?.issuer_logo_url,
  });
  return (
    <Card>
      <View style={styles.head}>
        <InstitutionMark key={insurer.logoUrl} {...insurer} />
        <View style={styles.names}>
          <Text type="cardTitle">{titleOf(result, translator)}</Text>
          {insurer.name && <Text color={colors.neutral600}>{insurer.name}</Text>}
        </View>
        <StatusChip label={chip} tone={tone} />
      </View>
      {documentFacts(result, translator).map(([label, value]) => (
        <DetailRow key={label} label={t(label)} value={value} />
      ))}
    </Card>
  );
}

function Integrity({ result: { document } }: { result: VerificationResult }) {
  const { t, td } = useTranslation();
  const { sha256, signature_status: signature } = document ?? {};
  // With neither a digest nor a signature status the card would be a bare heading. With just one
  // of them, only that row is drawn.
  if (!sha256 && !signature) return null;
  return (
    <Card>
      <SectionHeading title={t('vfIntegrity')} />
      {Boolean(signature) && (
        <DetailRow label={t('vfSignature')} value={td(`vfSig_${signature}`, signature)} />
      )}
      {Boolean(sha256) && (
        <View>
          <Text type="label">SHA-256</Text>
          <Text selectable type="meta" style={styles.digest}>
            {sha256}
          </Text>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  names: { flex: 1 },
  digest: { fontFamily: 'monospace' },
});
