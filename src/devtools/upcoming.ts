import type { ComponentType } from 'react';
import type { MemberRecord, PersonalData } from '../lib/records';
import type { ContestOccurrence } from '../rewards/Contests';

declare module '../lib/Lib' {
  interface Upcoming {
    /** The member of a test build, kept on the phone. */
    Persona: {
      setMember(patch: MemberRecord): void;
      setPII(patch: PersonalData): void;
      /** Counts an event for the hourly drawing and answers with the drawing. */
      hourlyPrizeStep(): ContestOccurrence;
    };
    /** Tells developers which feed they see, and who they are. */
    DevHeader: ComponentType;
  }
}
