/*
 * Holds the state behind the privacy screen: the consents and requests as loaded, the switches
 * turned since, and the outcome of the latest action. Turned switches stay in switched, laid over
 * the loaded records by isOn, until save sends every purpose. Saving and asking both go through
 * run, which ignores a repeat of an action still under way and tags the outcome with that action,
 * so that it can be shown beside the button that was pressed.
 */
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { PrivacyApi, type PrivacyRequestType } from '@/core/api/privacy';
import { Preferences } from '@/core/preferences';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { useUnsavedChanges } from '../useUnsavedChanges';
import { CONSENTS, type ConsentPurpose } from './consents';

export type PrivacyAction = 'save' | 'link' | PrivacyRequestType;
type Switches = Partial<Record<string, boolean>>;

/** What a person allows and asks for about their data, whatever the screen looks like. */
export function usePrivacy() {
  const { t } = useTranslation();
  const consents = useLoad(PrivacyApi.consents);
  const requests = useLoad(PrivacyApi.requests);
  const [switched, setSwitched] = useState<Switches>({});
  const [doing, setDoing] = useState<PrivacyAction | null>(null);
  const [result, setResult] = useState<{ of: PrivacyAction; text: string; ok: boolean } | null>(null);

  const recordOf = (purpose: ConsentPurpose) => consents.data?.find((each) => each.purpose === purpose);
  // A switch turned off is false, not missing, and must win over the record: with switched false
  // and granted true, this gives false. A purpose with neither counts as off.
  const isOn = (purpose: ConsentPurpose) => switched[purpose] ?? recordOf(purpose)?.granted ?? false;
  // Compares values, not the presence of an entry: a switch turned and turned back leaves an entry
  // in switched but is no change.
  const changed = Boolean(
    consents.data?.some(({ purpose, granted = false }) => (switched[purpose] ?? granted) !== granted),
  );

  // A ref, because state would only show the new value after the next render. A set, because
  // different actions may overlap, while doing names just the one started last.
  const underWay = useRef(new Set<PrivacyAction>());

  /** Whether it worked. */
  const run = async (what: PrivacyAction, work: () => Promise<string>): Promise<boolean> => {
    // A second tap can come before the screen is drawn again.
    if (underWay.current.has(what)) return false;
    underWay.current.add(what);
    setDoing(what);
    setResult(null);
    try {
      setResult({ of: what, text: await work(), ok: true });
      return true;
    } catch (failure) {
      setResult({ of: what, text: actionErrorText(failure, t('actionFailed')), ok: false });
      return false;
    } finally {
      underWay.current.delete(what);
      // Another request may have been started meanwhile.
      setDoing((now) => (now === what ? null : now));
    }
  };

  const save = () =>
    run('save', async () => {
      const chosen = CONSENTS.map(({ purpose }) => ({ purpose, granted: isOn(purpose) }));
      await PrivacyApi.saveConsents(chosen);
      // Should they not load again, the screen still shows what holds now.
      consents.setData(chosen.map((choice) => ({ ...recordOf(choice.purpose), ...choice })));
      await consents.reload();
      // Compared by identity: turn makes a new object each time, so a switch turned while the save
      // was running makes now differ from switched, and the choice is kept.
      setSwitched((now) => (now === switched ? {} : now));
      // isOn still belongs to the render in which save was made, so this is the same value that
      // was sent, even if the switch has been turned since.
      await Preferences.setMarketingConsent(isOn('MARKETING'));
      return t('savedToAccount');
    });
  useUnsavedChanges(changed, save);

  return {
    consents,
    requests: requests.data ?? [],
    requestsLoad: requests,
    recordOf,
    isOn,
    changed,
    doing,
    result,
    // For messages that do not come out of run; null or an empty text clears the result, whichever
    // action it belonged to.
    say: (text: string | null) => setResult(text ? { of: 'link', text, ok: false } : null),
    turn: (purpose: ConsentPurpose, on: boolean) => setSwitched((held) => ({ ...held, [purpose]: on })),
    save,
    // The type doubles as the name of the action, so an export and a deletion do not block each
    // other, but a second export waits for the first to end.
    ask: (type: PrivacyRequestType) =>
      run(type, async () => {
        const request = await PrivacyApi.createRequest(type);
        await requests.reload();
        return t('privacyRequestSent', { ref: request?.reference ?? '' });
      }),
    askForCorrection: () =>
      router.push({
        pathname: '/support/new',
        params: {
          category: 'PRIVACY_REQUEST',
          subject: t('privacyCorrectionSubject'),
          body: t('privacyCorrectionBody'),
        },
      }),
  };
}
