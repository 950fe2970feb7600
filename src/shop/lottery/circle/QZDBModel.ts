import { rowsOf } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { WheelDraw } from '../WheelDraw';
import '../../schema';
import '../../tables';

/** The circle of prizes, and the rewards for what was spent in a week. */
export class QZDBModel extends BaseSystem {
  /** The token for a draw. */
  readonly costID = 8001;
  /** Places whose prizes were won, from 1, and the place of the last one. */
  drawlist: readonly number[] = [];
  drawId = 0;
  /** How many draws that took; -1 until the server has told. */
  drawCount = -1;
  /** Ingots that were spent this week, and the rewards for them that were taken. */
  consume = 0;
  rewards: readonly number[] = [];
  /** The day of the server with which the week ends. */
  resetDay = 0;
  readonly draw = new WheelDraw(() => this.sendReward());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_luck_circle_draw_info, (push) => {
      this._take(push);
      GG.MessageCenter.dispatch(MessageDef.QZDB_INITINFO);
    });
    this.regNetMsg(S2cProtocol.sc_luck_circle_draw_ret, (push) => {
      this._take(push);
      this.drawId = push.drawid ?? 0;
      this.draw.answered();
      GG.MessageCenter.dispatch(MessageDef.QZDB_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_luck_circle_consume_info, ({ consume = 0, rewards = [], resetday = 0 }) => {
      Object.assign(this, { consume, rewards, resetDay: resetday });
      GG.MessageCenter.dispatch(MessageDef.QZDB_UPDATE_WEEK);
    });
  }

  /** What the next draw costs; nothing before the server has told, and after the last one. */
  get cost(): Cost | undefined {
    return GG.Config.CircleDrawConfig?.[this.drawCount]?.cost[0];
  }

  sendDraw(): void {
    if (this.Rpc(C2sProtocol.cs_luck_circle_draw)) this.draw.begin();
  }

  /** Claims the prize of the last draw, and shows it. `draw` knows when. */
  sendReward(): void {
    this.Rpc(C2sProtocol.cs_luck_got_circle_draw_reward);
    const prize = GG.Config.CircleDrawRewardConfig?.[this.drawId]?.item;
    if (prize) GG.UserTips.showGetRewardTips(prize);
  }

  /** Takes a reward for what was spent. */
  sendGetReward(index: number): void {
    this.Rpc(C2sProtocol.cs_luck_circle_consume, { index }, (reply) => {
      if (!reply?.ret) return;
      this.rewards = [...this.rewards, index];
      GG.MessageCenter.dispatch(MessageDef.QZDB_UPDATE_WEEK);
    });
  }

  remainCount(): number {
    return rowsOf(GG.Config.CircleDrawRewardConfig).length - this.drawlist.length;
  }

  isDrawRedPoint(): boolean {
    const { cost } = this;
    return cost !== undefined && GG.UserBag.GetCount(this.costID) >= cost.count;
  }

  isWeekRedPoint(): boolean {
    return rowsOf(GG.Config.CircleDrawConsumeConfig).some(
      ({ index, consume }) => this.consume >= consume && !this.rewards.includes(index),
    );
  }

  private _take({ drawlist = [], drawcnt = 0 }: Sproto['sc_luck_circle_draw_info_request']): void {
    this.drawlist = drawlist;
    this.drawCount = drawcnt;
  }
}
