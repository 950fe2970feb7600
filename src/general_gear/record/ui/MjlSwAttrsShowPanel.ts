import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { FameRow } from '../tables';
import { fullText, showAttributes } from './recordParts';

const MjlSwAttrItemSkin = skin(
  'MjlSwAttrItemSkin',
  { width: 548, height: 104 },
  image({ source: pictures.row, ...whole }),
  label('labFame', { x: 20, y: 14, wordWrap: false }),
  row('gpAttrs', { x: 20, y: 50, gap: 16 }),
);

/** A level of fame; green once it is reached. */
class MjlSwAttrItem extends skinned(ItemRenderer<FameRow>, MjlSwAttrItemSkin) {
  protected override dataChanged(): void {
    const { totalfame, fameatter } = this.data;
    const isReached = GG.MingjiangluModel.swNum >= totalfame;
    this.labFame.text = `名将声望达到${totalfame}激活`;
    this.labFame.textColor = isReached ? Color.Green : Color.White1Color;
    showAttributes(this.gpAttrs, fameatter, isReached);
  }
}

const MjlSWAttrsSkin = popupSkin(
  'MjlSWAttrsSkin',
  { title: '声望加成', gap: 16 },
  label('labFame', { wordWrap: false }),
  group({ width: 548, height: 640 }, scroller(whole, list('list', { itemRenderer: MjlSwAttrItem, gap: 8 }))),
);

/** What each level of fame gives. */
export class MjlSwAttrsShowPanel extends skinned(PopupView, MjlSWAttrsSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const levels = rowsOf(GG.Config.PetMjFameproConfig);
    this.list.dataProvider = levels;
    this.follow(() => {
      const { swNum } = GG.MingjiangluModel;
      const next = levels.find(({ totalfame }) => totalfame > swNum);
      const text = `当前名将声望：${StringUtils.addColor(swNum, Color.Green)},达到${next?.totalfame}激活下级声望`;
      this.labFame.textFlow = TextFlowMaker.generateTextFlow(GG.MingjiangluModel.isMaxSw() ? fullText : text);
    });
  }
}
