import { GG } from '../../../core/registry/GG';
import type { WarMember } from '../GuildWarModel';

/** `lianmengzhan-b` has no defender left. */
export const strongholdPicture = ({ curstar }: WarMember): string => (curstar ? 'lianmengzhan-a' : 'lianmengzhan-b');

/** Shows a stronghold before it is attacked. Those of the player's own guild can only be looked at. */
export function openStronghold({ playerid, curstar }: WarMember, rank: number, isMyGuild = false): void {
  if (!GG.GuildWarModel.IsDuringWar()) GG.UserTips.showTips('比赛已结束');
  else GG.ViewManager.open(curstar ? 'LMChallengeInfo' : 'LMChallengeInfo2', playerid, rank, isMyGuild);
}
