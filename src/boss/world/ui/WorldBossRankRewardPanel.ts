/*
 * Picks one group of rewards by the age of the server and lists its rows. The groups are keyed by
 * the last day on which they hold, and _show takes the first one that has not run out.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { BaseView } from '../../../ui/framework/BaseView';
import { WorldBossRankRewardItem } from './WorldBossRankRewardItem';

const WorldBossRankRewardSkin = skin(
  'WorldBossRankRewardSkin',
  { width: rowWidth, touchEnabled: false, touchThrough: true },
  scroller({ left: 0, right: 0, top: 8, bottom: 8 }, list('list', { itemRenderer: WorldBossRankRewardItem, gap: 4 })),
);

/** What the places are worth. It depends on how long the server has been open. */
export class WorldBossRankRewardPanel extends skinned(BaseView, WorldBossRankRewardSkin) {
  static override NAME = '排行奖励';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    const groups = Object.entries(GG.Config.GlobalRankRewardConfig ?? {});
    const today = GameServer.serverOpenDay ?? 0;
    // Number keys are listed in ascending order, so the first match is the nearest last day: with
    // keys 3, 7 and 30, day 8 takes 30. Day 31 finds no group and leaves rows undefined.
    const [, rows] = groups.find(([lastDay]) => Number(lastDay) >= today) ?? [];
    this.list.dataProvider = rowsOf(rows);
  }
}
