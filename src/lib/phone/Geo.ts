import { type Coordinates, location } from '../../platform/location';
import { Debug } from '../Debug';
import { limit } from '../limit';

/** Where the phone was last seen. Asking never raises a prompt: permission steps do that. */
export const Geo = {
  position: { latitude: 0, longitude: 0 } as Coordinates,

  /** Calls back only with a new position, and not at all when asked again within 5 seconds. */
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
