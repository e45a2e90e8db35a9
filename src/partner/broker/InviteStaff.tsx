/*
 * Takes a phone number, asks the server for a staff invitation and shows the code that comes back,
 * with a button to share it. `useAction` runs the request and supplies the running flag and the
 * error. After a success the invitation is stored, the field goes back to the prefix and the
 * parent is told.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { normalizeCameroonPhone } from '@/auth/phone';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { InSight } from '@/ui/kit/InSight';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

const PREFIX = '+237';
/**
 * Counts the digits of the prefix too: `+237` alone has three, so five more are needed before the
 * button works.
 */
const FEWEST_DIGITS = 8;

type Invitation = Awaited<ReturnType<typeof BrokerWorkspaceApi.inviteStaff>>;

/** Invites a colleague. Their code stands here until the screen closes, and nowhere else. */
export function InviteStaff({ onInvited }: { onInvited: () => unknown }) {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const [phone, setPhone] = useState(PREFIX);
  const [invitation, setInvitation] = useState<Invitation | null>(null);
  // Undefined before the first invitation, and the code's card is then not drawn. A later attempt
  // that fails leaves the earlier code in place, since the state is only replaced once the request
  // has succeeded.
  const code = invitation?.invite_code;

  const invite = async () => {
    setInvitation(
      await BrokerWorkspaceApi.inviteStaff({ recipient_phone_e164: normalizeCameroonPhone(phone) }),
    );
    setPhone(PREFIX);
    // Not awaited, so the button does not go on loading while the parent does its own work.
    void onInvited();
  };

  // The code is also the key of `InSight`, so a second invitation mounts it anew instead of
  // updating the one already there.
  return (
    <>
      <Card>
        <TextField label={t('brStaffPhone')} keyboardType="phone-pad" value={phone} onChangeText={setPhone} />
        <ErrorNotice error={error} />
        <Button
          label={t('brInviteAsStaff')}
          loading={running}
          disabled={phone.replace(/\D/g, '').length < FEWEST_DIGITS}
          onPress={() => void run(invite)}
        />
      </Card>
      {code && (
        <InSight key={code}>
          <Card>
            <Text role="alert">{t('brInvitationCreated', { recipient: invitation.recipient })}</Text>
            <Text selectable type="label" style={styles.code}>
              {code}
            </Text>
            <Button
              variant="secondary"
              icon="share-2"
              label={t('brShareCode')}
              onPress={() => void shareText(t('brInviteShareMessage', { code }))}
            />
          </Card>
        </InSight>
      )}
    </>
  );
}

const styles = StyleSheet.create({ code: { fontFamily: 'monospace' } });
