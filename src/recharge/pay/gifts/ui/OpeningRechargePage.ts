import type { MessageDef } from '../../../../core/events/MessageDef';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import type { Label } from '../../../../engine/ui/Label';
import type { List } from '../../../../engine/ui/List';
import { BaseView } from '../../../../ui/framework/BaseView';

/**
 * Base of the pages that reward recharging in a server's first days. `UpdateContent` runs again after each of the
 * `news`.
 */
export abstract class OpeningRechargePage extends BaseView {
  declare readonly lbTime: Label;
  declare readonly list: List;
  private readonly _rows = new ArrayCollection<unknown>();

  /** The open day from which the page is gone. */
  protected abstract get endDay(): number;
  protected abstract readonly news: readonly MessageDef[];
  abstract UpdateContent(): void;

  override OnOpen(): void {
    this.list.dataProvider = this._rows;
    for (const event of this.news) this.observe(event, () => this.UpdateContent());
    this.AddLoopTimer(1000, this._showTime);
  }

  /** The list stays where the player has scrolled to. */
  protected showRows(rows: readonly unknown[]): void {
    this._rows.replaceAll([...rows]);
  }

  private _showTime(): void {
    const days = this.endDay - (GameServer.serverOpenDay ?? 0) - 1;
    const now = GameServer.serverTimeMilli;
    const rest = new Date(now).setHours(24, 0, 0, 0) - now;
    this.lbTime.text = `活动倒计时：${Math.max(0, days)}天${DateUtils.format_12(rest, 4)}`;
  }
}
