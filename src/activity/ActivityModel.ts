import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { GameMapChildType, mapHost } from '../ui/framework/mapHost';
import type { WindowName } from '../ui/framework/windows';
import type { ActNoticeType } from './constants/ActNoticeType';
import './tables';

/** An announced event whose time has come stays `waiting` until the server says that it runs. */
export enum EventState {
  waiting = 0,
  running = 1,
}

export interface TimedEvent {
  noticeid: number;
  /** Server seconds. */
  starttime: number;
  endtime: number;
  type: EventState;
}

/** Which timed events are on, and which are announced. */
export class ActivityModel extends BaseSystem {
  /** Timed events by `ActNoticeType`; empty until the server has sent them. */
  readonly activityIconDataList = new Map<number, TimedEvent>();
  /** Other events that can be entered, by number: whether each is open. */
  readonly activityList = new Map<number, boolean>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_announce_init, ({ list }) => {
      this.activityIconDataList.clear();
      for (const event of list ?? []) this._take(event);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_START_TIPS);
    });
    this.regNetMsg(S2cProtocol.sc_announce_update, (event) => {
      this._take(event);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_START_TIPS);
    });
    this.regNetMsg(S2cProtocol.sc_announce_notice, ({ noticeid }) => this._notify('ActivityNoticeTipsPanel', noticeid));
    this.regNetMsg(S2cProtocol.sc_announce_start, ({ noticeid }) => {
      // Otherwise the older notice would reappear when this one closes.
      const announced = GG.ViewManager.getView('ActivityNoticeTipsPanel')?.noticeid;
      if (announced === noticeid) GG.ViewManager.close('ActivityNoticeTipsPanel');
      this._notify('ActivityStartTipsPanel', noticeid);
    });
    this.regNetMsg(S2cProtocol.sc_announce_hall, ({ activitys }) => {
      this.activityList.clear();
      for (const { activity = 0, isopen = false } of activitys ?? []) this.activityList.set(activity, isopen);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_LIST_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_announce_msg, ({ activity = 0 }) => {
      if (this.activityList.get(activity)) GG.MessageCenter.dispatch(MessageDef.ACTIVITY_OPEN_UPDATE, activity);
    });
  }

  CheckAcitvityOpen(type: ActNoticeType): boolean {
    return this._isUnlocked(type) && this._isRunning(type);
  }

  /** Whether its icon shows a countdown. */
  CheckIsActivityShowBtn(type: ActNoticeType): boolean {
    return this.CheckIsWaitOpen(type) || this._isRunning(type);
  }

  CheckIsWaitOpen(type: ActNoticeType): boolean {
    const event = this.activityIconDataList.get(type);
    return event?.type === EventState.waiting && event.starttime > GameServer.serverTime;
  }

  /** The event as it was announced last, also when it is over. */
  GetActivityStateInfo(type: ActNoticeType): TimedEvent | undefined {
    return this.activityIconDataList.get(type);
  }

  /** Asks to take part in an event that is on. */
  sendActivityEnter(activity: number): void {
    this.Rpc(C2sProtocol.cs_announce_enter, { activity });
  }

  /** Asks for what can be entered. */
  sendActivityList(): void {
    this.Rpc(C2sProtocol.cs_announce_hall);
  }

  /** Asks for the schedule. */
  sendActivityInfoReq(): void {
    this.Rpc(C2sProtocol.cs_announce_info_req);
  }

  /** Shows no notice in a battle or another event, nor for a function that is still locked. */
  private _notify(window: WindowName, noticeid = 0): void {
    const isBusy = GG.getFightModel()?.isInMap() || mapHost().getCurMap() === GameMapChildType.Activity;
    if (isBusy || GG.ViewManager.isShow(window)) return;
    if (this._isUnlocked(noticeid)) GG.ViewManager.open(window, { noticeid });
  }

  private _isUnlocked(type: ActNoticeType): boolean {
    const notice = GG.Config.ActivityNoticeConfig?.[type];
    return notice !== undefined && Deblocking.Check(notice.openid ?? 0, true);
  }

  private _isRunning(type: ActNoticeType): boolean {
    const event = this.activityIconDataList.get(type);
    return event?.type === EventState.running && event.endtime > GameServer.serverTime;
  }

  private _take({ noticeid = 0, starttime = 0, endtime = 0, type = 0 }: Partial<TimedEvent>): void {
    this.activityIconDataList.set(noticeid, { noticeid, starttime, endtime, type });
  }
}
