/*
 * Fills one row of a day's ranking: the place or span it covers, its rewards, and the current
 * holder with his score. `dataChanged` drives it all from the table row, asking `_player` for the
 * holder and `_valueOf` for the score line. `isTop` switches the skin to a state that hides the
 * place and holder, though their values are still worked out.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName, itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { RacePlaceRow } from '../tables';

type Ranked = Sproto['rank_data_list'];

const recharged = 29;
const medals = 3;
const left = { x: 4, width: 150, textAlign: 'center', wordWrap: false } as const;

const KaiFuJiJieRankPanelItemSkin = skin(
  'KaiFuJiJieRankPanelItemSkin',
  { width: 596, height: 138 },
  image('imgBg', { source: pictures.row, ...whole }),
  image('imgMedal', { x: 51, y: 6, width: 56, height: 56 }),
  label('lbPlace', { look: 'heading', size: 22, y: 24, ...left }),
  label('lbName', { size: 20, y: 68, ...left }),
  label('lbValue', { look: 'note', y: 98, ...left }),
  itemBaseNotName('item', { x: 166, y: 8 }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 6, x: 272, y: 8 }),
  label('lbDes', { size: 20, x: 166, y: 106, wordWrap: false }),
).withStates({
  top1: {
    imgBg: { visible: false },
    imgMedal: { visible: false },
    lbPlace: { visible: false },
    lbName: { visible: false },
    lbValue: { visible: false },
    item: { x: 0, y: 0 },
    rewards: { x: 104, y: 0 },
    lbDes: { x: 0, y: 98 },
  },
});

/** What a place of the day's ranking is worth, and who holds it; in the state `top1` only what the first is worth. */
export class KaiFuJiJieRankPanelItem extends skinned(ItemRenderer<RacePlaceRow>, KaiFuJiJieRankPanelItemSkin) {
  /**
   * Ranking 29 is scored by `count`, so 648 reads 648元; the others show `power` through
   * `overLength`. A missing figure counts as 0.
   */
  static getValue(ranking: number, { count = 0, power = 0 }: Ranked): string {
    return ranking === recharged ? `${count}元` : String(CommonUtils.overLength(power));
  }

  /**
   * Set it before the data: the skin state is invalidated in `dataChanged`, not when this field
   * changes.
   */
  isTop = false;

  protected override getSkinState(): string | undefined {
    return this.isTop ? 'top1' : super.getSkinState();
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, scope, showreward, showitem, des } = this.data;
    // [4, 10] is a span, [5] gives 5 to 5 and so counts as one place, and an empty scope gives 0
    // to 0.
    const [from = 0, to = from] = scope;
    this.invalidateState();
    this.item.data = showitem[0];
    this.rewards.dataProvider = showreward;
    this.lbDes.textFlow = TextFlowMaker.generateTextFlow(StringUtils.addColorToNumber(des, Color.YellowColor));
    // Id 2 with scope [2] gets the picture `ui_tyzy_mc2` and no text; id 3 with scope [3, 5] gets
    // 第3~5名 and no picture.
    const hasMedal = id <= medals && from === to;
    this.imgMedal.source = hasMedal ? `ui_tyzy_mc${id}` : '';
    this.lbPlace.text = hasMedal ? '' : from === to ? `第${from}名` : `第${from}~${to}名`;
    const player = this._player;
    // A span has no single holder, so its name and score stay blank; a single place that nobody
    // holds reads 暂无.
    this.lbName.text = to > from ? '' : (player?.name ?? '暂无');
    this.lbValue.text = to > from || !player ? '' : this._valueOf(player);
  }

  /**
   * The holder is found by row id, not by scope, so a single-place row needs an id equal to its
   * place. `advancedRank` serves only when no ranking of this type is stored; a stored one without
   * `datas` yields nobody.
   */
  private get _player(): Ranked | undefined {
    const { type, id } = this.data;
    const ranking = GG.RankingModel.ranks.get(type);
    return (ranking ? (ranking.datas ?? []) : GG.ActivityKaiFuModel.advancedRank)[id - 1];
  }

  private _valueOf(player: Ranked): string {
    const { type } = this.data;
    return `${GG.RankingModel.getType(type) ?? ''}:${KaiFuJiJieRankPanelItem.getValue(type, player)}`;
  }
}

export const racePlace = part(KaiFuJiJieRankPanelItem);
