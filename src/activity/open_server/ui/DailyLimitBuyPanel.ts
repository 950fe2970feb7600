import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { skinned } from '../../../engine/ui/skin';
import { sortGoods } from '../goods';
import type { RaceGoodsRow } from '../tables';
import { rowsOfToday } from '../today';
import { DailyLimitBuyItem } from './DailyLimitBuyItem';
import { RacePage } from './RacePage';
import { raceRows, raceSkin } from './raceSkin';

const DailyLimitBuySkin = raceSkin('DailyLimitBuySkin', raceRows(DailyLimitBuyItem));

/** The goods of the day. They stay as they were for as long as the page is open. */
export class DailyLimitBuyPanel extends skinned(RacePage, DailyLimitBuySkin) {
  static override ICON = 'ui_mrph_xg';
  private _goods: readonly RaceGoodsRow[] = [];

  static IsShowTar(): boolean {
    const { dayEndTime } = GameServer;
    return dayEndTime === undefined || dayEndTime >= GameServer.serverTimeMilli;
  }

  override OnOpen(): void {
    super.OnOpen();
    this._goods = rowsOfToday(GG.Config.ProgressCrazynewShopConfig);
  }

  override UpdateContent(): void {
    if (this._goods.length) this.showHead(this._goods.find(({ dec, dectwo }) => dec && dectwo) ?? {});
    this.showRows(sortGoods(this._goods));
  }
}
