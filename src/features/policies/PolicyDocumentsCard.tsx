/*
 * Shows the documents of one policy in a card: a tile for the certificate, tiles for the first few
 * others, and rows for the rest. The certificate goes through useCertificate, which supplies the
 * tile's action, its busy state and a message shown under the tiles. The other documents come from
 * the policy record and are first turned into one shape with title, status, action and a note for
 * a missing file. Tiles and rows both draw from that shape, so a document behaves the same in
 * either place.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PolicyDocument, PolicyRecord } from '@/core/api/policies';
import { openableUrl } from '@/core/domain/openableUrl';
import { humanize } from '@/core/domain/text';
import type { BrandTint } from '@/core/domain/tones';
import { rows } from '@/core/page';
import { useCertificate } from '@/features/purchase/payment/useCertificate';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { openPolicyDocument } from '@/ui/documents/keptDocuments';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Rows } from '@/ui/kit/Rows';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { statusKey } from './documentCentre';
import { policyCaption } from './policyIdentity';

interface Props {
  policyId: string;
  policy: PolicyRecord;
  onViewAll: () => void;
}

/**
 * How many documents besides the certificate get a tile. With five others, three become tiles and
 * two become rows below; with three or fewer the row list is left out.
 */
const CARDS = 3;

/** The certificate has a card of its own, which asks the server for it. */
const isCertificate = ({ type, label }: PolicyDocument) => /CERT/i.test(`${type ?? ''} ${label ?? ''}`);

export function PolicyDocumentsCard({ policyId, policy, onViewAll }: Props) {
  const { t, td, date } = useTranslation();
  // The caption goes along with the id, as it does when another document is opened below.
  const certificate = useCertificate(policyId, policyCaption(policy));
  // Certificates are still in this list. The note about later documents tests this length, so a
  // policy whose one document is a certificate shows neither the note nor another tile.
  const documents = rows<PolicyDocument>(policy.documents);
  const others = documents
    .filter((document) => !isCertificate(document))
    .map((document) => {
      // The choice uses || so that an empty label, not just a missing one, falls through to the
      // type and then to the general word.
      const title = document.label || humanize(document.type) || t('pdDocument');
      const status = document.status && td(statusKey(document.status), document.status);
      // A link that openableUrl turns down counts as no link, and the document is then reached by
      // its id if it has one.
      const url = openableUrl(document.download_url);
      const { id } = document;
      // A usable link opens the document directly. Without one, an id leads to the document's own
      // screen. With neither, the result is falsy and the document can't be pressed.
      const open = url
        ? () => openPolicyDocument({ policyId, policy: policyCaption(policy), url, title })
        : id && (() => router.push({ pathname: '/documents/[id]', params: { id } }));
      // A falsy id can end up in open, so it is made undefined, which is what onPress expects. The
      // note is null when there is an action: the ?? in the markup then moves on to the issue
      // date, whereas without an action the note takes the date's place.
      return { ...document, title, status, open: open || undefined, missing: open ? null : t('docNoFile') };
    });

  return (
    <Card>
      <SectionHeading
        icon="file-text"
        title={t('pdDocuments')}
        action={t('pdViewAll')}
        onAction={onViewAll}
      />
      <View style={styles.grid}>
        <DocumentTile
          tint="red"
          title={t('pdCertificate')}
          detail={policy.certificate_number}
          busy={certificate.busy}
          onPress={certificate.open}
        />
        {others.slice(0, CARDS).map(({ title, open, issued_at, status, missing }, index) => (
          <DocumentTile
            key={index}
            title={title}
            detail={missing ?? (issued_at ? t('docIssuedOn', { date: date(issued_at) }) : status)}
            onPress={open}
          />
        ))}
      </View>
      {certificate.message !== '' && (
        <Text type="meta" role="status" color={colors.neutral700}>
          {certificate.message}
        </Text>
      )}
      {others.length > CARDS && (
        <Rows>
          {others.slice(CARDS).map(({ title, open, issued_at, status, missing }, index) => (
            <RecordRow
              key={index}
              icon="file-text"
              title={title}
              subtitle={missing ?? (issued_at && date(issued_at))}
              status={status}
              onPress={open}
            />
          ))}
        </Rows>
      )}
      {documents.length === 0 && (
        <Text type="meta" color={colors.neutral600}>
          {t('pdDocsLater')}
        </Text>
      )}
    </Card>
  );
}

interface TileProps {
  tint?: BrandTint;
  /**
   * Serves as the visible heading and as the label of the pressable area.
   */
  title: string;
  detail?: string | null;
  busy?: boolean;
  /** Without it there is nothing to open. */
  onPress?: () => void;
}

/**
 * The tile is disabled while busy and when it has no action. The download icon depends on the
 * action alone, so it stays during loading, while the whole tile is dimmed.
 */
function DocumentTile({ tint, title, detail, busy = false, onPress }: TileProps) {
  return (
    <Press
      label={title}
      aria-busy={busy}
      disabled={busy || !onPress}
      onPress={onPress}
      style={[styles.tile, busy && styles.busy]}
    >
      <View style={styles.icons}>
        <TintedIcon icon="file-text" tint={tint} size={36} />
        {onPress && <Icon name="download" size={18} color={colors.neutral500} />}
      </View>
      <Text type="label">{title}</Text>
      {Boolean(detail) && (
        <Text type="meta" color={colors.neutral600}>
          {detail}
        </Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    gap: space.x1,
    padding: space.x3,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.control,
    overflow: 'hidden',
  },
  busy: { opacity: 0.6 },
  icons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: space.x1 },
});
