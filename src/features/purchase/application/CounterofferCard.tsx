/*
 * Shows the revised total beside the original one, with the insurer's remarks and a button that
 * reaches support. Nothing here changes the proposal: pressing the button opens WhatsApp, a phone
 * call or the in-app form, in that order of preference.
 */
import { router } from 'expo-router';
import { SupportContactsApi } from '@/core/api/support';
import { num } from '@/core/domain/num';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { CompareOthersButton } from './CompareOthersButton';

async function contactSupport() {
  const contacts = await SupportContactsApi.get();
  // An empty whatsapp_url counts as missing, because || passes over it to the phone. With neither,
  // link is falsy and nothing is opened.
  const link = contacts?.whatsapp_url || (contacts?.phone && `tel:${contacts.phone}`);
  // The form is pushed both when there is no link and when openLink resolves to something falsy.
  if (!(link && (await openLink(link)))) router.push('/support/new');
}

/** The insurer would insure on other terms. A person of the support team records the customer's yes. */
export function CounterofferCard({
  proposal,
  decision,
}: {
  proposal: ProposalRecord;
  decision?: string | null;
}) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const { counteroffer, terms_snapshot } = proposal;
  // Zero is treated like no total: the revised row is then left out, while the original total
  // stays.
  const revised = num(counteroffer?.total_minor);
  // The decision text steps in only for null or undefined notes. Empty notes still win, and then
  // no remark is shown.
  const notes = counteroffer?.notes ?? decision;
  return (
    <Card>
      <SectionHeading title={t('prRevised')} />
      {Boolean(revised) && <InfoRow strong label={t('prRevisedTotal')} value={xaf(revised)} />}
      <InfoRow label={t('prOriginalTotal')} value={xaf(num(terms_snapshot?.total_minor))} />
      {Boolean(notes) && <Text>{notes}</Text>}
      <Text type="meta" color={colors.neutral600}>
        {t('prAcceptNote')}
      </Text>
      <Button label={t('prContactAccept')} onPress={contactSupport} />
      <CompareOthersButton proposal={proposal} variant="secondary" />
    </Card>
  );
}
