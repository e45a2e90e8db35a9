/*
 * Shows the receipt of one payment, with its amount, its facts and the actions to open or share
 * it. A single load feeds the sections, and each derives the values it needs from the same record,
 * so they share no state. The section with the actions keeps the one piece of local state, a flag
 * for a document that could not be opened. Missing values are handled where they are drawn: most
 * rows drop out, and the download is disabled without an address.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentsApi } from '@/core/api/payments';
import type { PaymentReceipt } from '@/core/domain/purchaseRecords';
import { networkName, receiptDetails, receiptView } from '@/core/domain/receipts';
import { statusCode } from '@/core/domain/statuses';
import { InsurerName } from '@/features/purchase/transactions/InsurerName';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { Banner } from '@/ui/brand/Banner';
import { DetailRow } from '@/ui/brand/DetailRow';
import { IconTile } from '@/ui/brand/IconTile';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Kept outside the components because it needs nothing from them; the help banner and the report
 * tile both use it.
 */
const toSupport = () => router.push('/support/new');

export default function Receipt() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // The hook is called inside the props, which works because this expression runs on every render.
  // Moving it behind a condition would break the order of hooks. The id is among the dependencies,
  // so no key is needed to follow a change of route.
  return (
    <DetailScreen
      title={t('rcTitle')}
      record={useLoad(() => PaymentsApi.receipt(id), [id], 'payments')}
      loadingLabel={t('rcLoading')}
      failedLabel={t('rcLoadFailed')}
    >
      {(receipt) => (
        <>
          <ReceiptAmount receipt={receipt} />
          <ReceiptFacts receipt={receipt} />
          <ReceiptActions receipt={receipt} />
          <Banner icon="headset" title={t('ppNeedHelp')} body={t('rcNeedHelpBody')} onPress={toSupport} />
        </>
      )}
    </DetailScreen>
  );
}

function ReceiptAmount({ receipt }: { receipt: PaymentReceipt }) {
  const { t, td } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const { amountMinor, issuedAt, status } = receiptView(receipt);
  // A receipt without a status counts as paid. Only a status that is present and has another code
  // than SUCCEEDED takes away the success banner and turns the chip into a warning.
  const isPaid = !status || statusCode(status) === 'SUCCEEDED';
  // In the branch for the unpaid chip the status is certain to be set, because a missing one has
  // already counted as paid. The amount appears in both cases, and the date only when there is
  // one.
  return (
    <>
      {isPaid && (
        <Banner icon="circle-check" tint="green" title={t('pmSuccessTitle')} body={t('pmSuccessBody')} />
      )}
      <Card style={styles.amount}>
        <View style={styles.words}>
          <Text type="meta" color={colors.neutral600}>
            {t('pmAmountPaid')}
          </Text>
          <Text type="pageTitle">{xaf(amountMinor)}</Text>
          {issuedAt && (
            <Text type="meta" color={colors.neutral600}>
              {dateTime(issuedAt)}
            </Text>
          )}
        </View>
        {isPaid ? (
          <StatusChip label={t('rcPaid')} tone="success" />
        ) : (
          <StatusChip label={td(`paymentStatus_${statusCode(status)}`, status)} tone="warning" />
        )}
      </Card>
    </>
  );
}

function ReceiptFacts({ receipt }: { receipt: PaymentReceipt }) {
  const { t, language } = useTranslation();
  const { dateTime } = useFormatters();
  // The facts come from two readings of the same record: this one gives the receipt's own values,
  // and the next gives those of the policy and the insurer, for which it needs the language.
  const { number, issuedAt, provider, payer } = receiptView(receipt);
  const { carrierName, carrierId, carrierLogo, policyNumber, productName, reference, payerName } =
    receiptDetails(receipt, language);
  // Joins the network and the payer's account. If the network name is "N" and the payer "677", the
  // row reads "N · 677"; without a payer it reads "N". Without a provider the value is empty and
  // the row is left out.
  const method = provider && [networkName(provider), payer].filter(Boolean).join(' · ');
  // The payer's name comes first. Without a name, the account is used only when there is no
  // provider, because with one it already stands in the method row. So provider "N" and payer
  // "677" without a name give no row here, while payer "677" alone gives "677".
  const paidFrom = payerName ?? (provider ? null : payer);
  // The receipt number and the date of issue keep their rows even when there is little to show;
  // the others appear only with a value. The closing note is shown on every receipt.
  return (
    <Card>
      {carrierName && (
        <DetailRow
          compact
          icon="building-2"
          tint="blue"
          label={t('pmProvider')}
          valueNode={
            <InsurerName
              insured={{ carrier_id: carrierId, carrier_name: carrierName, carrier_logo_url: carrierLogo }}
            />
          }
        />
      )}
      {policyNumber && (
        <DetailRow compact icon="file-text" tint="blue" label={t('pdPolicyNumber')} value={policyNumber} />
      )}
      {productName && (
        <DetailRow compact icon="shield-check" tint="blue" label={t('rcPurpose')} value={productName} />
      )}
      {reference && (
        <DetailRow compact icon="hash" tint="blue" label={t('pmTransactionId')} value={reference} />
      )}
      <DetailRow compact icon="receipt-text" tint="blue" label={t('rcNumber')} value={number} />
      {method && <DetailRow compact icon="smartphone" tint="gold" label={t('pmMethod')} value={method} />}
      {paidFrom && <DetailRow compact icon="user" tint="blue" label={t('rcPaidFrom')} value={paidFrom} />}
      <DetailRow
        compact
        icon="calendar-days"
        tint="blue"
        label={t('rcIssued')}
        value={issuedAt && dateTime(issuedAt)}
      />
      <Text type="meta" color={colors.neutral600}>
        {t('rcNotCover')}
      </Text>
    </Card>
  );
}

function ReceiptActions({ receipt }: { receipt: PaymentReceipt }) {
  const { t } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const [failed, setFailed] = useState(false);
  // The download address may be missing. It then disables the download, brings up the note about
  // it and leaves the shared message without a link.
  const { number, amountMinor, issuedAt, downloadUrl } = receiptView(receipt);

  const open = () => {
    // The tile is already disabled without an address; this check also tells TypeScript that the
    // address is a string from here on.
    if (!downloadUrl) return;
    try {
      // Clears the notice of an earlier attempt first, so that it does not stay on screen beside a
      // document that has now opened.
      setFailed(false);
      // A dash stands for a missing number and would make a poor file name, so no name is given
      // then. Number "15" gives "receipt-15".
      openDocumentUrl(downloadUrl, t('rcTitle'), number === '—' ? undefined : `receipt-${number}`);
    } catch {
      setFailed(true);
    }
  };
  // Works without a document too: the message carries number, amount and date, and the link is
  // added only if there is one. The null is turned into undefined because the parameter is
  // optional.
  const share = () =>
    shareText(
      t('rcShareMessage', {
        number,
        amount: xaf(amountMinor),
        date: issuedAt ? dateTime(issuedAt) : '—',
      }),
      downloadUrl ?? undefined,
    );

  // Sharing and reporting stay available when there is no document or when opening it has failed.
  return (
    <>
      {!downloadUrl && <Text color={colors.neutral700}>{t('rcNoPdf')}</Text>}
      {failed && <Notice tone="error" text={t('rcPdfFailed')} />}
      <View style={styles.tiles}>
        <IconTile icon="download" label={t('rcDownloadPdf')} disabled={!downloadUrl} onPress={open} />
        <IconTile icon="share-2" label={t('rcShareShort')} onPress={() => void share()} />
        <IconTile icon="flag" label={t('rcReportProblem')} onPress={toSupport} />
      </View>
    </>
  );
}

/**
 * The words take the free width, which keeps the status chip at the far end of the row.
 */
const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, gap: space.x1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
});
