import type { MemberRecord, PersonalData } from '../lib/records/memberRecords';
import { stripPII } from './personalData';

/** The response to requests for a member's record: the record, or an error. */
export interface MemberReply extends MemberRecord, PersonalData {
  jwt?: string;
  error?: string;
  system_maintenance?: string;
}

/** Whether the app can start with this record. Any other must not be stored: no later start would succeed. */
export const isMember = (record?: MemberReply | null): record is MemberReply =>
  Boolean(record?.id) && record?.guid !== null;

export function stripSecrets(record: MemberReply & { password?: string }) {
  stripPII(record);
  delete record.jwt;
  delete record.password;
}
