/*
 * Loads the document set of a policy and shows one group of it at a time, chosen by chips that
 * carry each group's count. The chosen group decides the current cards and the earlier versions,
 * while the total and the awaited count cover the whole set. The pack is fetched separately on
 * request, and its failure shares a notice and a retry button with a failed load. When the load
 * fails and there is no set, KeptDocuments is shown in its place. The surrounding screen can start
 * the same retry through the ref.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { type DocumentGroup, PolicyDocumentsApi } from '@/core/api/policyDocuments';
import { openableUrl } from '@/core/domain/openableUrl';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { Banner } from '@/ui/brand/Banner';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useLoad } from '@/ui/data/useLoad';
import { openPolicyDocument } from '@/ui/documents/keptDocuments';
import { Button } from '@/ui/kit/Button';
import { Chip } from '@/ui/kit/Chip';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Icon } from '@/ui/kit/Icon';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { awaitingCount, contentOf, DOCUMENT_GROUPS, groupKey, hasValidCertificate } from './documentCentre';
import { KeptDocuments } from './KeptDocuments';
import { type OpenFile, PolicyDocumentCard } from './PolicyDocumentCard';
import { policyCaption } from './policyIdentity';
import { UploadedFiles } from './UploadedFiles';

interface Props {
  policyId: string;
  /**
   * May be absent; documents then open without a caption for the policy.
   */
  policy?: PolicyRecord;
  /** For the screen around: pulling it down loads the documents again. */
  ref?: Ref<Reloadable>;
}

export interface Reloadable {
  /**
   * The promise lets the caller wait for the load, for instance to end a pull-down indicator.
   */
  reload: () => Promise<unknown>;
}

/** All documents of a policy, by group, with their earlier versions. */
export function PolicyDocumentsSection({ policyId, policy, ref }: Props) {
  const { t } = useTranslation();
  // The policy id is the dependency, so another policy loads its own set. Until there is a set,
  // the group contents below are still worked out, from an undefined set.
  const { data: set, loading, error, reload } = useLoad(() => PolicyDocumentsApi.list(policyId), [policyId]);
  const [group, setGroup] = useState<DocumentGroup>('POLICY_PACK');
  // Kept apart from the chosen group, so switching chips leaves the history open and shows the new
  // group's earlier versions.
  const [showsHistory, setShowsHistory] = useState(false);
  const [fetchingPack, setFetchingPack] = useState(false);
  // Separate from the load error because a failed pack says nothing about the list, which stays on
  // screen.
  const [packFailed, setPackFailed] = useState(false);

  // The primary document is compared by identity with the entries of current when the cards are
  // drawn, so it has to be the same object and not a copy.
  const { current, history, primary } = contentOf(set, group);
  // Kept in the order of DOCUMENT_GROUPS, since the chips look up their number by index. Counts of
  // 2, 0 and 1 give a total of 3, and the chip with 0 shows its name without a number. Earlier
  // versions are not counted.
  const counts = DOCUMENT_GROUPS.map((each) => contentOf(set, each).current.length);
  const count = counts.reduce((sum, each) => sum + each, 0);
  // Zero before the set is there, which also hides the line about awaited documents.
  const awaited = set ? awaitingCount(set) : 0;

  // The policy's id and caption come after the spread, so they win over fields of the same name in
  // the file.
  const open: OpenFile = (file) =>
    openPolicyDocument({ ...file, policyId, policy: policy && policyCaption(policy) });
  // Clears the pack failure first, as the reload alone would leave the shared notice standing. The
  // pack is not requested again; the customer presses its button once more.
  const retry = () => {
    setPackFailed(false);
    return reload();
  };
  // Without a dependency list the handle is renewed after each render, so the caller gets the
  // current retry and not one bound to an earlier policy.
  useImperativeHandle(ref, () => ({ reload: retry }));
  const downloadPack = async () => {
    setFetchingPack(true);
    // The link is asked for at each press. A failed request becomes null, and so takes the same
    // path as an address that openableUrl turns down.
    const url = await PolicyDocumentsApi.packUrl(policyId).then(
      (pack) => openableUrl(pack.url),
      () => null,
    );
    // Without a link, || stops before openLink is called and the pack counts as failed. With one,
    // the outcome of openLink decides, so a later success also removes an earlier failure notice.
    setPackFailed(!url || !(await openLink(url)));
    setFetchingPack(false);
  };

  // The notice and the cards don't exclude each other: after a failed pack the set is still there
  // and is drawn below the notice. The loading text, by contrast, needs the set to be absent, so a
  // reload with a set in hand shows no such line.
  return (
    <View style={styles.section}>
      <SectionHeading
        title={t('docTabTitle')}
        right={
          set && (
            <View style={styles.count}>
              <Icon name="files" size={16} color={colors.neutral600} />
              <Text type="meta" color={colors.neutral600} style={styles.countText}>
                {t('docAvailable', { count })}
              </Text>
            </View>
          )
        }
      />
      {hasValidCertificate(set) && (
        <Text type="meta" color={colors.neutral600}>
          {t('docOpenOnce')}
        </Text>
      )}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        <ChipRow exclusive style={styles.tabRow}>
          {DOCUMENT_GROUPS.map((each, index) => (
            <Chip
              key={each}
              role="tab"
              label={t(groupKey(each)) + (counts[index] ? ` (${counts[index]})` : '')}
              selected={each === group}
              onPress={() => setGroup(each)}
            />
          ))}
        </ChipRow>
      </ScrollView>

      {(Boolean(error) || packFailed) && (
        <>
          <Notice tone="error" text={t('docLoadError')} />
          <Button variant="secondary" icon="refresh-cw" label={t('retry')} onPress={retry} />
        </>
      )}
      {!set && Boolean(error) && <KeptDocuments policyId={policyId} />}
      {!set && loading && <Text color={colors.neutral600}>{t('docLoading')}</Text>}
      {set && current.length === 0 && <Text color={colors.neutral600}>{t('docEmptyGroup')}</Text>}
      {current.map((document) => (
        <PolicyDocumentCard
          key={document.id}
          document={document}
          onOpen={open}
          isPrimary={document === primary}
        />
      ))}
      {awaited > 0 && (
        <Text type="meta" color={colors.neutral600}>
          {t('docAwaitingCarrier', { count: awaited })}
        </Text>
      )}
      {history.length > 0 && (
        <Button
          variant="secondary"
          icon="history"
          label={showsHistory ? t('docHideHistory') : t('docShowHistory', { count: history.length })}
          onPress={() => setShowsHistory(!showsHistory)}
        />
      )}
      {showsHistory &&
        history.map((document) => <PolicyDocumentCard key={document.id} document={document} onOpen={open} />)}
      {set?.pack_download_url && (
        <Button
          icon="folder-open"
          label={t('docDownloadPack')}
          loading={fetchingPack}
          onPress={downloadPack}
        />
      )}
      <UploadedFiles files={set?.evidence} />
      {set && (
        <Banner
          icon="lock"
          title={t('docSecureTitle')}
          body={t('docSecureBody')}
          right={<Icon name="shield-check" size={40} color={colors.blue600} strokeWidth={1.5} />}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.x4 },
  count: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  countText: { flexShrink: 1 },
  // The chips pass under the screen's edges instead of ending at the column's.
  tabs: { marginHorizontal: -space.x5 },
  tabRow: { flexWrap: 'nowrap', paddingHorizontal: space.x5 },
});
