/*
 * Shows one broker's entry: name, licence details and the ways to get in touch. The record is
 * loaded by the id in the route and passed from the DetailScreen to the card, and from there to
 * the contact buttons. Most parts appear only when the record has a value for them, so a sparse
 * entry gives a shorter card, not blank rows.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import { REGISTER_SOURCE_KEY, textsOf } from '@/features/discovery/registerEntry';
import { useInstitutionWords } from '@/features/discovery/useInstitutionWords';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { BrandArt } from '@/ui/art/BrandArt';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function BrokerDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const broker = useLoad(() => InstitutionsApi.show(id), [id]);
  return (
    <DetailScreen title={t('brokerProfile')} record={broker} loadingLabel={t('loadingBrokers')}>
      {(record) => (
        <>
          <BrokerCard broker={record} />
          <BrandArt name="map_neon" width={88} opacity={0.85} />
          <Text type="meta" color={colors.neutral600}>
            {t('brokerVerifyNote')}
          </Text>
          {record.is_official_register === true && (
            <Text type="meta" color={colors.neutral600}>
              {t(REGISTER_SOURCE_KEY)}
            </Text>
          )}
        </>
      )}
    </DetailScreen>
  );
}

/**
 * The licensed chip asks for exactly true. False, null and a missing value all show no chip, so
 * the card makes no statement about a broker whose licence is unknown.
 */
function BrokerCard({ broker }: { broker: InstitutionRecord }) {
  const { t, date } = useTranslation();
  const { name, licensed, licence_number, city, canonical_id } = broker;
  // Worked out from the whole record and separate from licence_number, so a broker can show both
  // numbers as chips side by side.
  const number = useInstitutionWords().registerNumber(broker);
  return (
    <Card feature>
      <View style={styles.head}>
        <InstitutionMark size={56} {...markOf(broker)} />
        <Text type="pageTitle" role="heading" aria-level={2} style={styles.name}>
          {name}
        </Text>
      </View>
      <ChipRow>
        {licensed === true && <StatusChip label={t('licensedStatus')} tone="success" />}
        {number && <StatusChip label={number} tone="info" />}
        {licence_number && (
          <StatusChip label={t('brokerLicenceNumber', { number: licence_number })} tone="info" />
        )}
      </ChipRow>
      {city && <Text>{t('brokerCityCountry', { city })}</Text>}
      {canonical_id && (
        <Text type="meta" color={colors.neutral600} style={styles.number}>
          {t('canonicalId', { id: canonical_id })}
        </Text>
      )}
      {broker.licence_expires_on && (
        <Text type="meta" color={colors.neutral600}>
          {t('brokerLicenceExpires', { date: date(broker.licence_expires_on) })}
        </Text>
      )}
      <BrokerContacts broker={broker} />
    </Card>
  );
}

/** As the register writes them: a number may hold an extension. */
function BrokerContacts({ broker: { phone, contacts, website } }: { broker: InstitutionRecord }) {
  const { t } = useTranslation();
  // The main phone comes first, then the listed ones. A null phone turns into an empty list that
  // flat removes, and the Set drops exact repeats: a phone that is also first of two listed
  // numbers gives two buttons, not three. The same number with other spacing counts as different
  // and stays.
  const phones = [...new Set([phone ?? [], textsOf(contacts?.phones)].flat())];
  const emails = textsOf(contacts?.emails);
  // An empty website also falls through to the first listed one; with neither, the button is left
  // out.
  const site = website || textsOf(contacts?.website)[0];
  // Phones go before emails, in the order of the buttons. The url is both the target and the React
  // key, and its tel: or mailto: start keeps a number and an address from sharing a key. The const
  // assertion keeps the icon names as literals, not plain strings.
  const ways = [
    ...phones.map((number) => ({ icon: 'phone', text: number, url: `tel:${number}` }) as const),
    ...emails.map((email) => ({ icon: 'mail', text: email, url: `mailto:${email}` }) as const),
  ];
  return (
    <>
      {ways.map(({ icon, text, url }) => (
        <Button key={url} variant="secondary" icon={icon} label={text} onPress={() => openLink(url)} />
      ))}
      {site && (
        <Button
          variant="secondary"
          icon="globe"
          label={t('openWebsite')}
          onPress={() => openLink(/^https?:/.test(site) ? site : `https://${site}`)}
        />
      )}
      {ways.length === 0 && <Text color={colors.neutral700}>{t('brokerNoContact')}</Text>}
    </>
  );
}

/**
 * The name takes the width left beside the mark, so a long one wraps there without pushing the
 * mark aside.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x4 },
  name: { flex: 1 },
  number: { fontVariant: ['tabular-nums'] },
});
