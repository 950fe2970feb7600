import { MessageDef } from '../../../core/events/MessageDef';
import { Claims } from '../../../core/helpers/Claims';
import type { RewardEntry } from '../../../core/helpers/Util';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import './tables';

type MoonFund = Sproto['moon_reward'];

const kinds = [1, 2] as const;
export type MoonFundKind = (typeof kinds)[number];

const daysOf = (kind: number) => GG.Config.MoonRewardConfig?.[kind] ?? [];

/** What the purchase of a monthly fund brings at once. */
export const firstRewardsOf = (kind: number): readonly RewardEntry[] =>
  GG.Config.WelfareBaseConfig?.[`moonreward${kind as MoonFundKind}`] ?? [];

/** Monthly funds, which pay back day after day. */
export class JLMYModel extends BaseSystem {
  /** Those that were bought. */
  moonData: readonly MoonFund[] = [];
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_recharge_moon_reward_info, ({ moonrewards = [] }) => {
      this.moonData = moonrewards;
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.RECHARGE_MOON_REWARD);
    });
  }

  /** Takes the reward of the next day; the days come one after the other. */
  sendGetDailyReward(type: number): void {
    const { rewardcnt: before = 0 } = this.fundOf(type) ?? {};
    this._claims.send(
      `daily${type}`,
      () => this.Rpc(C2sProtocol.cs_recharge_got_moon_reward, { type }),
      () =>
        daysOf(type)
          .slice(before, this.fundOf(type)?.rewardcnt ?? 0)
          .flatMap(({ reward }) => reward),
    );
  }

  /** Takes the reward of the purchase. */
  sendGetFirstActReward(type: number): void {
    this._claims.send(
      `first${type}`,
      () => this.Rpc(C2sProtocol.cs_recharge_first_moon_reward, { type }),
      () => (this.isGet(type) ? firstRewardsOf(type) : []),
    );
  }

  fundOf(type: number): MoonFund | undefined {
    return this.moonData.find(({ itype }) => itype === type);
  }

  isHadBuy(type: number): boolean {
    return this.fundOf(type) !== undefined;
  }

  /** Whether the reward of the purchase was taken. */
  isGet(type: number): boolean {
    return this.fundOf(type)?.firstreward ?? false;
  }

  GetBuyCount(): number {
    return kinds.filter((type) => this.isHadBuy(type)).length;
  }

  /** The first fund of which a day waits. */
  getRewardTab(): number {
    return this.moonData.find(({ logincnt = 0, rewardcnt = 0 }) => logincnt > rewardcnt)?.itype ?? 1;
  }

  isRedPoint(): boolean {
    return this.moonData.some(({ itype = 0, logincnt = 0, rewardcnt = 0, firstreward }) => {
      return !firstreward || (rewardcnt < daysOf(itype).length && logincnt > rewardcnt);
    });
  }

  /** Whether the offer is still to be bought, or something is left of what was. */
  IsShow(): boolean {
    if (!this.moonData.length) return true;
    return this.moonData.some(
      ({ itype = 0, rewardcnt = 0, firstreward }) => !firstreward || rewardcnt < daysOf(itype).length,
    );
  }
}
