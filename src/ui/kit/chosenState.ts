/** For a radio or a checkbox: the phone says "selected", where a browser knows only "checked". */
export const chosenState = (chosen: boolean) => ({
  'aria-checked': chosen,
  accessibilityState: { selected: chosen },
});

/** The same for a button that stays pressed. */
export const pressedState = (pressed: boolean) => ({
  'aria-pressed': pressed,
  accessibilityState: { selected: pressed },
});
