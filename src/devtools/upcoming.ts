import type { MemberRecord, PersonalData } from '../lib/records';

declare module '../lib/Lib' {
  interface Upcoming {
    /** The member of a test build, kept on the phone. */
    Persona: { setMember(patch: MemberRecord): void; setPII(patch: PersonalData): void };
  }
}
