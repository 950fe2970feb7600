import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { TimerManager } from '../../core/timer/TimerManager';
import { NightEnum, phaseAt } from './nightPhases';

/** The clock of the night attack, and who may take part in it. */
export const NightAttackUtil = {
  /** Finds out which phase it is, and waits for the next one. */
  getNextType(): void {
    const model = GG.nightAttackModel;
    const now = GameServer.serverTime;
    model.initOpenTime();
    const { type, next, at } = phaseAt(now, model.openTime1, model.openTime2);
    Object.assign(model, { curType: type, nextType: next, nextTime: at });
    noteChange(model);
    TimerManager.ins().remove(switchPhase, NightAttackUtil);
    TimerManager.ins().doTimer((at - now) * 1000, 1, switchPhase, NightAttackUtil);
  },

  /** The server's clock may leap past the moment that the timer waits for. */
  catchUp(): void {
    const { nextTime } = GG.nightAttackModel;
    if (nextTime && nextTime <= GameServer.serverTime) switchPhase();
  },

  /** Whether the player has a guild and something left of a phase. Says what is missing. */
  checkCountByType(type: NightEnum): boolean {
    const { cCount, robCount } = GG.nightAttackModel;
    const isBoss = type === NightEnum.Boss;
    if (!GG.GangModel.HasGang()) GG.UserTips.InfoTip('请先加入联盟');
    else if ((isBoss ? cCount : robCount) > 0) return true;
    else GG.UserTips.InfoTip(isBoss ? '挑战次数不足' : '抢夺次数不足');
    return false;
  },
};

function switchPhase(): void {
  const model = GG.nightAttackModel;
  model.curType = model.nextType;
  GG.MessageCenter.dispatch(MessageDef.NIGHT_TYPE);
  NightAttackUtil.getNextType();
}
