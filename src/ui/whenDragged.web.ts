/** To a browser each scrolling is a drag, also to the field that somebody has just reached: it would be left again. */
export const KEYBOARD_WHEN_DRAGGED = 'none';
