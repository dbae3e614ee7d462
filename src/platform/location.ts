import * as Location from 'expo-location';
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

/** Whether the exact position may be read, and the rough one. */
export interface LocationPermission {
  fine: Permission;
  coarse: Permission;
}

export type LocationAccuracy = 'full' | 'reduced' | 'unavailable';

export interface LocationFacility {
  permission(): Promise<LocationPermission>;
  /** Raises the system's prompt. */
  requestPermission(): Promise<LocationPermission>;
  /** Reading the position while another app is open: only ask once the other one is granted. */
  backgroundPermission(): Promise<Permission>;
  requestBackgroundPermission(): Promise<Permission>;
  /** What the member of an iPhone lets the app know. */
  accuracy(): Promise<LocationAccuracy>;
  /** Asks for full accuracy; the purpose is a key of the app's usage descriptions. */
  requestFullAccuracy(purposeKey: string): Promise<LocationAccuracy>;
  /** One exact fix, at most a second old. Never raises a prompt; rejects after 20 seconds. */
  position(): Promise<Coordinates>;
}

export const location: LocationFacility = {
  permission: async () => toLocationPermission(await Location.getForegroundPermissionsAsync()),
  requestPermission: async () =>
    toLocationPermission(await Location.requestForegroundPermissionsAsync()),
  backgroundPermission: async () => toPermission(await Location.getBackgroundPermissionsAsync()),
  requestBackgroundPermission: async () =>
    toPermission(await Location.requestBackgroundPermissionsAsync()),

  async accuracy() {
    if (platformName !== 'ios') return 'unavailable';
    // iPhones answer more than the package's types tell.
    const { accuracy } = (await Location.getForegroundPermissionsAsync()) as {
      accuracy?: LocationAccuracy;
    };
    return accuracy ?? 'unavailable';
  },

  // No package of ours can ask: the member changes it in the settings.
  requestFullAccuracy: () => location.accuracy(),

  async position() {
    const fix = Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.High,
      timeInterval: 1_000,
      mayShowUserSettingsDialog: false,
    });
    const { coords } = await within(20_000, fix);
    return coords;
  },
};

function toLocationPermission(answer: Location.LocationPermissionResponse): LocationPermission {
  const coarse = toPermission(answer);
  const roughOnly = answer.granted && answer.android?.accuracy === 'coarse';
  return { fine: roughOnly ? 'denied' : coarse, coarse };
}

function within<Value>(milliseconds: number, answer: Promise<Value>) {
  let timer: ReturnType<typeof setTimeout>;
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The phone found no position')), milliseconds);
  });
  return Promise.race([answer, silence]).finally(() => clearTimeout(timer));
}
