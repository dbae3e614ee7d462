import { type Coordinates, location } from '../../platform/location';
import { Debug } from '../Debug';
import { limit } from '../limit';

/** The phone's last known position. This never asks for permission; the permission steps do that. */
export const Geo = {
  position: { latitude: 0, longitude: 0 } as Coordinates,

  /** Calls back with the new position, if there is one. Calls within 5 seconds are ignored. */
  get_position: limit(5000, 'first', (callback?: (position: Coordinates) => void) => {
    location.position().then(
      (position) => {
        Debug.log('geolocation', 'position found');
        Geo.position = position;
        callback?.(position);
      },
      (error) => Debug.log('geolocation', 'Geo.error', error),
    );
  }),
};
