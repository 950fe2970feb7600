import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const medals = 3;
const column = { verticalCenter: 0, wordWrap: false } as const;

const AnswerRankItemSkin = skin(
  'AnswerRankItemSkin',
  { width: 580, height: 92 },
  image({ source: pictures.row, ...whole }),
  group(
    { left: 0, width: 72, top: 0, bottom: 0 },
    image('imgMedal', { width: 48, height: 48, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, ...column }),
  ),
  label('lbName', { x: 72, maxWidth: 170, ...column }),
  label('lbPoint', { look: 'outlined', horizontalCenter: -12, ...column }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 6, right: 8, verticalCenter: 0, scaleX: 0.84, scaleY: 0.84 }),
);

/** A player in the quiz, his points, and what his place is worth. */
export class AnswerRankItem extends skinned(ItemRenderer<Sproto['answer_rank']>, AnswerRankItemSkin) {
  protected override dataChanged(): void {
    const { name = '', point } = this.data ?? {};
    const place = this.itemIndex + 1;
    const hasMedal = place <= medals;
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.lbPlace.text = hasMedal ? '' : String(place);
    this.lbName.text = name;
    this.lbPoint.text = point ? String(point) : '';
    this.list.dataProvider = GG.AnswerManage.GetRewardByRank(place);
  }
}
