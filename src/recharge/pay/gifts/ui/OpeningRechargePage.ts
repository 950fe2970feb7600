import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import type { Label } from '../../../../engine/ui/Label';
import type { List } from '../../../../engine/ui/List';
import { BaseView } from '../../../../ui/framework/BaseView';

/** Base of the pages that reward recharging in a server's first days. */
export abstract class OpeningRechargePage extends BaseView {
  declare readonly lbTime: Label;
  declare readonly list: List;

  /** The open day from which the page is gone. */
  protected abstract get endDay(): number;
  abstract UpdateContent(): void;

  override OnOpen(): void {
    this.follow(this.UpdateContent);
    this.AddLoopTimer(1000, this._showTime);
  }

  private _showTime(): void {
    const days = this.endDay - (GameServer.serverOpenDay ?? 0) - 1;
    const now = GameServer.serverTimeMilli;
    const rest = new Date(now).setHours(24, 0, 0, 0) - now;
    this.lbTime.text = `活动倒计时：${Math.max(0, days)}天${DateUtils.format_12(rest, 4)}`;
  }
}
