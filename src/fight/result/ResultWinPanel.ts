import { group, row } from '../../engine/ui/Group';
import { gridList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { createClip } from '../../ui/widgets/clips';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import type { Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { toItems } from './rewards';

const star = <const Id extends string>(id: Id) =>
  group(id, { width: 98, height: 96 }, image({ source: 'ui_js_xing', width: 98, height: 96 }));

const ResultWinSkin = resultSkin(
  'ResultWinSkin',
  'ui_js_shengli',
  row('starGp', { gap: 10 }, star('St0'), star('St1'), star('St2')),
  label('Hurt', { look: 'heading' }),
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
);

/** A victory with stars. */
export class ResultWinPanel extends skinned(ResultBasePanel, ResultWinSkin) {
  override OnOpen(
    rewards?: Rewards,
    close?: () => void,
    stars = 0,
    _battle?: undefined,
    _isOver?: boolean,
    damage = 0,
  ): void {
    this.closeOnTap();
    this.list.dataProvider = toItems(rewards);
    this._showStars(stars);
    this.Hurt.visible = this.Hurt.includeInLayout = damage !== 0;
    this.Hurt.text = `总伤害：${damage}`;
    this.begin(close, 5, true);
  }

  private _showStars(count: number): void {
    this.starGp.visible = this.starGp.includeInLayout = count > 0;
    for (const [index, picture] of [this.St0, this.St1, this.St2].entries()) {
      picture.visible = picture.includeInLayout = index < count;
      if (index >= count) continue;
      const clip = createClip();
      clip.x = 49;
      clip.y = 48;
      clip.loadUIEft('eff_ui_shenglijiaxing');
      picture.addChild(clip);
    }
  }
}
