import { MessageDef } from '../../../core/events/MessageDef';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { RankKey } from '../../../pvp/ranking/RankingModel';
import type { AscendRewardRow } from './tables';

/** The type of the gifts for stages of the god soldier. */
export const godSoldierGifts = 1;
export const takenState = 1;

/** Gifts for the stages that the player reaches with what grows with him. */
export class AdvancedGiftModel extends BaseSystem {
  /** By type: the state of each row. */
  readonly m_RewardList = this.perSignIn(new Map<number, number[]>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_advanced_bigGift_info, ({ datas = [] }) => {
      for (const { typ = 0, reward = [] } of datas) this.m_RewardList.set(typ, [...reward]);
      GG.MessageCenter.dispatch(MessageDef.ADVANCEGIFT_INFO);
    });
  }

  /** Rows count from 1. */
  SendGift(type: number, index: number): void {
    this.Rpc(C2sProtocol.cs_advanced_bigGift_getReward, { type, index }, (reply) => {
      if (!reply.status) {
        GG.UserTips.InfoTip('领取失败');
        return;
      }
      const states = this.m_RewardList.get(type) ?? [];
      states[index - 1] = reply.status;
      this.m_RewardList.set(type, states);
      // The window may show another type by now.
      GG.MessageCenter.dispatch(MessageDef.ADVANCEGIFT_GIFT, reply.index ?? 0, reply.status, reply.type ?? 0);
    });
  }

  rowsOf(type: number): readonly AscendRewardRow[] {
    return GG.Config.AscendRewardConfig?.[type] ?? [];
  }

  stateOf({ type, id }: AscendRewardRow): number {
    return this.m_RewardList.get(type)?.[id - 1] ?? 0;
  }

  /** The stage that counts for a type. */
  GetLv(type: number): number {
    return type === godSoldierGifts ? GG.RoleGodSoldierModel.GetRoleGSStage() : 0;
  }

  /** Whether a gift of the type, or of any, waits. */
  DoRedPoint(type = -1): boolean {
    const types = type === -1 ? this._types : [type];
    return types.some((one) => {
      const stage = this.GetLv(one);
      return this.rowsOf(one).some((row) => row.progress <= stage && this.stateOf(row) !== takenState);
    });
  }

  getKeyItemData(): RankKey[] {
    return this._types.map((type) => ({ type, name: this.rowsOf(type)[0]?.bottonname ?? '', notRank: true }));
  }

  private get _types(): number[] {
    return Object.keys(GG.Config.AscendRewardConfig ?? {}).map(Number);
  }
}
