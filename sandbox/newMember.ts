import { randomUUID } from 'node:crypto';
import type { FeatureFlag, PersonalData } from '../src/lib/records';
import type { KnownRecord } from './world';

/** "settled" has been through the setup and sees the tabs at once; "new" has it all to come. */
export type MemberKind = 'settled' | 'new';

export function newRecord(kind: MemberKind, id: number): KnownRecord {
  const now = new Date().toISOString();
  return {
    id,
    member_id: id,
    player_id: id + 3_000_000,
    guid: randomUUID(),
    points: kind === 'settled' ? 61_250 : 0,
    redemption_count: 0,
    created_at: now,
    player_created_at: now,
    gender: kind === 'settled' ? 'female' : null,
    birth_year: kind === 'settled' ? 1990 : null,
    phone_verification_status: kind === 'settled' ? 'verified' : 'no_phone_number',
    feature_flags: flags(kind),
  };
}

export function newPersonalData(_kind: MemberKind): PersonalData {
  return {};
}

function flags(kind: MemberKind): FeatureFlag[] {
  return Object.entries({
    home_feed: kind === 'settled' ? 'feed7' : 'feed8',
    onboarding_sub_feed: kind === 'settled' ? '2' : '10',
    skip_onboarding_prize: kind === 'settled',
    demographics_question_tile: kind === 'settled' ? 'hidden' : 'visible',
  }).map(([name, value]) => ({ name, value }));
}
