/*
 * Draws a list of items, each with its own set of fields, whose whole state is one JSON string
 * held by the parent. Each render parses that string; an edit, a removal or an addition builds a
 * changed list, which goes back to the parent as JSON. Nothing is kept here between renders, so a
 * change shows only once the parent passes the new string as value.
 */
import { StyleSheet, View } from 'react-native';
import { type ContractFieldSpec, fieldLabel } from '@/forms/contractField';
import { type FieldItem, parseItems } from '@/forms/formValues';
import { validateRepeater } from '@/forms/repeater';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { AllocationLines } from './AllocationLines';
import { ItemField } from './ItemField';
import { optionalLabel } from './optionalLabel';

interface Props {
  field: ContractFieldSpec;
  /** The items as JSON. */
  value?: string;
  /**
   * Gets the whole list each time, not just the item that changed.
   */
  onChange: (value: string) => void;
  /**
   * Also switches on the check of the single items: without it, none of them shows an error of its
   * own.
   */
  error?: string;
  lineCode?: string;
  screen?: string;
}

/** A question that is answered once for each person or thing, such as the beneficiaries with their shares. */
export function RepeaterField({ field, value = '', onChange, error, lineCode, screen }: Props) {
  const { t, language } = useTranslation();
  // The handlers below find their item by identity in this very array. Two items with equal
  // contents therefore stay apart, where a comparison by contents would remove or change both.
  const items = parseItems(value);
  const label = fieldLabel(field, language);
  // The errors are looked up by an item's index and then by the key of its field, so they have to
  // be in the order of the items.
  const { itemErrors } = error ? validateRepeater(field, value, language) : { itemErrors: [] };
  // Removing the last item writes "[]" and not an empty text; adding to that writes "[{}]".
  const write = (changed: readonly FieldItem[]) => onChange(JSON.stringify(changed));

  // With maxItems at 3, the button to add shows for 0 to 2 items and goes at 3. Without maxItems
  // it stays.
  return (
    <View style={styles.field}>
      <Text style={fieldStyles.label}>{optionalLabel(label, field.required, t)}</Text>
      {items.length === 0 && <Text style={fieldStyles.hint}>{t('mdRepeaterEmpty')}</Text>}
      {items.map((item, index) => (
        <View key={index} role="group" aria-label={`${label} ${index + 1}`} style={styles.item}>
          <View style={styles.header}>
            <Text type="label" style={styles.title}>
              {label} {index + 1}
            </Text>
            <Press
              label={t('mdRemove')}
              hitSlop={8}
              onPress={() => write(items.filter((other) => other !== item))}
              style={styles.remove}
            >
              <Icon name="trash-2" color={colors.dangerText} />
            </Press>
          </View>
          {field.itemFields?.map((itemField) => (
            <ItemField
              key={itemField.key}
              field={itemField}
              item={item}
              repeaterKey={field.key}
              onChange={(changes) =>
                write(items.map((other) => (other === item ? { ...item, ...changes } : other)))
              }
              error={itemErrors[index]?.[itemField.key]}
              lineCode={lineCode}
              screen={screen}
            />
          ))}
        </View>
      ))}
      {field.allocation && <AllocationLines allocation={field.allocation} items={items} />}
      <FieldNote error={error} />
      {(field.maxItems === undefined || items.length < field.maxItems) && (
        <Button variant="secondary" icon="plus" label={t('mdAdd')} onPress={() => write([...items, {}])} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.x3 },
  item: {
    gap: space.x4,
    padding: space.x4,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  title: { flex: 1 },
  remove: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
});
