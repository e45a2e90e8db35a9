/*
 * Shows the brokers from the institutions register as a searchable list of cards. One load
 * supplies the records; the search text narrows them through filterBrokers, and the result goes to
 * RegisterScreen together with a function that draws one card. The same loaded records, before any
 * search, give the number in the title, so typing does not change it. Pressing a card leads to the
 * route that institutionRoute works out for that broker.
 */
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import { institutionRoute } from '@/features/discovery/institutionRoute';
import { RegisterScreen } from '@/features/discovery/RegisterScreen';
import { filterBrokers } from '@/features/discovery/registerSearch';
import { useInstitutionWords } from '@/features/discovery/useInstitutionWords';
import { useTranslation } from '@/i18n/useTranslation';
import { markOf } from '@/ui/art/institutionLogo';
import { useLoad } from '@/ui/data/useLoad';
import { SearchBar } from '@/ui/filters/SearchBar';
import { useListFilters } from '@/ui/filters/useListFilters';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

const LIST = 'customer.brokers';

export default function Brokers() {
  const { t } = useTranslation();
  const register = useLoad(() => InstitutionsApi.list('broker'));
  const { text, setText, query } = useListFilters(LIST, []);
  // Before the load has an answer this is an empty list, which is why the title looks at
  // register.data itself to tell loading from none.
  const brokers = register.data ?? [];
  // Strict comparison leaves out records where the flag is missing or null. The title counts these
  // first and falls back to the whole list: 40 records with 25 flagged show 25, 40 with none
  // flagged show 40, and an ellipsis stands there until data arrives.
  const official = brokers.filter(({ is_official_register }) => is_official_register === true);

  return (
    <RegisterScreen
      list={LIST}
      title={t('authorizedBrokers', { count: register.data ? official.length || brokers.length : '…' })}
      register={register}
      shown={filterBrokers(brokers, query)}
      question={query}
      filtered={query !== ''}
      row={(broker) => <BrokerRow broker={broker} />}
      loadingLabel={t('loadingBrokers')}
      noneTitle={t('noBrokersFound')}
      search={
        <SearchBar
          filled
          value={text}
          onChangeText={setText}
          label={t('searchBrokers')}
          placeholder={t('searchBrokersPlaceholder')}
          clearLabel={t('clearSearch')}
        />
      }
      below={
        <Text type="meta" color={colors.neutral600}>
          {t('brokerVerifyNote')}
        </Text>
      }
      art="africa_dots_blue"
    />
  );
}

/** A number is read in one piece. */
const unbroken = (text: string | null | undefined) => (text ?? '').replaceAll(' ', '\u00a0');

function BrokerRow({ broker }: { broker: InstitutionRecord }) {
  const { t } = useTranslation();
  const { registerNumber } = useInstitutionWords();
  // The subtitle drops empty parts before joining, so a broker without a city shows just number
  // and phone with one dot between. Spaces inside a part are made unbreakable and so is the one
  // before the dot, which leaves the space after a dot as the place where the line may wrap.
  const { name, city, phone, licensed } = broker;
  return (
    <RecordRow
      card
      mark={markOf(broker)}
      title={name}
      subtitle={[registerNumber(broker), city, phone].map(unbroken).filter(Boolean).join('\u00a0· ')}
      status={licensed === true ? t('licensedStatus') : null}
      tone="success"
      label={name}
      to={institutionRoute(broker)}
    />
  );
}
