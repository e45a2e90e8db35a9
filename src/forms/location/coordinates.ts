export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

/** To about ten centimetres. */
const rounded = (degrees: number) => Math.round(degrees * 1e6) / 1e6;

/** What a form's request tells about the position; nothing without one. */
export function claimCoordinates(fix: Coordinates | null | undefined): Partial<Coordinates> {
  if (!fix || !Number.isFinite(fix.latitude) || !Number.isFinite(fix.longitude)) return {};
  return { latitude: rounded(fix.latitude), longitude: rounded(fix.longitude) };
}

export const formatCoords = ({ latitude, longitude }: Coordinates): string =>
  `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;
