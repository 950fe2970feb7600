import { GG } from '../../../../core/registry/GG';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { WildReItemPanel } from './WildReItemPanel';

const WildReSkin = skin(
  'WildReSkin',
  { width: 632, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 8, right: 8, top: 8, bottom: 8 },
    list('list', { itemRenderer: WildReItemPanel, gap: 8, whenEmpty: '暂无战斗记录' }),
  ),
);

/** The battles for treasures, the last one first. */
export class WildRePanel extends skinned(BaseView, WildReSkin) {
  static override NAME = '战斗记录';
  static override TITLE = '战斗记录';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    this.list.dataProvider = GG.WildModel.recordlist;
  }
}
