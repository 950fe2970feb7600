import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { DailyConst } from '../../DailyConst';
import type { DailyBonusBand } from '../../tables';

const DailyPeaceItemSkin = skin(
  'DailyPeaceItemSkin',
  { width: 692, height: 156 },
  image({ source: pictures.row, ...whole }),
  label('labText', { look: 'heading', x: 22, y: 14, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 22, y: 50 }),
  dottedButton('btnTake', { label: '领 取', right: 18, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 34, verticalCenter: 0 }),
);

/** The row of this number is about waves, the others about teams. */
const waves = 2;

export class DailyPeaceItem extends skinned(ItemRenderer<DailyBonusBand>, DailyPeaceItemSkin) {
  protected override dataChanged(): void {
    const { id, target, reward, itemid } = this.data;
    this.labText.text = id === waves ? `野外遇怪${target}波奖励` : `通关任意组队副本${target}次`;
    this.list.dataProvider = itemid;
    const isTaken = GG.DailyModel.HasGainedPeaceReward(reward);
    this.imgTaken.visible = isTaken;
    this.btnTake.visible = !isTaken;
    this.btnTake.redPoint.visible = !isTaken && GG.DailyModel.IsPeaceTargetDone(target);
  }

  protected override addEvents(): void {
    this.AddClick(this.btnTake, () => {
      const { target, reward } = this.data;
      if (GG.DailyModel.IsPeaceTargetDone(target)) GG.DailyModel.SendGainAward(DailyConst.TYPE_PEACE, reward);
      else GG.UserTips.showTips('目标未达成，不可领取！');
    });
  }
}
