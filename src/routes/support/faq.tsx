/*
 * Lets the user find answers by search text, by topic, or by both, and offers further ways to get
 * help below them. The page holds the search, the chosen topic and the open question; tiles and
 * question cards keep no state and only report presses. On each render `foundTopics` works out the
 * visible topics from the search and the chosen topic, while the tiles are drawn from the full
 * `TOPICS` list, so another topic can be picked even when nothing matches.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { foundTopics, TOPICS, type Topic } from '@/features/account/support/questions';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { SearchBar } from '@/ui/filters/SearchBar';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { pressedState } from '@/ui/kit/chosenState';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Screen } from '@/ui/kit/Screen';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export default function Faq() {
  const { t } = useTranslation();
  // The emergency tile depends on the role of the active workspace, not on the user as such, so
  // switching workspace can show or hide it. The workspace may be absent, hence the optional
  // access.
  const isCustomer = useSession((state) => roleToPortal(state.activeWorkspace?.role_code) === 'customer');
  const [search, setSearch] = useState('');
  // Holds the topic's title key, not its translated text, so the choice survives a change of
  // language. Null means no topic filter; pressing the chosen tile again or the button under the
  // tiles returns to it.
  const [chosen, setChosen] = useState<CopyKey | null>(null);
  // A single key for the whole page, so opening a question closes the one open before, even under
  // another topic. Question keys must therefore differ across topics, or cards sharing one would
  // open together. A changed search leaves it alone: an open card that is filtered out is still
  // open when it comes back.
  const [open, setOpen] = useState<CopyKey | null>(null);
  // Takes `t` so that it can work with the translated texts. An empty result shows the
  // `faqNoResults` line, with the help options still below it.
  const topics = foundTopics(search, chosen, t);

  return (
    <Screen>
      <BrandHeader title={t('faqTitle')} subtitle={t('faqSubtitle')} right={null} />
      <SearchBar
        value={search}
        onChangeText={setSearch}
        label={t('faqSearch')}
        placeholder={t('faqSearch')}
        clearLabel={t('clearSearch')}
      />

      <View style={styles.tiles}>
        {TOPICS.map((topic) => (
          <TopicTile
            key={topic.title}
            topic={topic}
            selected={topic.title === chosen}
            onPress={() => setChosen(topic.title === chosen ? null : topic.title)}
          />
        ))}
      </View>
      {chosen && <Button variant="tertiary" label={t('faqAllTopics')} onPress={() => setChosen(null)} />}

      {topics.length === 0 && <Text>{t('faqNoResults')}</Text>}
      {topics.map(({ title, questions }) => (
        <View key={title} style={styles.topic}>
          <SectionHeading title={t(title)} />
          {questions.map(({ question, answer }) => (
            <QuestionCard
              key={question}
              question={t(question)}
              answer={t(answer)}
              open={question === open}
              onPress={() => setOpen(question === open ? null : question)}
            />
          ))}
        </View>
      ))}

      <Card>
        <Text type="cardTitle">{t('faqStillNeedHelp')}</Text>
        <Button label={t('supportNewTicket')} onPress={() => router.push('/support/new')} />
      </Card>
      <SupportContactList heading={t('talkToUs')} />
      {isCustomer && <EmergencyTile />}
    </Screen>
  );
}

interface TileProps {
  topic: Topic;
  selected: boolean;
  onPress: () => void;
}

/**
 * Selection shows in the border colour and, through `pressedState`, in the state given to `Press`.
 * The tile doesn't change the choice itself; the page decides whether a press selects or clears.
 */
function TopicTile({ topic, selected, onPress }: TileProps) {
  const { t } = useTranslation();
  return (
    <Press
      label={t(topic.title)}
      {...pressedState(selected)}
      onPress={onPress}
      style={[styles.tile, selected && styles.selected]}
    >
      <TintedIcon icon={topic.icon} tint={topic.tint} size={40} />
      <View style={styles.texts}>
        <Text type="label">{t(topic.title)}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t(topic.text)}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color={colors.neutral500} />
    </Press>
  );
}

interface QuestionProps {
  question: string;
  answer: string;
  open: boolean;
  onPress: () => void;
}

/**
 * The answer is rendered only while open and sits outside the pressable row, so pressing the
 * answer text doesn't close the card. `aria-expanded` tells assistive technology what the chevron
 * shows by its direction.
 */
function QuestionCard({ question, answer, open, onPress }: QuestionProps) {
  return (
    <Card>
      <Press label={question} aria-expanded={open} onPress={onPress} style={styles.question}>
        <Icon name="circle-question-mark" color={open ? colors.blue600 : colors.neutral500} />
        <Text type="label" style={styles.texts}>
          {question}
        </Text>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={20} color={colors.neutral500} />
      </Press>
      {open && <Text color={colors.neutral700}>{answer}</Text>}
    </Card>
  );
}

/**
 * Leads to the emergency claim route through `to`, where the topic tiles and question rows take an
 * `onPress` instead.
 */
function EmergencyTile() {
  const { t } = useTranslation();
  return (
    <Press to="/claim/emergency" label={t('faqUrgentTitle')} style={styles.urgent}>
      <TintedIcon icon="phone-call" tint="red" />
      <View style={styles.texts}>
        <Text type="caption" color={colors.dangerText}>
          {t('faqUrgentKicker')}
        </Text>
        <Text type="label">{t('faqUrgentTitle')}</Text>
        <Text type="meta" color={colors.neutral700}>
          {t('faqUrgentBody')}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color={colors.dangerText} />
    </Press>
  );
}

/**
 * Shared by the three pressable rows below. `as const` is needed because `flexDirection` and
 * `alignItems` would otherwise widen to `string`, which the style types don't accept.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: space.x3,
  overflow: 'hidden',
} as const;

/**
 * Entries spread `row` first, so a property written after it wins. `selected` changes only the
 * colour of a border that `tile` already draws, so choosing a topic doesn't shift the layout.
 */
const styles = StyleSheet.create({
  tiles: { gap: space.x2 },
  tile: {
    ...row,
    padding: space.x3,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  selected: { borderColor: colors.blue600 },
  texts: { flex: 1, gap: space.x1 },
  topic: { gap: space.x3 },
  question: { ...row, minHeight: 44 },
  urgent: { ...row, padding: space.x4, borderRadius: radius.card, backgroundColor: colors.dangerSoft },
});
