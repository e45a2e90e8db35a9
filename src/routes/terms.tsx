/*
 * Shows the terms as numbered cards under their version, with a notice on top that marks them as a
 * draft. The numbers come from the order of `TERMS`, so moving a section renumbers those after it,
 * and the contact list always hangs on whichever section is last. Titles serve as keys and must
 * differ from each other.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { TERMS, TERMS_DRAFT, TERMS_VERSION } from '@/runtime/termsText';
import { AppHeader } from '@/ui/brand/AppHeader';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Terms() {
  const { t } = useTranslation();
  return (
    <Screen style={{ gap: space.x4 }}>
      <AppHeader back title={t('termsTitle')} subtitle={t('termsVersion', { version: TERMS_VERSION })} />
      <Card>
        <StatusChip label={t('termsDraft')} tone="warning" />
        <Text color={colors.neutral700}>{TERMS_DRAFT}</Text>
      </Card>
      {TERMS.map(({ title, text }, index) => (
        <Card key={title}>
          <Text type="cardTitle" role="heading" aria-level={2}>{`${index + 1}. ${title}`}</Text>
          <Text color={colors.neutral700}>{text}</Text>
          {index === TERMS.length - 1 && <SupportContactList />}
        </Card>
      ))}
    </Screen>
  );
}
