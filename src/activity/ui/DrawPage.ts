import { StringUtils } from '../../core/text/StringUtils';
import { GameServer } from '../../core/time/GameServer';
import { DurationLabel } from '../../ui/widgets/timing/DurationLabel';
import type { ActivityBaseData } from '../data/ActivityBaseData';
import { ActivityPanel } from './ActivityPanel';

/** Base of the pages of draws, and of others that count down in hours and on the last day to the second. */
export class DrawPage<Data extends ActivityBaseData> extends ActivityPanel<Data> {
  protected readonly timeColor: number = 0x58bc58;

  protected override get remainingTime(): string {
    const { endTime } = this.activity;
    const left = Math.max(0, endTime - GameServer.serverTime);
    return endTime
      ? StringUtils.addColor(DurationLabel.textOf(left, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS), this.timeColor)
      : '';
  }
}
