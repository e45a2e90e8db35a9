/*
 * Shows a card with the privacy policy, the terms of use and account deletion, each of which hands
 * its address to openLink when pressed. The addresses come from legalLinks, which is fed the legal
 * part of the runtime's bootstrap and has to cope with undefined while there is no bootstrap. All
 * three presses share one failed flag, and so one notice at the foot of the card.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { legalLinks } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { useRuntime } from '@/runtime/useRuntime';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** The legal pages, which open outside the app. Deleting an account is such a page too. */
export function LegalLinks() {
  const { t } = useTranslation();
  const links = legalLinks(useRuntime((state) => state.bootstrap?.legal));
  const [failed, setFailed] = useState(false);
  const open = async (url: string) => {
    // An error from an earlier press goes away first, so that it does not stand there while the
    // next link is being opened.
    setFailed(false);
    setFailed(!(await openLink(url)));
  };

  return (
    <Card>
      <Text type="cardTitle" role="heading" aria-level={3}>
        {t('legalTitle')}
      </Text>
      <View>
        <RecordRow icon="shield" title={t('privacyPolicy')} onPress={() => open(links.privacy)} />
        <RecordRow icon="file-text" title={t('termsOfUse')} onPress={() => open(links.terms)} />
      </View>
      <Button
        variant="danger"
        icon="user-x"
        label={t('deleteAccount')}
        onPress={() => open(links.accountDeletion)}
      />
      <Text type="meta" color={colors.neutral600}>
        {t('deleteAccountBody')}
      </Text>
      <Notice tone="error" text={failed ? t('openLinkFailed') : null} />
    </Card>
  );
}
