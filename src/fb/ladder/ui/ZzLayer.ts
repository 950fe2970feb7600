import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { NightAttackPanel } from '../../event/ui/night/NightAttackPanel';
import { RedCliffMainPanel } from '../../pass/ui/redCliff/RedCliffMainPanel';
import { SCYWPanel } from './drill/SCYWPanel';
import { GGZJPanel } from './heaven/GGZJPanel';
import { BookTowerPanel } from './towers/BookTowerPanel';
import { ZhuanZhiTowerPanel } from './towers/ZhuanZhiTowerPanel';

/** Where the player goes to war: ways up, floor by floor, and what comes at its time. */
export class ZzLayer extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => [
    ...tabsOf(GGZJPanel, NightAttackPanel, SCYWPanel, 'GcldPanel'),
    ...tabsOf(BookTowerPanel, ZhuanZhiTowerPanel, RedCliffMainPanel),
  ];

  /** Pages whose battles go on by themselves may be told to begin, or to stop with 0. */
  override OnOpen(tab?: number, auto?: number): void {
    this.showPages(tab, auto);
  }
}
