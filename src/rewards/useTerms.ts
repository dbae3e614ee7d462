import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/useServerData';
import type { TermsOfUseRecord } from './TermsOfUse';

declare module '../lib/useServerData' {
  interface ServerData {
    terms: TermsOfUseRecord;
  }
}

/** What the member agrees to with the first order. */
export const useTerms = () => useServerData(['terms'], () => Lib.TermsOfUse.latest());
