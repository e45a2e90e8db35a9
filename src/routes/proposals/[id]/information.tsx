/*
 * Lets the user answer the insurer's request for more information and send the application back.
 * The checklist steers the screen: its status opens the form, its documents fill the list, and its
 * transitions and blocking entries decide whether the button works. What is typed goes into a map
 * outside the component, so it survives the trip to the application screen for uploads, and it is
 * removed once the resubmission has succeeded.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProposalLifecycleApi } from '@/core/api/proposals';
import { canResubmitProposal, lacksDocuments } from '@/core/domain/proposals';
import type { RequiredDocument } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { rows } from '@/core/page';
import { DocumentStatusChip } from '@/features/purchase/application/DocumentStatusChip';
import { InformationRequestLines } from '@/features/purchase/application/InformationRequestLines';
import { requirementLabel } from '@/features/purchase/application/requirementsOf';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ActionError } from '@/ui/data/ActionError';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/**
 * Put on the field as its maxLength, so typing stops there.
 */
const LONGEST_ANSWER = 4000;

/** The answers begun, by application: the documents are sent from another screen, which must not cost them. */
const begun = new Map<string, string>();
// Registered once, when the module loads. The map outlives the screen, so without this the answers
// of one person would still be there for the next; it empties the answers for all applications at
// once.
forgetWithPerson(() => begun.clear());

/** The insurer has asked for more before it decides. */
export default function ProposalInformationRequest() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, language } = useTranslation();
  const {
    data: checklist,
    loading,
    error,
    reload,
  } = useLoad(() => ProposalLifecycleApi.checklist(id), [id], 'proposals');
  // Picks up the answer begun earlier for this application, or starts empty.
  const [answer, setAnswer] = useState(begun.get(id) ?? '');
  const sending = useAction();

  const status = statusCode(checklist?.status);
  // Any other status hides the form and the bar, and an empty state with the message for that
  // status takes their place.
  const isOpen = status === 'INFORMATION_REQUIRED';
  const documents = rows<RequiredDocument>(checklist?.required_documents);
  // Does not look at the answer, so an empty one does not disable the button. Until the checklist
  // is loaded the arguments are undefined, but the bar is not shown then either.
  const mayResubmit = canResubmitProposal(
    checklist?.status,
    checklist?.available_transitions,
    checklist?.blocking,
  );
  // Both writes are needed: the map keeps the text when the screen goes, but changing a map does
  // not render anything, so the field needs the state.
  const write = (text: string) => {
    begun.set(id, text);
    setAnswer(text);
  };
  // Used after sending and for uploads, because documents are attached on the application screen.
  // It goes back to that screen in the stack where there is one, instead of adding a second.
  const openApplication = () => router.dismissTo({ pathname: '/proposals/[id]', params: { id } });

  const resubmitBar = isOpen && (
    <CtaBar>
      <Button
        label={t('prInfoResubmit')}
        loading={sending.running}
        disabled={!mayResubmit}
        onPress={() =>
          void sending.run(
            async () => {
              await ProposalLifecycleApi.resubmit(id, answer);
              // Comes after the awaited call on purpose: if the resubmission fails, this line is
              // not reached and the answer is still there for another try.
              begun.delete(id);
            },
            { after: openApplication },
          )
        }
      />
    </CtaBar>
  );

  // Only an explicit false makes a document optional; if mandatory is missing, it counts as
  // required. The list index stands in as key for a document without a code. The upload button
  // appears only when the blocking entries say that documents are lacking.
  return (
    <Screen footer={resubmitBar}>
      <BrandHeader title={t('prInfoTitle')} />
      {!checklist && loading && <LoadingState label={t('prInfoLoading')} />}
      {!checklist && !loading && <ErrorCard error={error} fallback={t('prLoadFailed')} onRetry={reload} />}
      {checklist && !isOpen && (
        <EmptyState
          title={t('prInfoNone')}
          message={status && td(`proposalMsg_${status}`, status)}
          action={t('prAll')}
          onPress={() => router.replace('/proposals')}
        />
      )}
      {checklist && isOpen && (
        <>
          <Card>
            <SectionHeading title={t('prInfoItems')} />
            <InformationRequestLines request={checklist.information_request} />
          </Card>
          {documents.length > 0 && (
            <Card>
              <SectionHeading title={t('prInfoDocs')} />
              {documents.map((document, index) => (
                <View key={document.code ?? index} style={styles.document}>
                  <Text style={styles.label}>
                    {requirementLabel(document, language)}
                    {document.mandatory === false && ` ${t('prDocOptional')}`}
                  </Text>
                  <DocumentStatusChip status={document.status} mandatory={document.mandatory !== false} />
                </View>
              ))}
              {lacksDocuments(checklist.blocking) && (
                <>
                  <Banner icon="triangle-alert" tint="red" body={t('prInfoBlocked')} />
                  <Button variant="secondary" label={t('prUpload')} onPress={openApplication} />
                </>
              )}
            </Card>
          )}
          <Card>
            <TextField
              multiline
              label={t('prInfoResponse')}
              maxLength={LONGEST_ANSWER}
              value={answer}
              onChangeText={write}
            />
          </Card>
          <ActionError error={sending.error} fallback={t('prInfoFailed')} />
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  document: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  label: { flex: 1 },
});
