/*
 * A modal sheet for choosing filters, working on a draft so that the caller's selection stays as
 * it was until the button at the bottom is pressed. Opening copies `value` into the draft, each
 * section card writes its own key back into it, and the reset button swaps it for an empty
 * selection. The live count reads the draft, not `value`. Pressing the button hands the draft to
 * `onApply` and then closes; the back arrow and the system's close request call `onClose` alone.
 */
import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, Modal, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandLockup } from '../brand/BrandLockup';
import { HeaderIconButton } from '../brand/HeaderIconButton';
import { Button } from '../kit/Button';
import { Press } from '../kit/Press';
import { SpokenView } from '../kit/SpokenView';
import { Text } from '../Text';
import { colors, contentColumn, space } from '../theme';
import { FilterSectionCard } from './FilterSectionCard';
import type { FilterSection, FilterValues } from './filterTypes';
import { emptyFilters } from './selection';

interface Props {
  /**
   * The parent owns this. The sheet asks to be closed through `onClose` but does not hide itself.
   */
  visible: boolean;
  onClose: () => void;
  sections: readonly FilterSection[];
  value: FilterValues;
  /**
   * Receives the whole draft, not just the sections that were changed.
   */
  onApply: (values: FilterValues) => void;
  /** How many rows a selection would leave, where the phone can tell. */
  count?: (values: FilterValues) => number;
  subtitle?: string;
  /** Stands above the sections. */
  header?: ReactNode;
  /** Stands below them. */
  footer?: ReactNode;
}

/**
 * A section is drawn only if it offers a decision. With one option, a single-choice section fails
 * (1 > 1) because its sole option is the neutral one, while a multiple-choice section passes (1 >
 * 0) because that option can be on or off.
 */
const hasChoice = ({ single, options }: FilterSection) => options.length > (single ? 1 : 0);

/** Edits a copy of the selection: leaving the sheet changes nothing. */
export function FiltersSheet({
  visible,
  onClose,
  sections,
  value,
  onApply,
  count,
  subtitle,
  header,
  footer,
}: Props) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  // The initial value counts for the first mount only, as `useState` ignores its argument later.
  // Every later opening relies on the copy made below.
  const [draft, setDraft] = useState(value);

  // Compared by content: a screen may build its value anew each time it is drawn.
  const applied = visible ? JSON.stringify(value) : null;
  // The content last copied into the draft, or null while the sheet is closed. It starts equal to
  // `applied`, so a sheet mounted open does not copy twice.
  const [opened, setOpened] = useState(applied);
  // Runs during rendering, not in an effect, so React renders again with the new draft before
  // anything stale is shown. The condition is what ends the cycle: once `opened` equals `applied`,
  // no more state is set.
  if (applied !== opened) {
    // Closing must be recorded too. It sets null, so reopening with the very same value still
    // differs from `opened` and discards the abandoned draft. Were the old string kept, unapplied
    // choices would come back.
    setOpened(applied);
    // Also runs when the content of `value` changes while the sheet is open; the draft is then
    // replaced and choices not yet applied are lost.
    if (visible) setDraft(value);
  }

  return (
    <Modal
      aria-label={t('filtersTitle')}
      visible={visible}
      animationType="slide"
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <KeyboardAvoidingView behavior="padding" style={[styles.sheet, { paddingTop: insets.top }]}>
        <View style={[styles.column, styles.topBar]}>
          <HeaderIconButton icon="arrow-left" label={t('back')} onPress={onClose} />
          <BrandLockup size={32} compact />
          <Press onPress={() => setDraft(emptyFilters(sections))} hitSlop={8} style={styles.reset}>
            <Text type="label" color={colors.blue600} maxFontSizeMultiplier={1.3} style={styles.resetLabel}>
              {t('filtersReset')}
            </Text>
          </Press>
        </View>

        <ScrollView style={styles.fill} keyboardShouldPersistTaps="handled">
          <View style={[styles.column, styles.content]}>
            <View>
              <Text type="pageTitle" role="heading" aria-level={1} maxFontSizeMultiplier={1.6}>
                {t('filtersTitle')}
              </Text>
              <Text color={colors.neutral600}>{subtitle ?? t('filtersSubtitle')}</Text>
            </View>
            {header}
            {sections.filter(hasChoice).map((section) => (
              <FilterSectionCard
                key={section.key}
                section={section}
                selected={draft[section.key] ?? []}
                onChange={(selected) => setDraft({ ...draft, [section.key]: selected })}
              />
            ))}
            {footer}
          </View>
        </ScrollView>

        <View style={[styles.bottomBar, { paddingBottom: space.x3 + insets.bottom }]}>
          <View style={[styles.column, styles.result]}>
            {count && (
              <SpokenView aria-live="polite" style={styles.found}>
                <Text type="sectionTitle" color={colors.blue600}>
                  {visible ? count(draft) : 0}
                </Text>
                <Text type="meta" color={colors.neutral600} style={styles.shrink}>
                  {t('filtersFound')}
                </Text>
              </SpokenView>
            )}
            <Button
              label={t('filtersShowResults')}
              icon="arrow-right"
              style={styles.show}
              onPress={() => {
                // The draft goes out before the sheet is closed, while it still holds what the
                // user chose.
                onApply(draft);
                onClose();
              }}
            />
          </View>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.neutral50 },
  fill: { flex: 1 },
  column: { ...contentColumn, paddingHorizontal: space.x5 },
  topBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x2,
    minHeight: 60,
  },
  reset: { minHeight: 44, maxWidth: 104, justifyContent: 'center' },
  resetLabel: { textAlign: 'right' },
  content: { gap: space.x4, paddingTop: space.x2, paddingBottom: space.x8 },
  bottomBar: {
    paddingTop: space.x3,
    borderTopWidth: 1,
    borderTopColor: colors.neutral200,
    backgroundColor: colors.white,
  },
  result: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x3 },
  found: { flexGrow: 1, flexBasis: 140, flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  show: { flexGrow: 1 },
  shrink: { flexShrink: 1 },
});
