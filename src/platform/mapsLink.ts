/** Asks the phone's maps, or the browser's, for a place. */
export const mapsLink = (place: string): string =>
  `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(place)}`;
