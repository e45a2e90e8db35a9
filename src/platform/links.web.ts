/*
 * Opens web links in a new tab, hands a few other schemes to the browser, and answers false for
 * the rest.
 */
import type * as phone from './links';

export const openLink: typeof phone.openLink = async (url) => {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
  else if (/^(tel|sms|mailto|geo|market):/i.test(url)) window.location.assign(url);
  else return false;
  return true;
};

export const openSettings: typeof phone.openSettings = async () => false;
