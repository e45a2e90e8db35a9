/** What becomes of the keyboard when the person drags the screen. */
export const KEYBOARD_WHEN_DRAGGED = 'on-drag';
