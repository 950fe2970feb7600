import type { Table } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { TimerManager } from '../core/timer/TimerManager';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';

interface PosterRow {
  /** Its own id, and that of the function that it advertises. */
  iconid: number;
  /** How often the server counts a tap until the poster is through; 0 if it does not count. */
  num: number;
  /** 1 for posters that one tap puts away, until they are chosen anew. */
  round?: number;
  /** Seconds after which it is due, and which of several comes first. */
  time: number;
  index: number;
  /** Seconds on screen. */
  showtime: number;
  /** The picture, and the go-to id behind it. */
  ggt: string;
  id: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    GgtConfig: Table<PosterRow>;
  }
}

const firstRecharge = 1093;
const { LEVEL_CHANGE, RECHARGE_FIRST_UPDATE, ACTIVITY_UPDATE, GAME_SERVER_UPDATE_DAY } = MessageDef;

/** Posters that advertise functions: which may be shown, and when the next one is due. The city shows them. */
export class adModel extends BaseSystem {
  /** Taps that the server has counted, by poster. */
  private readonly dataList = new Map<number, number>();
  /** The posters that may be shown. */
  private readonly confDataList = new Map<number, PosterRow>();
  /** The seconds until the next poster are counted; `showTime` is how many have passed. */
  private isTiming = false;
  private showTime = 0;
  /** The poster that is due or shown, and the seconds that it had left when its screen closed. */
  private currentId = 0;
  private lifeTime = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_openfunc_poster_info, ({ posters = [] }) => {
      this.dataList.clear();
      for (const { id = 0, showcnt = 0 } of posters) this.dataList.set(id, showcnt);
      this.confDataList.clear();
      this._choose();
      for (const event of [LEVEL_CHANGE, RECHARGE_FIRST_UPDATE, ACTIVITY_UPDATE, GAME_SERVER_UPDATE_DAY]) {
        GG.MessageCenter.addListener(event, this._choose, this);
      }
      TimerManager.ins().remove(this._tick, this);
      this.isTiming = false;
      this.currentId = 0;
    });
  }

  override OnSocketClose(): void {
    TimerManager.ins().remove(this._tick, this);
    GG.MessageCenter.removeAll(this);
  }

  /** A screen for posters opened. Answers the one that it was showing when it closed. */
  continueShowTime(): { lifeTime: number; id: number } | undefined {
    if (this.isTiming) TimerManager.ins().doTimer(1000, 0, this._tick, this);
    else if (this.currentId) return { lifeTime: this.lifeTime, id: this.currentId };
    else this._restart();
    return undefined;
  }

  /** The screen closed, with so many seconds left for its poster. */
  suspendShowTime(seconds = 0): void {
    if (this.isTiming) TimerManager.ins().remove(this._tick, this);
    this.lifeTime = seconds;
  }

  /** The poster was seen long enough. */
  endTime(_id: number): void {
    this.currentId = this.lifeTime = 0;
    this._restart();
  }

  /** A poster was tapped whose taps the server does not count. */
  adClickRecord(id: number): void {
    const row = this.confDataList.get(id);
    if (!row) return;
    if (row.round === 1) this.confDataList.delete(id);
    this.endTime(id);
  }

  /** One was tapped whose taps it counts. */
  sendClick(id: number): void {
    this.Rpc(C2sProtocol.cs_openfunc_click_poster, { id }, ({ ret }) => {
      if (ret) this.dataList.set(id, this._tapsOf(id) + 1);
      if (this._isThrough(this.confDataList.get(id))) this.confDataList.delete(id);
      this.endTime(id);
    });
  }

  private _tapsOf(id: number): number {
    return this.dataList.get(id) ?? 0;
  }

  private _isThrough(row: PosterRow | undefined): boolean {
    return row !== undefined && row.num > 0 && this._tapsOf(row.iconid) >= row.num;
  }

  /** Posters for open functions. The one for the first recharge goes with it. */
  private _choose(): void {
    for (const row of Object.values(GG.Config.GgtConfig ?? {})) {
      const { iconid } = row!;
      const isWanted = iconid !== firstRecharge || GG.RechargeModel.getTotalMoney() <= 0;
      if (!isWanted) this.confDataList.delete(iconid);
      else if (Deblocking.IsDeblocking(iconid) && !this._isThrough(row)) this.confDataList.set(iconid, row!);
    }
  }

  private _restart(): void {
    if (this.isTiming || !this.confDataList.size) return;
    this.isTiming = true;
    this.showTime = 0;
    TimerManager.ins().doTimer(1000, 0, this._tick, this);
  }

  private _tick(): void {
    this.showTime++;
    const due = [...this.confDataList.values()].filter(({ time }) => time <= this.showTime);
    if (!due.length) return;
    const next = due.reduce((first, row) => (row.index < first.index ? row : first));
    TimerManager.ins().remove(this._tick, this);
    this.isTiming = false;
    this.currentId = next.iconid;
    GG.MessageCenter.dispatch(MessageDef.SPECIAL_AD_SHOW, next.iconid, next.showtime);
  }
}
