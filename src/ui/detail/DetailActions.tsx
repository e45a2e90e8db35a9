import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '../data/useAction';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ErrorNotice } from '../kit/ErrorNotice';
import { InSight } from '../kit/InSight';
import type { IconName } from '../kit/iconPaths';
import { Notice } from '../kit/Notice';
import { OnePressMissing } from '../stepUp/OnePressMissing';
import { Text } from '../Text';
import { space } from '../theme';

export interface DetailAction {
  key: string;
  label: string;
  icon?: IconName;
  variant?: 'primary' | 'secondary' | 'danger';
  /** Whether the action is offered at all. */
  allowed: boolean;
  /** Offered, but not yet possible: a reason is still too short, say. */
  disabled?: boolean;
  /** Asked in place before anything happens. */
  confirm?: string;
  /** A text that it gives is what the notice says. */
  run: () => Promise<unknown>;
  successMessage?: string;
  /** The person gives a security code for it, comes back and presses again. */
  stepUpPurpose?: string;
}

/** A record's actions: one at a time, each asked for in place where it needs a second thought. */
export function DetailActions({ actions }: { actions: readonly DetailAction[] }) {
  const { t } = useTranslation();
  const { running, error, run, onePressMissing } = useAction();
  const [asked, ask] = useState<string | null>(null);
  const [busy, setBusy] = useState<string | null>(null);
  const [done, setDone] = useState('');
  const offered = actions.filter(({ allowed }) => allowed);
  if (offered.length === 0) return null;

  /** Only one question stands open: an action that waits for its press after a code is given up for another. */
  const choose = (key: string | null) => {
    ask(key);
    setBusy(null);
  };
  const start = ({ key, run: work, successMessage, stepUpPurpose }: DetailAction) => {
    ask(null);
    setBusy(key);
    setDone('');
    void run(
      async () => {
        const answer = await work();
        setDone((typeof answer === 'string' && answer) || successMessage || t('dtActionDone'));
      },
      { stepUpReturn: stepUpPurpose },
    );
  };

  return (
    <Card>
      {offered.map((action) => {
        const { key, label, icon, variant = 'primary', disabled = false, confirm } = action;
        const isRunning = running && busy === key;
        const missing = onePressMissing && busy === key && (
          <InSight>
            <OnePressMissing />
          </InSight>
        );
        const isAsked = asked === key || (missing && confirm);
        if (!isAsked) {
          return (
            <Fragment key={key}>
              <Button
                label={label}
                icon={icon}
                variant={variant}
                loading={isRunning}
                disabled={disabled || (running && !isRunning)}
                onPress={() => (confirm ? choose(key) : start(action))}
              />
              {missing}
            </Fragment>
          );
        }
        return (
          <View key={key} style={styles.question}>
            <Text role="alert">{confirm}</Text>
            <Button
              label={t('dtConfirm')}
              variant={variant === 'danger' ? 'danger' : 'primary'}
              disabled={disabled || running}
              onPress={() => start(action)}
            />
            {missing}
            <Button label={t('cancel')} variant="tertiary" onPress={() => choose(null)} />
          </View>
        );
      })}
      <Notice tone="ok" text={done} />
      <ErrorNotice error={error} />
    </Card>
  );
}

const styles = StyleSheet.create({ question: { gap: space.x2 } });
