/*
 * Asks expo-location for permission, position and address, and cuts its answers down to the app's
 * own Position and Place.
 */
import * as expo from 'expo-location';
import type { Permission } from './permission';

export interface Position {
  latitude: number;
  longitude: number;
  accuracy: number;
}

export type Place = Partial<
  Record<'city' | 'district' | 'subregion' | 'region' | 'country' | 'isoCountryCode', string>
>;

/**
 * Where the phone gives no accuracy it becomes 0, so 0 can mean unknown and not exact.
 */
const positionOf = ({ coords }: expo.LocationObject): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy ?? 0,
});

export const location = {
  isSupported: (): boolean => true,
  permission: (): Promise<Permission> => expo.getForegroundPermissionsAsync(),
  askPermission: (): Promise<Permission> => expo.requestForegroundPermissionsAsync(),

  /** To about a hundred metres, which spares the battery. It can take long: set a limit. */
  current: async (): Promise<Position> =>
    positionOf(await expo.getCurrentPositionAsync({ accuracy: expo.Accuracy.Balanced })),

  // Null when the phone has no position, or none as young as maxAgeMs.
  lastKnown: async (maxAgeMs: number): Promise<Position | null> => {
    const last = await expo.getLastKnownPositionAsync({ maxAge: maxAgeMs });
    return last && positionOf(last);
  },

  /** Null when the phone knows no address there. */
  placeAt: async ({ latitude, longitude }: Position): Promise<Place | null> => {
    const [address] = await expo.reverseGeocodeAsync({ latitude, longitude });
    if (!address) return null;
    const { city, district, subregion, region, country, isoCountryCode } = address;
    const parts = { city, district, subregion, region, country, isoCountryCode };
    // Parts without a name are left out, so a city with a null district gives an object with the
    // city alone, and callers must expect gaps.
    return Object.fromEntries(Object.entries(parts).filter(([, name]) => name));
  },
};
