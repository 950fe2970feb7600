import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { S2cProtocol } from '../net/ids/s2c';
import type { ActNoticeType } from './constants/ActNoticeType';
import './tables';

interface Event {
  noticeid?: number;
  /** Server seconds. */
  starttime?: number;
  endtime?: number;
  type?: number;
}

const running = 1;

/** Which timed events are on. */
export class ActivityModel extends BaseSystem {
  /** Empty until the server has told. */
  protected readonly schedule = new Map<number, Event>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_announce_init, ({ list }) => {
      this.schedule.clear();
      for (const event of list ?? []) this._take(event);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_START_TIPS);
    });
    this.regNetMsg(S2cProtocol.sc_announce_update, (event) => {
      this._take(event);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_START_TIPS);
    });
  }

  CheckAcitvityOpen(type: ActNoticeType): boolean {
    const event = this.schedule.get(type);
    const notice = GG.Config.ActivityNoticeConfig?.[type];
    if (!event || !notice || !Deblocking.Check(notice.openid ?? 0, true)) return false;
    return event.type === running && (event.endtime ?? 0) > GameServer.serverTime;
  }

  private _take(event: Event): void {
    this.schedule.set(event.noticeid ?? 0, event);
  }
}
