import type * as phone from './dialogs';

const textOf = ({ title, body }: phone.Message) => (body ? `${title}\n\n${body}` : title);

export const ask: typeof phone.ask = async (question) => window.confirm(textOf(question));

export const tell: typeof phone.tell = async (message) => window.alert(textOf(message));
