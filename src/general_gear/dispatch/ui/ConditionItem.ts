import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { ConditionRow } from '../DispatchModel';
import { ConditionType } from '../matching';

const campPictures: Readonly<Record<number, string>> = {
  1: 'xcsf_rwxq_shu',
  2: 'xcsf_rwxq_wu',
  3: 'xcsf_rwxq_wei',
  4: 'xcsf_rwxq_qun',
  5: 'xcsf_rwxq_shen',
};

const ConditionItemSkin = skin(
  'ConditionItemSkin',
  { width: 64, height: 64 },
  image('gradeImg', { width: 56, height: 56, horizontalCenter: 0, verticalCenter: 0 }),
  label('count', { look: 'number', horizontalCenter: 0, verticalCenter: 2 }),
  image('imgGou', { source: 'ui_xzpm_gou', width: 30, height: 30, right: 0, bottom: 0, touchEnabled: false }),
);

/** What an errand asks of one general; it lights up when somebody meets it. A tap says what it means. */
export class ConditionItem extends skinned(ItemRenderer<ConditionRow>, ConditionItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.gradeImg, () => {
      const { type, value, count } = this.data;
      GG.UserTips.InfoTip(GG.DispatchModel.GetTips(type, value, count));
    });
  }

  protected override dataChanged(): void {
    const { type, value, isAct = false } = this.data;
    const isStar = type === ConditionType.Star;
    // Each further five stars have another colour.
    this.gradeImg.source = isStar ? `xcsf_rwxq_xingxing0${Math.ceil(value / 5)}` : (campPictures[value] ?? '');
    this.count.text = isStar ? value : '';
    UIHelper.SetGrayFilter(this.gradeImg, !isAct);
    this.imgGou.visible = isAct;
  }
}
