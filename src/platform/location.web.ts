import type { LocationFacility, LocationPermission } from './location';
import { type SimulatedPermission, simulatedPhone } from './simulatedPhone';

const permission = (name: SimulatedPermission) =>
  simulatedPhone()?.permission(name) ?? 'unavailable';
const ask = async (name: SimulatedPermission) =>
  (await simulatedPhone()?.requestPermission(name)) ?? 'unavailable';

const current = (): LocationPermission => ({
  fine: permission('fine_location'),
  coarse: permission('coarse_location'),
});

export const location: LocationFacility = {
  permission: async () => current(),
  async requestPermission() {
    await ask('fine_location');
    return current();
  },
  backgroundPermission: async () => permission('background_location'),
  requestBackgroundPermission: () => ask('background_location'),
  accuracy: async () => 'unavailable',
  requestFullAccuracy: async () => 'unavailable',

  async position() {
    const position = simulatedPhone()?.position();
    if (!position || permission('coarse_location') !== 'granted') {
      throw new Error('The phone found no position');
    }
    return position;
  },
};
