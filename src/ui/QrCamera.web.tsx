/** A browser opens the phone's own camera app, which follows the links in QR codes by itself. */
export const hasQrCamera = (): boolean => false;

export const QrCamera = (_props: { onRead: (text: string) => void }) => null;
