import { ActNoticeType } from '../../../activity/constants/ActNoticeType';
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import type { Label } from '../../../engine/ui/Label';

/** Days, hours, minutes and seconds. */
const allUnits = 4;

/** The phase of the round that goes on, and how long it still does; `whenOver` after the last one. */
export function phaseText(whenOver: string): string {
  const { ReadyTime, GuessTime, FightTime } = GG.vlwsModel;
  const phases = [
    ['准备阶段', ReadyTime],
    ['竞猜阶段', GuessTime],
    ['战斗阶段', FightTime],
  ] as const;
  const now = GameServer.serverTime;
  const phase = phases.find(([, end]) => end > now);
  return phase ? `${phase[0]}：${DateFormats.format_16((phase[1] - now) * 1000)}` : whenOver;
}

interface OpeningParts {
  /** When the next tournament begins, and what that stands in. */
  OpenTime: Label;
  OT: DisplayObject;
  /** How things are while there is nothing to see. */
  StateDes: Label;
}

/** Tells when the next tournament begins, or how the present one stands. `during` is said while it goes on. */
export function showOpening({ OpenTime, OT, StateDes }: OpeningParts, during: string): void {
  const { vlwsModel, ActivityModel } = GG;
  const start = vlwsModel.FirstOpen() ? vlwsModel.FirstOpenTime() : vlwsModel.MatchStartTime();
  const wait = start - GameServer.serverTimeMilli;
  OT.visible = wait > 0;
  if (wait > 0) OpenTime.text = `${DateFormats.format_5(wait, allUnits)}开启`;
  const event = ActivityModel.GetActivityStateInfo(ActNoticeType.vlws);
  if (!event) return;
  const now = GameServer.serverTime;
  const isAhead = now <= event.starttime || now === event.endtime;
  OT.visible = isAhead;
  if (isAhead) {
    StateDes.text = '本次赛事暂未开启';
    OpenTime.text = DateFormats.format_16(Math.max(0, event.starttime - now) * 1000);
  } else StateDes.text = now > event.endtime ? '本次赛事已结束' : during;
}
