import { MessageDef } from '../../../core/events/MessageDef';
import { Asked } from '../../../core/helpers/Asked';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { RankKey } from '../../../pvp/ranking/RankingModel';
import type { AscendRewardRow } from './tables';

/** The type of the gifts for stages of the god soldier. */
export const godSoldierGifts = 1;
export const takenState = 1;

/** No type has more rows than this, so that each has a place in `_claims`. */
const mostRows = 1000;

/** Gifts for the stages that the player reaches with what grows with him. */
export class AdvancedGiftModel extends BaseSystem {
  /** By type: the state of each row. */
  readonly m_RewardList = new Map<number, number[]>();
  private readonly _claims = new Asked();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_advanced_bigGift_info, ({ datas = [] }) => {
      for (const { typ = 0, reward = [] } of datas) this.m_RewardList.set(typ, [...reward]);
      GG.MessageCenter.dispatch(MessageDef.ADVANCEGIFT_INFO);
    });
  }

  override OnSocketClose(): void {
    this._claims.clear();
  }

  /** Rows count from 1. None is asked for again before the answer. */
  SendGift(type: number, index: number): void {
    const key = type * mostRows + index;
    if (this._claims.has(key)) return;
    const isSent = this.Rpc(C2sProtocol.cs_advanced_bigGift_getReward, { type, index }, (reply) => {
      this._claims.confirm(key);
      if (!reply.status) {
        GG.UserTips.InfoTip('领取失败');
        return;
      }
      const states = this.m_RewardList.get(reply.type ?? 0);
      if (states) states[index - 1] = reply.status;
      // The window may show another type by now.
      GG.MessageCenter.dispatch(MessageDef.ADVANCEGIFT_GIFT, reply.index, reply.status, reply.type);
    });
    if (isSent) this._claims.add(key);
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
