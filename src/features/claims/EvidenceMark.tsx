/*
 * Gives a file a square mark of the wanted size: a coloured tile with letters for a PDF, and the
 * icon chosen by `evidenceIcon` for other files.
 */
import { StyleSheet, View } from 'react-native';
import { type EvidenceFacts, evidenceIcon, evidenceIsPdf } from '@/core/domain/claimRecords';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Text } from '@/ui/Text';
import { colors, radius } from '@/ui/theme';

/** What kind of file a piece of evidence is. */
export function EvidenceMark({ item, size = 44 }: { item: EvidenceFacts; size?: number }) {
  if (!evidenceIsPdf(item)) return <TintedIcon icon={evidenceIcon(item)} size={size} />;
  // The tile does not grow with the system's font size, so the letters are kept from growing too.
  return (
    <View style={[styles.pdf, { width: size, height: size }]}>
      <Text type="caption" color={colors.white} maxFontSizeMultiplier={1}>
        PDF
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pdf: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.danger,
  },
});
