import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { ActivityBaseData } from '../data/ActivityBaseData';
import { ActivityPanel } from './ActivityPanel';

/** Base of the pages of shops and exchanges, which count down to the minute. */
export class TradePage<Data extends ActivityBaseData> extends ActivityPanel<Data> {
  protected override get remainingTime(): string {
    const { endTime = 0 } = this.activity ?? {};
    return endTime ? DateUtils.format_12(1000 * Math.max(0, endTime - GameServer.serverTime), 4) : '';
  }
}
