/*
 * Shows a checkbox for consent in a card, with a note if there is one, and an error beneath when
 * consent is missing. It keeps no state: `checked` and `missing` come from the parent, and a
 * change goes out through `onChange`. Ticking the box therefore does not remove the error by
 * itself; it stays until the parent passes `missing` as false.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { InSight } from '@/ui/kit/InSight';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  text: string;
  note?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** The person tried to go on without it. */
  missing?: boolean;
}

/** What the person confirms before something goes to the insurer. */
export function Declaration({ text, note, checked, onChange, missing = false }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.part}>
      <Card style={missing && styles.missing}>
        <ConsentCheckbox label={text} checked={checked} onChange={onChange} />
        {note && (
          <Text type="meta" color={colors.neutral600}>
            {note}
          </Text>
        )}
      </Card>
      {missing && (
        <InSight>
          <Text role="alert" type="meta" color={colors.dangerText}>
            {t('claimDeclarationRequired')}
          </Text>
        </InSight>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: space.x2 }, missing: { borderColor: colors.danger } });
