import type { MemberRecord, PersonalData } from '../lib/records/memberRecords';
import { stripPII } from './personalData';

/** A member record as the server sends it, or what it sends in its place. */
export interface MemberReply extends MemberRecord, PersonalData {
  jwt?: string;
  error?: string;
  system_maintenance?: string;
}

/** A record that the app could not start with must never be kept: no later start would get past it. */
export function isMember(record?: MemberReply | null): record is MemberReply {
  if (!record?.id || record.guid === null) return false;
  return [record.features ?? [], record.feature_flags ?? []].every(Array.isArray);
}

export function stripSecrets(record: MemberReply & { password?: string }) {
  stripPII(record);
  delete record.jwt;
  delete record.password;
}
