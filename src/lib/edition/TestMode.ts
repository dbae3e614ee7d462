import { Lib } from '../Lib';

/** In test builds, days pass on demand, and `Persona` provides a made-up member. */
export const TestMode = {
  get testing(): boolean {
    return Lib.Build.get('TESTING') === true;
  },
};
