import * as Location from 'expo-location';
import { locationAds } from './locationAds';
import { type Permission, toPermission } from './permission';
import { platformName } from './platformName';

export interface Coordinates {
  latitude: number;
  longitude: number;
  accuracy?: number | null;
  altitude?: number | null;
  heading?: number | null;
  speed?: number | null;
}

/** The permissions for the precise and the approximate position. */
export interface LocationPermission {
  fine: Permission;
  coarse: Permission;
}

export type LocationAccuracy = 'full' | 'reduced' | 'unavailable';

export interface LocationFacility {
  permission(): Promise<LocationPermission>;
  /** Shows the system's prompt. */
  requestPermission(): Promise<LocationPermission>;
  /** The permission for the position in the background. Request it only after the other one was granted. */
  backgroundPermission(): Promise<Permission>;
  requestBackgroundPermission(): Promise<Permission>;
  /** The accuracy that an iPhone's owner allows. */
  accuracy(): Promise<LocationAccuracy>;
  /** Requests full accuracy. `purposeKey` names one of the app's usage descriptions. */
  requestFullAccuracy(purposeKey: string): Promise<LocationAccuracy>;
  /**
   * Returns a precise position that is at most a second old. It shows no prompt, and rejects after 20
   * seconds.
   */
  position(): Promise<Coordinates>;
}

export const location: LocationFacility = {
  permission: async () => toLocationPermission(await Location.getForegroundPermissionsAsync()),
  requestPermission: async () =>
    toLocationPermission(await Location.requestForegroundPermissionsAsync()),
  async backgroundPermission() {
    if (!hasBackground()) return 'unavailable';
    return toPermission(await Location.getBackgroundPermissionsAsync());
  },
  async requestBackgroundPermission() {
    if (!hasBackground()) return 'unavailable';
    return toPermission(await Location.requestBackgroundPermissionsAsync());
  },

  async accuracy() {
    if (platformName !== 'ios') return 'unavailable';
    // On iPhones, the response has this field, though the package's types lack it.
    const { accuracy } = (await Location.getForegroundPermissionsAsync()) as {
      accuracy?: LocationAccuracy;
    };
    return accuracy ?? 'unavailable';
  },

  // None of our packages can request it. Members can change it in the settings.
  requestFullAccuracy: () => location.accuracy(),

  async position() {
    const fix = Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.High,
      timeInterval: 1_000,
      mayShowUserSettingsDialog: false,
    });
    const { coords } = await rejectAfter(20_000, fix);
    return coords;
  },
};

/** Whether the app may ask for the location in the background: Android knows only what the build declares. */
const hasBackground = () => platformName === 'ios' || locationAds.isIncluded;

function toLocationPermission(answer: Location.LocationPermissionResponse): LocationPermission {
  const coarse = toPermission(answer);
  const roughOnly = answer.granted && answer.android?.accuracy === 'coarse';
  return { fine: roughOnly ? 'denied' : coarse, coarse };
}

function rejectAfter<Value>(milliseconds: number, answer: Promise<Value>) {
  let timer: ReturnType<typeof setTimeout>;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The phone found no position')), milliseconds);
  });
  return Promise.race([answer, timeout]).finally(() => clearTimeout(timer));
}
