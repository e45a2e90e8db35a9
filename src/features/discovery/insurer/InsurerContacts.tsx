/*
 * Shows the ways to contact an insurer as up to four blocks: service lines, a branch count, the
 * head office and the branches by city. Each block appears only if there is something to put in
 * it, so an insurer with an empty directory gets nothing at all. The branch count comes from the
 * caller and the branch list from the directory, which is why the two are tested separately.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { mapsLink } from '@/platform/mapsLink';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { LinkRow } from '@/ui/kit/LinkRow';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import {
  type BranchOffice,
  type DirectoryInfo,
  groupBranchesByCity,
  type HeadOffice,
  telUrl,
} from '../registerEntry';
import { addressLine, directionsText } from './insurerFacts';

interface Props {
  directory: DirectoryInfo;
  /** Also branches that the register doesn't list. */
  branchCount: number;
}

/** How to reach the insurer: its service, its branches and its head office. */
export function InsurerContacts({ directory, branchCount }: Props) {
  const { hq, branches } = directory;
  // Decides on the service card alone; the row around it also appears when there are only branches
  // to count.
  const hasContact = directory.phones.length > 0 || directory.emails.length > 0 || directory.website !== null;
  return (
    <>
      {(hasContact || branchCount > 0) && (
        <View style={styles.pair}>
          {hasContact && <Service directory={directory} />}
          {branchCount > 0 && <BranchCount count={branchCount} branches={branches} />}
        </View>
      )}
      {hq && <Office office={hq} />}
      {branches.length > 0 && <BranchNetwork branches={branches} />}
    </>
  );
}

/**
 * A phone number for which `telUrl` gives no link gets no row. The number itself is the key, so it
 * should occur once in the list.
 */
function Service({ directory: { phones, emails, website } }: { directory: DirectoryInfo }) {
  const { t } = useTranslation();
  return (
    <Card style={styles.half}>
      <Text type="cardTitle">{t('insurerSupport')}</Text>
      <View>
        {phones.map((phone) => {
          const url = telUrl(phone);
          return (
            url && (
              <LinkRow key={phone} icon="phone" text={phone} url={url} label={t('callNumber', { phone })} />
            )
          );
        })}
        {emails.map((email) => (
          <LinkRow
            key={email}
            icon="mail"
            text={email}
            url={`mailto:${email}`}
            label={t('sendEmail', { email })}
          />
        ))}
        {website && <LinkRow icon="globe" text={t('openWebsite')} url={website} />}
      </View>
    </Card>
  );
}

function BranchCount({ count, branches }: { count: number; branches: readonly BranchOffice[] }) {
  const { t } = useTranslation();
  // Branches without a city give an empty array, which `flatMap` drops, and the set removes
  // repeats in order of first appearance: Douala, none, Douala, Yaoundé becomes "Douala ·
  // Yaoundé".
  const cities = [...new Set(branches.flatMap(({ city }) => city ?? []))];
  return (
    <Card style={styles.half}>
      <Text type="cardTitle">{t('insurerStatBranches')}</Text>
      <Text type="pageTitle">{count}</Text>
      {cities.length > 0 && (
        <Text type="meta" color={colors.neutral600} numberOfLines={4}>
          {cities.join(' · ')}
        </Text>
      )}
    </Card>
  );
}

/**
 * A leading "BP" is cut from the post box in any case, so "BP 1234" is passed to the translated
 * text as "1234". Directions use their own text from `directionsText`, not the address line shown
 * above.
 */
function Office({ office }: { office: HeadOffice }) {
  const { t } = useTranslation();
  const address = addressLine(office);
  return (
    <Card>
      <Text type="cardTitle">{t('insurerOfficeLocation')}</Text>
      <View>
        <Text type="meta" color={colors.neutral600}>
          {t('headOffice')}
        </Text>
        {address !== '' && <Text>{address}</Text>}
        {office.po_box && (
          <Text color={colors.neutral700}>{t('poBox', { box: office.po_box.replace(/^BP\s*/i, '') })}</Text>
        )}
      </View>
      <Button
        variant="secondary"
        icon="navigation"
        label={t('insurerDirections')}
        onPress={() => openLink(mapsLink(directionsText(office)))}
      />
    </Card>
  );
}

/**
 * Its heading counts the branches listed in the directory, which can be fewer than the number in
 * `BranchCount`.
 */
function BranchNetwork({ branches }: { branches: readonly BranchOffice[] }) {
  const { t } = useTranslation();
  return (
    <View style={styles.network}>
      <SectionTitle title={t('branchNetwork', { count: branches.length })} />
      {groupBranchesByCity(branches).map(({ city, branches: offices }) => (
        <Card key={city}>
          <Text type="cardTitle" role="heading" aria-level={3}>
            {city ?? t('cityUnknown')}
          </Text>
          {offices.map(({ name, address, phone }, index) => {
            // Stays empty when there is no phone or no link for it, and the row below needs both.
            const url = phone && telUrl(phone);
            // Name, address and phone may all be missing, so none can serve as a key. The position
            // does, which holds as long as the rows keep no state of their own.
            return (
              <View key={String(index)}>
                {name && <Text type="label">{name}</Text>}
                {address && <Text color={colors.neutral700}>{address}</Text>}
                {phone && url && (
                  <LinkRow icon="phone" text={phone} url={url} label={t('callNumber', { phone })} />
                )}
              </View>
            );
          })}
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
  half: { flexGrow: 1, flexBasis: 240 },
  network: { gap: space.x3 },
});
