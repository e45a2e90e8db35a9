/*
 * Lets the user pick a language from a radio group and save it with the footer button. The choice
 * and the progress of the save live in useLanguageChoice, and this screen just draws them. Users
 * of the agent portal get a different screen.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { LANGUAGES, useLanguageChoice } from '@/features/account/settings/useLanguageChoice';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentLanguage } from '@/partner/agentAccount/AgentLanguage';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { chosenState } from '@/ui/kit/chosenState';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Icon } from '@/ui/kit/Icon';
import { Notice } from '@/ui/kit/Notice';
import { Press } from '@/ui/kit/Press';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export default function Language() {
  return useIsAgentPortal() ? <AgentLanguage /> : <StandardLanguage />;
}

function StandardLanguage() {
  const { t } = useTranslation();
  // Choosing and saving are two steps: pressing an option calls choose, and the button stays
  // disabled until changed is true. Leaving the page before pressing it means save was never
  // called. The error and saved values feed the two notices below the options.
  const { chosen, choose, changed, save, saving, saved, error } = useLanguageChoice();

  return (
    <Screen
      footer={
        <CtaBar>
          <Button label={t('saveLanguage')} loading={saving} disabled={!changed} onPress={save} />
        </CtaBar>
      }
    >
      <BrandHeader title={t('langPageTitle')} subtitle={t('langPageSubtitle')} />

      <HeadedSection title={t('language')}>
        <Card>
          <View role="radiogroup" aria-label={t('language')} style={styles.options}>
            {LANGUAGES.map(({ value, label }) => {
              // One comparison drives the accessibility state, the border style and the icon, so
              // these cannot disagree. The icon changes shape as well as colour, which keeps the
              // choice visible to people who do not tell the colours apart.
              const selected = value === chosen;
              // When the option is not selected, the style array holds false in second place,
              // which React Native ignores. When it is, the later entry wins, so the blue border
              // replaces the grey one from option.
              return (
                <Press
                  key={value}
                  role="radio"
                  label={label}
                  {...chosenState(selected)}
                  onPress={() => choose(value)}
                  style={[styles.option, selected && styles.selected]}
                >
                  <Text type="label">{label}</Text>
                  <Icon
                    name={selected ? 'circle-check' : 'circle'}
                    color={selected ? colors.blue600 : colors.neutral400}
                  />
                </Press>
              );
            })}
          </View>
        </Card>
        <ErrorNotice error={error} fallback={t('actionFailed')} />
        <Notice tone="ok" text={saved ? t('savedToAccount') : null} />
      </HeadedSection>

      <Banner
        icon="bell"
        title={t('langNotifPrefs')}
        body={t('langChannelsBody')}
        onPress={() => router.push('/account/notifications')}
      />
    </Screen>
  );
}

/**
 * The flex on option gives the languages equal shares of the row. The height is a minimum and not
 * a fixed value, so a label in large text can make the option grow.
 */
const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: space.x3 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x2,
    minHeight: 56,
    paddingHorizontal: space.x4,
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
});
