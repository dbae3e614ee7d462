import { Lib } from '../Lib';

/** In test builds the phone counts days on demand, and `Persona` keeps the record of a made-up member. */
export const TestMode = {
  get testing(): boolean {
    return Lib.Build.get('TESTING') === true;
  },
};
