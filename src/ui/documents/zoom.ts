/**
 * Computes the zoom and offset of a picture from touches, without keeping any state: each function
 * takes the current Zoom and returns the one to use next, so the caller must pass on the latest
 * result. A gesture runs from touchDown through touchMove to touchUp. The fields pinch and grip
 * matter only in between, while scale, offset and lastDown carry over to the next gesture.
 */
export interface Touch {
  readonly pageX: number;
  readonly pageY: number;
}

/** What is shown, and what a running gesture must remember. */
export interface Zoom {
  readonly scale: number;
  readonly x: number;
  readonly y: number;
  readonly pinch: { readonly distance: number; readonly scale: number } | null;
  /** Where a moving finger is, less the picture's offset. */
  readonly grip: { readonly x: number; readonly y: number } | null;
  readonly lastDown: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0, pinch: null, grip: null, lastDown: 0 };

const MAX_SCALE = 5;
const DOUBLE_TAP_SCALE = 2.5;
const DOUBLE_TAP_MS = 280;

const whole = (zoom: Zoom): Zoom => ({ ...zoom, scale: 1, x: 0, y: 0 });

export function touchDown(zoom: Zoom, touches: readonly Touch[], now: number): Zoom {
  const next = { ...zoom, pinch: null, grip: null, lastDown: now };
  if (touches.length !== 1 || now - zoom.lastDown >= DOUBLE_TAP_MS) return next;
  // Starts from the centred picture in both directions, so an old offset does not survive a double
  // tap.
  return { ...whole(next), scale: zoom.scale > 1 ? 1 : DOUBLE_TAP_SCALE };
}

export function touchMove(zoom: Zoom, touches: readonly Touch[]): Zoom {
  const [first, second] = touches;
  if (first && second) {
    const distance = Math.hypot(second.pageX - first.pageX, second.pageY - first.pageY);
    const pinch = zoom.pinch ?? { distance, scale: zoom.scale };
    // Measured from the start of the pinch, not from the last move: begun at scale 2 with fingers
    // 100 apart, 150 gives 3. A starting distance of 0 can't be divided by, so the scale stays.
    const scale = pinch.distance > 0 ? (pinch.scale * distance) / pinch.distance : zoom.scale;
    return { ...zoom, pinch, grip: null, scale: Math.min(Math.max(scale, 1), MAX_SCALE) };
  }
  if (!first || zoom.scale <= 1) return zoom;
  // Taken anew when a finger is lifted after a pinch, so that the picture doesn't jump.
  const grip = zoom.grip ?? { x: first.pageX - zoom.x, y: first.pageY - zoom.y };
  return { ...zoom, pinch: null, grip, x: first.pageX - grip.x, y: first.pageY - grip.y };
}

export function touchUp(zoom: Zoom): Zoom {
  const rest = { ...zoom, pinch: null, grip: null };
  return zoom.scale <= 1.01 ? whole(rest) : rest;
}
