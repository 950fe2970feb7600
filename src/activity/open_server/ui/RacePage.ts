import { MessageDef } from '../../../core/events/MessageDef';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import type { List } from '../../../engine/ui/List';
import { BaseView } from '../../../ui/framework/BaseView';
import { type Daily, openDay, rowsOfToday } from '../today';

/** The race is on for so many days. */
const lastDay = 7;
export const isRaceOn = (): boolean => openDay() <= lastDay;

/**
 * Base of the race's pages, each with a skin made by `raceSkin`. `UpdateContent` shows them, when they have opened and
 * whenever something has changed.
 */
export class RacePage extends BaseView {
  declare readonly imgBanner: Image;
  declare readonly lbDec: Label;
  declare readonly lbDecTwo: Label;
  declare readonly lbTime: Label;
  declare readonly list: List;

  override OnOpen(): void {
    this.AddLoopTimer(1000, this._showTime);
  }

  /** Once the whole `OnOpen` has run. */
  override OnResume(): void {
    super.OnResume();
    this.follow(this.UpdateContent);
  }

  /** Hook: shows what belongs to this page. */
  UpdateContent(): void {}

  /** For a page that has nothing to show on some days: then the window closes. */
  protected closeWithout(table: Daily<unknown> | undefined): void {
    const check = () => {
      if (!rowsOfToday(table).length) this.closeParentView();
    };
    this.observe(MessageDef.GAME_SERVER_UPDATE_DAY, check);
    check();
  }

  protected showHead({ dec = '', dectwo = '' }: { dec?: string; dectwo?: string }, banner?: string): void {
    this.lbDec.text = dec;
    this.lbDecTwo.text = dectwo;
    this.imgBanner.source = banner ?? `ui_mrph_banner_${openDay()}`;
  }

  protected showRows(rows: readonly unknown[]): void {
    this.list.dataProvider = rows;
  }

  private _showTime(): void {
    const left = (GameServer.dayEndTime ?? 0) - GameServer.serverTimeMilli;
    this.lbTime.text = `剩余：${DateUtils.format_12(Math.max(0, left), 4) || '不足1分'}`;
  }
}
