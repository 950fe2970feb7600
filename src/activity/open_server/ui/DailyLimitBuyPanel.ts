/*
 * Lists the goods offered today and hides the page once the day's end has passed. Heading and rows
 * come from the same rows of the day, but the list is sorted first.
 */
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { skinned } from '../../../engine/ui/skin';
import { sortGoods } from '../goods';
import { rowsOfToday } from '../today';
import { DailyLimitBuyItem } from './DailyLimitBuyItem';
import { RacePage } from './RacePage';
import { raceRows, raceSkin } from './raceSkin';

const DailyLimitBuySkin = raceSkin('DailyLimitBuySkin', raceRows(DailyLimitBuyItem));

/** The goods of the day. */
export class DailyLimitBuyPanel extends skinned(RacePage, DailyLimitBuySkin) {
  static override ICON = 'ui_mrph_xg';

  static IsShowTar(): boolean {
    const { dayEndTime } = GameServer;
    // An unknown end of the day counts as still running, and so does the exact millisecond of the
    // end.
    return dayEndTime === undefined || dayEndTime >= GameServer.serverTimeMilli;
  }

  override UpdateContent(): void {
    const goods = rowsOfToday(GG.Config.ProgressCrazynewShopConfig);
    // The heading needs a row with both texts; if none has them it gets an empty object. On a day
    // without goods the heading is left alone while the list is still emptied.
    if (goods.length) this.showHead(goods.find(({ dec, dectwo }) => dec && dectwo) ?? {});
    this.showRows(sortGoods(goods));
  }
}
