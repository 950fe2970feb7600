import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { RewardData } from '../../../../shared/items/RewardData';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { DailyConst } from '../../DailyConst';
import type { DailyTaskInfo } from '../../dailyRecords';

const { TASK_RETRIEVE_COST_GOD: ingots, TASK_RETRIEVE_TYPE_EXP: forExperience } = DailyConst;

const ExpRetrieveItemSkin = skin(
  'ExpRetrieveItemSkin',
  { width: 692, height: 92 },
  image('imgBg', { source: pictures.row, ...whole }),
  label('labName', { look: 'heading', x: 22, y: 14, wordWrap: false }),
  label('labCount', { look: 'note', x: 22, y: 54, wordWrap: false }),
  label('labExp', { x: 230, width: 110, textAlign: 'center', verticalCenter: 0 }),
  label('labPrice', { x: 350, width: 150, textAlign: 'center', verticalCenter: 0 }),
  button('btnRetrieve', { label: '找回', right: 16, width: 150, height: 62, verticalCenter: 0 }),
);

/** A task whose experience was missed. */
export class ExpRetrieveItem extends skinned(ItemRenderer<DailyTaskInfo>, ExpRetrieveItemSkin) {
  protected override dataChanged(): void {
    const { mTaskId: task, mCount: count } = this.data;
    const { name = '', exp = 0 } = GG.Config.DailyProgressConfig?.[task] ?? {};
    const price = DailyConst.GetRetrieveConfig(task, ingots, forExperience)?.cost[0];
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.labName.text = name;
    this.labCount.text = `可找回${count}次`;
    this.labExp.text = `${exp}点`;
    this.labPrice.text = price ? `${price.count}${RewardData.GetCurrencyName(price.id)}` : '';
  }

  protected override addEvents(): void {
    this.AddClick(this.btnRetrieve, () => {
      GG.ViewManager.open('DailyRetrievePopWin', this.data, ingots, forExperience);
    });
  }
}
