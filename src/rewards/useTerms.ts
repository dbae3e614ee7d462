import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { TermsOfUseRecord } from './TermsOfUse';

declare module '../lib/server/useServerData' {
  interface ServerData {
    terms: TermsOfUseRecord;
  }
}

export const useTerms = () => useServerData(['terms'], () => Lib.TermsOfUse.latest());
