import type * as phone from './dialogs';

const textOf = ({ title, body }: phone.Message) => (body ? `${title}\n\n${body}` : title);

export const ask: typeof phone.ask = async (question) => window.confirm(textOf(question));

/** The browser's question has one answer: it asks for each way, the last one first. */
export const choose: typeof phone.choose = async (title, ways) =>
  (Object.keys(ways) as (keyof typeof ways)[])
    .reverse()
    .find((way) => window.confirm(textOf({ title, body: ways[way] }))) ?? null;

export const tell: typeof phone.tell = async (message) => window.alert(textOf(message));
