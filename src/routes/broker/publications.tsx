/*
 * Lists the broker's marketplace publications as cards, each with one button that asks for the
 * opposite of its present state. The screen owns the loaded list; a card runs the request and
 * hands the answered record up, where showChanged brings it into the list. Running and error
 * belong to each card, so a failed request is reported on the card it came from.
 */
import { StyleSheet, View } from 'react-native';
import { BrokerApi, type MarketplacePublication } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { showChanged } from '@/ui/data/showChanged';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Publications() {
  const { t } = useTranslation();
  const publications = useLoad(BrokerApi.publications);
  return (
    <ListScreen
      list="broker.publications"
      title={t('brMarketplacePublications')}
      subtitle={t('brPublicationApproval')}
      records={publications}
      render={(publication) => (
        <PublicationCard
          key={publication.id}
          publication={publication}
          onChange={(changed) => showChanged(publications, changed)}
        />
      )}
    />
  );
}

interface Props {
  publication: MarketplacePublication;
  /**
   * Expects the publication as the server answered it after the change. The card keeps no copy of
   * its own, so its chip and button follow only when the parent passes the new record down.
   */
  onChange: (publication: MarketplacePublication) => void;
}

function PublicationCard({ publication, onChange }: Props) {
  const { t, td, date } = useTranslation();
  // The running flag puts the button into its loading state, and the error fills the notice
  // beneath it.
  const { running, error, run } = useAction();
  const { id, product_name, status, channel, submitted_at } = publication;
  // Only PUBLISHED counts as live. Any other status, a missing one included, gets the warning tone
  // and the button to submit.
  const isLive = status === 'PUBLISHED';
  // The request carries the wanted state, !isLive: a live publication sends false, after a
  // confirmation marked as dangerous, and any other sends true without being asked about. Since
  // onChange comes after the await, a request that fails does not reach it, and the card keeps the
  // status it had.
  return (
    <Card>
      <View style={styles.head}>
        <Icon name="store" color={colors.navy800} />
        <Text type="cardTitle" style={styles.name}>
          {product_name}
        </Text>
        <StatusChip label={td(`publicationStatus_${status}`, status)} tone={isLive ? 'success' : 'warning'} />
      </View>
      <Text type="meta" color={colors.neutral600}>
        {joined(
          td(`publicationChannel_${channel}`, channel),
          submitted_at && t('brSubmittedOn', { date: date(submitted_at) }),
        )}
      </Text>
      <Button
        variant="secondary"
        label={t(isLive ? 'brUnpublish' : 'brSubmitPublication')}
        loading={running}
        onPress={() =>
          void run(async () => onChange(await BrokerApi.togglePublication(id, !isLive)), {
            ask: isLive
              ? {
                  title: t('brUnpublishTitle'),
                  body: t('brUnpublishBody', { name: product_name }),
                  confirm: t('brUnpublish'),
                  danger: true,
                }
              : undefined,
          })
        }
      />
      <ErrorNotice error={error} />
    </Card>
  );
}

/**
 * The name takes the width left between icon and chip, so a long one wraps instead of pushing the
 * chip out of the row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flex: 1 },
});
