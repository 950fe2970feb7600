import type { Sproto } from '../net/schema';
import { ApplicantInfo } from './ApplicantInfo';

/** A member of the guild: the fields of an applicant, and his place in the guild. */
export class GangMemberInfo extends ApplicantInfo {
  mOffice = 0;
  mContribute = 0;
  mTodayContribute = 0;

  override UpdateInfo(member: Sproto['guild_member']): void {
    super.UpdateInfo(member);
    this.mOffice = member.office ?? 0;
    this.mContribute = member.contribute ?? 0;
    this.mTodayContribute = member.todayContri ?? 0;
  }
}
