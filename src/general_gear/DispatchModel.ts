/*
 * Keeps the player's intelligence and errands as the server last sent them, and announces when a
 * reward becomes ready. Each init message replaces both fields, dispatches the update and then
 * decides whether a timer must watch the clock. The timer is removed at its first announcement,
 * and only another init message starts it again.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { ask } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { GameServer } from '../core/time/GameServer';
import { TimerManager } from '../core/timer/TimerManager';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ViewIndexDef } from '../ui/navigation/constants/ViewIndexDef';
import './tables';

type Task = Sproto['herodispatch_task'];

const running = 1;

/** Errands for generals. */
export class DispatchModel extends BaseSystem {
  /** What the player has of intelligence. */
  curIntellVal = 0;
  taskList: readonly Task[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_herodispatch_init, ({ intelligence = 0, taskList = [] }) => {
      this.curIntellVal = intelligence;
      this.taskList = taskList;
      GG.MessageCenter.dispatch(MessageDef.HERO_DISPATCH_DATAUPDATE);
      this._waitForReward();
    });
  }

  /** Whether an errand can be paid for, or is done. */
  CheckIsRed(): boolean {
    // Only an errand whose status is 0 or absent can be paid for. A missing cost becomes Infinity
    // and is out of reach; a cost of 30 is payable with exactly 30.
    const isPayable = ({ taskId = 0, status }: Task) =>
      !status && (GG.Config.TaskDispatchConfig?.[taskId]?.cost ?? Infinity) <= this.curIntellVal;
    return this.taskList.some(isPayable) || this.CheckIsCanGetReward();
  }

  CheckIsCanGetReward(): boolean {
    return this.taskList.some(
      ({ status, finishTime = 0 }) => status === running && finishTime <= GameServer.serverTime,
    );
  }

  /** Errands end without a message. */
  private _waitForReward(): void {
    // The timer of an earlier message may still be running, so it goes first.
    TimerManager.ins().remove(this._checkReward, this);
    const isWaiting = this.taskList.some(({ status }) => status === running);
    // While something can already be paid for or collected, the mark is due anyway and no timer is
    // needed.
    if (isWaiting && !this.CheckIsRed()) TimerManager.ins().doTimer(1000, 0, this._checkReward, this);
  }

  private _checkReward(): void {
    if (!this.CheckIsCanGetReward()) return;
    TimerManager.ins().remove(this._checkReward, this);
    GG.MessageCenter.dispatch(MessageDef.HERO_DISPATCH_REDPOINT);
  }

  /** Before idle income is taken: asks first when intelligence would be lost, and offers to use it. */
  ShowDispatchTips(action: () => void, owner?: unknown): void {
    const { intelligencemax = Infinity, tips = '' } = GG.Config.DispatchBaseConfig ?? {};
    // With a maximum of 100, 99 runs the action at once and 100 asks; without a configured maximum
    // it never asks.
    if (this.curIntellVal < intelligencemax) {
      action.call(owner);
      return;
    }
    ask({
      text: StringUtils.FormatS(tips, this.curIntellVal, intelligencemax),
      cancelLabel: '前往巡察',
      onConfirm: () => action.call(owner),
      // Cancelling leaves the action undone.
      onCancel: () => GG.ViewManager.Guide(ViewIndexDef.TYPE_80014),
    });
  }
}
