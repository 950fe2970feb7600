import { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';

export type TeamMember = Sproto['team_member'];

const full = 3;

export function leaderFirst(members: readonly TeamMember[] = [], leaderid = 0): TeamMember[] {
  const leads = ({ dbid }: TeamMember) => dbid === leaderid;
  return [...members.filter(leads), ...members.filter((member) => !leads(member))];
}

/** The team in which the player is, if any. */
export class MyTeamInfo {
  leaderid = 0;
  /** What it is going to fight for. */
  level = 0;
  /** The power that others need to join. */
  needpower = 0;
  members: readonly TeamMember[] = [];

  constructor(readonly fbType: FightType) {}

  Clear(): void {
    Object.assign(this, { leaderid: 0, level: 0, needpower: 0, members: [] });
  }

  parser({ leaderid = 0, level = 0, needpower = 0, members = [] }: Sproto['sc_team_info_request']): void {
    const isNew = needpower !== this.needpower;
    Object.assign(this, { leaderid, level, needpower });
    if (isNew && this.IsMyTeam()) GG.UserTips.InfoTip('进队战力要求已改动');
    // Where they fight in turns, their order says when.
    this.members = this.fbType === FightType.TaoFaMJ ? members : leaderFirst(members, leaderid);
  }

  HasTeam(): boolean {
    return this.members.length > 0;
  }

  /** Whether the player leads it. */
  IsMyTeam(): boolean {
    return this.leaderid === GG.actorModel.actorID;
  }

  IsFull(): boolean {
    return this.members.length >= full;
  }
}
