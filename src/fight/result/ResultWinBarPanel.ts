import { row } from '../../engine/ui/Group';
import { gridList } from '../../engine/ui/List';
import { progressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import type { Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { toItems } from './rewards';

const star = <const Id extends string>(id: Id) => image(id, { source: 'ui_js_xing', width: 74, height: 72 });
const bar = { width: 420, height: 30 } as const;

const ResultWinBarSkin = resultSkin(
  'ResultWinBarSkin',
  '',
  row({ gap: 10 }, star('star0'), star('star1'), star('star2')),
  image('textImg', { source: 'ui_js_shenglixiaozi' }),
  row({ gap: 16, align: 'center' }, label({ text: '城门耐久', look: 'body' }), progressBar('barLife', bar)),
  row({ gap: 16, align: 'center' }, label({ text: '击退敌军', look: 'body' }), progressBar('barMoster', bar)),
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
);

const enoughLife = 0.7;
const enoughMonsters = 0.8;

/** Stars follow from the share that is left of what was to be defended, and from the monsters beaten. */
export function countStars(hp: number | undefined, maxhp: number, count: number, total: number): number {
  const isAlive = hp !== undefined && hp / maxhp >= enoughLife;
  const isThrough = total / count >= enoughMonsters;
  return 1 + Number(isAlive) + Number(isThrough);
}

/** The end of a defence, lost or won. */
export class ResultWinBarPanel extends skinned(ResultBasePanel, ResultWinBarSkin) {
  override OnOpen(
    rewards?: Rewards,
    close?: () => void,
    hp?: number,
    maxhp = 1,
    count = 1,
    total = 1,
    isWin = false,
  ): void {
    this.closeOnTap();
    this.list.dataProvider = toItems(rewards);
    this.imgTitle.source = isWin ? 'ui_js_shengli' : 'ui_js_shibai';
    this.textImg.source = isWin ? 'ui_js_shenglixiaozi' : 'ui_js_shibaixiaozi';
    if (hp !== undefined) {
      Object.assign(this.barLife, { maximum: maxhp, value: hp });
      Object.assign(this.barMoster, { maximum: total, value: count });
    }
    const stars = countStars(hp, maxhp, count, total);
    for (const [index, picture] of [this.star0, this.star1, this.star2].entries()) picture.visible = index < stars;
    this.begin(close, 5, true);
  }
}
