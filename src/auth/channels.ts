/**
 * The ways to deliver a code, with their labels; the full list is the phone's two, then e-mail.
 */
export type Channel = 'whatsapp' | 'sms' | 'email';

const label = { whatsapp: 'WhatsApp', sms: 'SMS', email: 'Email' } as const;
const option = (key: Channel) => ({ key, label: label[key] });

export const PHONE_CHANNELS = [option('whatsapp'), option('sms')];
export const ALL_CHANNELS = [...PHONE_CHANNELS, option('email')];
