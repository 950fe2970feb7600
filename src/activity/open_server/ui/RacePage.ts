import { MessageDef } from '../../../core/events/MessageDef';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import type { List } from '../../../engine/ui/List';
import { BaseView } from '../../../ui/framework/BaseView';
import { openDay } from '../today';

/** The race is on for so many days. */
const lastDay = 7;
export const isRaceOn = (): boolean => openDay() <= lastDay;

/** Base of the race's pages, each with a skin made by `raceSkin`. `UpdateContent` runs again after each news. */
export class RacePage extends BaseView {
  declare readonly imgBanner: Image;
  declare readonly lbDec: Label;
  declare readonly lbDecTwo: Label;
  declare readonly lbTime: Label;
  declare readonly list: List;
  private readonly _rows = new ArrayCollection<unknown>();

  override OnOpen(): void {
    this.list.dataProvider = this._rows;
    for (const event of this.news) this.observe(event, () => this.UpdateContent());
    this.AddLoopTimer(1000, this._showTime);
  }

  /** Hook: the frame calls it when the page is shown. */
  UpdateContent(): void {}

  /** Hook: after which events the page may show something else. */
  protected get news(): readonly MessageDef[] {
    return [
      MessageDef.ACTIVITY_ADVANCED_INFO,
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.ACTIVITY_ADVANCED_ICON_SHOW,
    ];
  }

  protected showHead({ dec = '', dectwo = '' }: { dec?: string; dectwo?: string }, banner?: string): void {
    this.lbDec.text = dec;
    this.lbDecTwo.text = dectwo;
    this.imgBanner.source = banner ?? `ui_mrph_banner_${openDay()}`;
  }

  /** The list stays where the player has scrolled to. */
  protected showRows(rows: readonly unknown[]): void {
    this._rows.replaceAll([...rows]);
  }

  private _showTime(): void {
    const left = (GameServer.dayEndTime ?? 0) - GameServer.serverTimeMilli;
    this.lbTime.text = `剩余：${DateUtils.format_12(Math.max(0, left), 4) || '不足1分'}`;
  }
}
