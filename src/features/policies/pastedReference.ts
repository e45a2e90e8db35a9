import { en } from '@/i18n/en';
import { fr } from '@/i18n/fr';

const VERIFY_LINK = /(?:https?|velmora):\/\/\S*verify\S*/i;
const END = /\s|https?:/i;

/** What the app itself writes when a document or a policy is shared, up to the reference and behind it. */
const SHARED = [en, fr].flatMap(({ docShareMessage, cfShareMessage }) => [
  around(docShareMessage, '{reference}'),
  around(cfShareMessage, '{number}'),
]);

/** The reference or the link in a message that was pasted whole; any other text stays as it is. */
export function pastedReference(pasted: string): string {
  const text = pasted.replace(/\p{Cf}/gu, '');
  const link = VERIFY_LINK.exec(text)?.[0];
  if (link) return link;
  for (const { before, after } of SHARED) {
    const [, behind] = text.split(before);
    if (behind)
      return (
        behind
          .trim()
          .split(after || END)[0]
          ?.trim() ?? ''
      );
  }
  return text;
}

/** The words of a text that stand next to one of its places. */
function around(text: string, place: string) {
  const [before = '', after = ''] = text.split(place);
  return { before: before.split('}').at(-1)?.trim() ?? '', after: after.split('{')[0]?.trim() ?? '' };
}
