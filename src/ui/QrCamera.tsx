import type { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import { hasNativeCamera } from '@/platform/nativeCamera';

let view: typeof CameraView | null | undefined;

/** Null where this build has no camera; looked up once in a run. */
function loadCamera(): typeof CameraView | null {
  if (view !== undefined) return view;
  try {
    view = hasNativeCamera() ? require('expo-camera').CameraView : null;
  } catch {
    view = null;
  }
  return view ?? null;
}

export const hasQrCamera = (): boolean => loadCamera() !== null;

/** What the back camera sees; it reads QR codes, the same one many times over. */
export function QrCamera({ onRead }: { onRead: (text: string) => void }) {
  const Camera = loadCamera();
  return (
    Camera && (
      <Camera
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={({ data }) => onRead(data)}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
