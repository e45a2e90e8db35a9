import { StyleSheet } from 'react-native';
import { colors, space, type } from '../theme';

/** The common texts and rows of the screens on the road from a question to a policy. */
export const purchaseStyles = StyleSheet.create({
  title: type.cardTitle,
  body: type.body,
  meta: { ...type.meta, color: colors.neutral600 },
  error: { ...type.meta, color: colors.dangerText },
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: space.x2 },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x2 },
  link: { ...type.label, color: colors.blue600 },
});
