import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { FuliState } from '../welfare/FuliState';
import './tables';

type HostReward = 'sharereward' | 'followreward' | 'storereward' | 'verified' | 'bindingphone';

/** A number that rises when the reward was given. */
const given: Readonly<Record<HostReward, (welfare: FuliState) => number>> = {
  sharereward: ({ sharecnt }) => -sharecnt,
  followreward: ({ followwx }) => followwx,
  storereward: ({ collect }) => collect,
  verified: ({ FuliData }) => FuliData.RealNameAuth,
  bindingphone: ({ FuliData }) => FuliData.BindPhone,
};

/** Shows what the player gets for something that he did outside the game, once the server's news prove it. */
export class HostGains {
  /** Of the rewards that were asked for, that number by then. */
  private readonly _asked = new Map<HostReward, number>();

  constructor(private readonly _welfare: FuliState) {
    for (const news of [MessageDef.SHARE_FOCUSE_INFO, MessageDef.FULI_GET_GIFT_SUCCEED]) {
      GG.MessageCenter.addListener(news, this._check, this);
    }
  }

  ask(reward: HostReward): void {
    this._asked.set(reward, given[reward](this._welfare));
  }

  private _check(): void {
    for (const [reward, before] of this._asked) {
      if (given[reward](this._welfare) <= before) continue;
      this._asked.delete(reward);
      GG.UserTips.showGetRewardTips(GG.Config.WelfareBaseConfig?.[reward]);
    }
  }
}
