import type { GangMemberInfo } from './GangMemberInfo';

/** Sorts the members by one of their values, and among equals by their office. Answers those who are online first. */
export function orderMembers(members: GangMemberInfo[], by: 'mPower' | 'mContribute'): GangMemberInfo[] {
  members.sort((a, b) => b[by] - a[by] || b.mOffice - a.mOffice);
  const isOnline = ({ mLogoutTime }: GangMemberInfo) => mLogoutTime === 0;
  return [...members.filter(isOnline), ...members.filter((member) => !isOnline(member))];
}
