import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';

/** How active the player was for the guild. */
export class GangProtectorInfo {
  todayActive = 0;
  totalActive = 0;
  /** The level that he has reached by it. */
  protectorLv = 0;
  lvreward = 0;
  /** Bits of the day's boxes that he has not taken yet (`isMarked`). */
  rewardMark = 0;
  weekActive = 0;

  parser(message: Sproto['sc_guild_protector_info_request']): void {
    if (message.addvalue) GG.UserTips.InfoTip(`联盟活跃值+${message.addvalue}`);
    this.todayActive = message.todayActive ?? 0;
    this.totalActive = message.totalActive ?? 0;
    this.protectorLv = message.protectorLv ?? 0;
    this.lvreward = message.lvreward ?? 0;
    this.rewardMark = message.rewardMark ?? 0;
    this.weekActive = message.weekActive ?? 0;
  }
}
