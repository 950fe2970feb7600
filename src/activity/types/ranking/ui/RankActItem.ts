/*
 * Draws one reward row of a race in one of two looks. Rows with an index up to 3 get a medal, the
 * holder's name and the score; later rows get the range of places they cover. The row carries just
 * config, so the holder is fetched through the activity's id from the model at each change of
 * data.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { ActivityType4Data, BandRow } from '../ActivityType4Data';
import { placeText } from './rankTexts';

const medals = 3;

const RankActItemSkin = skin(
  'RankActItemSkin',
  { width: 696, height: 116 },
  image({ source: pictures.row, ...whole }),
  image('imgMedal', { x: 18, width: 56, height: 56, verticalCenter: 0 }),
  label('lbBand', { look: 'heading', x: 24, verticalCenter: 0, wordWrap: false }),
  label('lbName', { x: 88, y: 26, maxWidth: 210, wordWrap: false }),
  label('lbValue', { look: 'number', x: 88, y: 62, width: 210, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 6, right: 16, verticalCenter: 0 }),
);

/** Some places of a race, what they are worth, and who holds one of the first three. */
export class RankActItem extends skinned(ItemRenderer<BandRow>, RankActItemSkin) {
  protected override dataChanged(): void {
    const { id, index, scope, reward } = this.data;
    const data = GG.NewActivityModel.GetActivityDataById(id) as ActivityType4Data;
    // A scope with a single number counts as one place: [5] reads as 第5名, like [5, 5], while [4,
    // 10] reads as 第4~10名.
    const [first = 0, last = first] = scope;
    // For a medal row the index doubles as the place that is looked up, so rows 1 to 3 have to
    // stand for places 1 to 3.
    const hasMedal = index <= medals;
    // Each part is set in both looks, emptied where it is not used, so nothing stays behind when
    // the renderer is given another row.
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${index}` : '';
    this.lbBand.text = hasMedal ? '' : `第${first === last ? first : `${first}~${last}`}名`;
    this.lbName.text = hasMedal ? data.GetNameByRankText(data.GetRankData(index)) : '';
    this.lbValue.textFlow = TextFlowMaker.generateTextFlow(hasMedal ? placeText(data, index) : '');
    this.rewards.dataProvider = reward;
  }
}
