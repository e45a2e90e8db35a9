/*
 * Turns each document into a pressable row that hands its address and label to openDocumentUrl.
 * The rows come back as a bare array without a view around them, so the parent sets the space
 * between them and an empty list draws nothing. The url is the key of its row, so it has to be
 * unique within one offer.
 */
import { StyleSheet } from 'react-native';
import type { CoverageSummary } from '@/core/domain/coverage';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** The conditions of an offer, as its insurer wrote them. */
export const OfferDocuments = ({ documents }: Pick<CoverageSummary, 'documents'>) =>
  documents.map(({ label, url }) => (
    <Press
      key={url}
      role="link"
      label={label}
      onPress={() => openDocumentUrl(url, label)}
      style={styles.document}
    >
      <Icon name="file-text" color={colors.blue600} />
      <Text type="label" color={colors.blue600} style={styles.label}>
        {label}
      </Text>
      <Icon name="external-link" size={18} color={colors.blue600} />
    </Press>
  ));

/**
 * The label takes the width that is left, which pushes the second icon to the right edge.
 */
const styles = StyleSheet.create({
  document: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44 },
  label: { flex: 1 },
});
