/*
 * Loads one support case and gives the screen its actions: answering, attaching a file and
 * escalating. All go through `run` of `useActions`, which ignores a new start while one is running
 * and supplies `doing` and `error`. Answering and uploading put the case that the server returns
 * into `record`, so the screen follows without loading again.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { SupportApi, type SupportCase } from '@/core/api/support';
import { useTranslation } from '@/i18n/useTranslation';
import { fileForm } from '@/platform/fileForm';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { withPicked } from '@/runtime/withPicked';
import { useLoad } from '@/ui/data/useLoad';
import { useActions } from '../useActions';
import { escalationOf } from './supportCases';

const FILE_TYPES = ['image/jpeg', 'image/png', 'application/pdf'];

/** A support case and what its writer can do in it. */
export function useSupportCase(id: string) {
  const translator = useTranslation();
  const record = useLoad(() => SupportApi.show(id), [id]);
  const [answer, setAnswer] = useState('');
  const [notice, setNotice] = useState('');
  const { doing, error, run } = useActions<'reply' | 'attach' | 'escalate'>();

  const reply = async () => {
    setNotice('');
    record.setData(await SupportApi.reply(id, answer.trim()));
    // What was typed since is another answer.
    setAnswer((typed) => (typed === answer ? '' : typed));
  };

  const attach = async () => {
    // Cleared at the start, so a failed upload does not leave an earlier success on show.
    setNotice('');
    await withPicked(
      () => pickers.document(FILE_TYPES),
      async (file) => {
        const type = file.mimeType ?? 'application/octet-stream';
        // `type` stands after the spread, so it wins over a field of that name in `file`.
        const form = await fileForm('file', { ...file, type });
        record.setData(await SupportApi.upload(id, form, await files.size(file.uri)));
        setNotice(translator.t('supportAttached'));
      },
    );
  };

  return {
    record,
    answer,
    setAnswer,
    notice,
    doing,
    error,
    reply: () => run('reply', reply),
    attach: () => run('attach', attach),
    // The follow-up case replaces this screen in the history, so going back does not return to the
    // case that was escalated.
    escalate: (unsolved: SupportCase) =>
      run(
        'escalate',
        () => SupportApi.create(escalationOf(unsolved, translator)),
        (followUp) => router.replace({ pathname: '/support/[id]', params: { id: followUp.id } }),
      ),
  };
}

export type OpenCase = ReturnType<typeof useSupportCase>;
