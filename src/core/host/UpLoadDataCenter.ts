/*
 * Turns clicks, closed windows and payment clicks into records and posts them in batches as JSON.
 * Each upload method hands `_queue` a function for its own properties, and `describe` wraps the
 * result in a snapshot of the player, server and main task at that moment, not at sending. The
 * first record of a batch starts the timer that ends in `_send`.
 */
import { sendHttp } from '../../engine/res/http';
import { clock } from '../../engine/time/clock';
import { GG } from '../registry/GG';
import { DateFormats } from '../time/DateFormats';
import { GameServer } from '../time/GameServer';
import { LocationProperty } from './LocationProperty';
import { launcher } from './launcher';
import { settings, toHttps } from './settings';

/** Milliseconds for which events are collected, to be sent in one request. */
const batchTime = 6000;

/** What the analytics read of a payment. */
export interface TrackedOrder {
  /**
   * When undefined, `order_number` is missing from the JSON that is sent.
   */
  cpNo?: string;
  goodsId: number;
  subject: string;
}

/** 2024-05-01 08:05:09 of a moment in seconds. */
function dateText(seconds: number | undefined): string {
  // A missing moment counts as 0 and so gives the start of 1970; the date parts are in the
  // device's time zone.
  const ms = (seconds ?? 0) * 1000;
  const date = new Date(ms);
  const day = [date.getMonth() + 1, date.getDate()].map(DateFormats.formatTimeNum);
  return `${[date.getFullYear(), ...day].join('-')} ${DateFormats.format_6(ms)}`;
}

function describe(event: string, properties: object): object {
  const actor = GG.actorModel;
  const task = GG.UserTask.GetMainTask();
  const { Main, WindowData } = launcher();
  return {
    '#type': 'track',
    '#event_name': event,
    '#project': 'velmar',
    '#account_id': Main.UserName,
    '#role_id': `${actor.actorID}`,
    '#time': GameServer.serverTimeMilli,
    platform_id: WindowData._GetPlatformId(),
    role_name: actor.name,
    server_origin_id: Main.mConnectServerData!.id,
    server_open_days: GameServer.serverOpenDay,
    server_open_time: dateText(GameServer.serverOpenTime),
    create_time: dateText(actor.createtime),
    current_level: actor.level,
    current_vip: actor.vipLv,
    current_svip: 0,
    current_power: actor.power,
    current_yuanbao: actor.yb,
    current_byb: actor.gold,
    current_recharge: GG.RechargeModel.getTotalMoney(),
    current_chapter: GG.UserFb.guanqiaID,
    task_id: task?.id,
    task_name: task?.cfg.name,
    app_version: LocationProperty.GetGameVer(),
    properties,
  };
}

/** Tells the analytics service what players do with offers and windows, at most one request every six seconds. */
export class UpLoadDataCenter {
  /**
   * Whenever it holds records, a timer for `_send` is running.
   */
  private static _batch: object[] = [];

  static UploadClick(windowId: number, buttonId: string): void {
    UpLoadDataCenter._queue('click', () => ({ button_id: buttonId, window_id: windowId }));
  }

  /** A window closed that was open since then, in server seconds. */
  static UploadWindow(windowId: number, openTime: number): void {
    UpLoadDataCenter._queue('window', () => ({
      window_id: windowId,
      time1: dateText(openTime),
      stay_time: GameServer.serverTime - openTime,
    }));
  }

  static UploadRecharge(order: TrackedOrder): void {
    UpLoadDataCenter._queue('recharge_click', () => ({
      order_number: order.cpNo,
      goods_id: order.goodsId,
      goods_cn_name: order.subject,
    }));
  }

  private static _queue(event: string, properties: () => object): void {
    // Checked before `properties` is called, so without an address no game state is read.
    if (!settings.analyticsServer) return;
    // An event that cannot be described, for example while no server is chosen, is logged and
    // dropped; the caller carries on.
    try {
      const record = describe(event, properties());
      // `push` returns the new length, so only the first record starts a timer. One queued 5900 ms
      // later waits just 100 ms.
      if (UpLoadDataCenter._batch.push(record) === 1) clock.after(batchTime, UpLoadDataCenter._send);
    } catch (error) {
      console.error(error);
    }
  }

  private static _send(): void {
    const body = JSON.stringify(UpLoadDataCenter._batch);
    // Emptied before sending, so that the next event gets length 1 and starts a timer of its own.
    UpLoadDataCenter._batch = [];
    sendHttp({
      url: `${toHttps(settings.analyticsServer)}/api/v1/event`,
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body,
      // A failed batch is not queued again; its events are lost.
      onError: () => console.log('upload error'),
    });
  }
}
