import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const GeneralCampTeXingSkin2 = popupSkin(
  'GeneralCampTeXingSkin2',
  { title: '阵容特性', width: 600 },
  row({ gap: 16, align: 'center' }, image('imgCamp', { width: 64, height: 64 }), label('labName', { look: 'heading' })),
  label('labDesc', { width: 500, lineSpacing: 8 }),
  column(
    'gpReward',
    { gap: 8, align: 'center' },
    group(
      itemBaseNotName('reward'),
      image('imgTaken', { source: 'ui_tyzy_yilingqu', horizontalCenter: 0, verticalCenter: 0, touchEnabled: false }),
    ),
    label('labTake', { look: 'note' }),
  ),
);

const [taken, open] = [0xff2c2c, 0x58bc58];

/** The trait of a camp, with a reward for whoever gets to know it. */
export class GeneralCampTeXingPanel2 extends skinned(PopupView, GeneralCampTeXingSkin2) {
  private _camp = 0;

  override OnOpen(camp = 0, [reward]: readonly RewardEntry[] = []): void {
    super.OnOpen();
    this._camp = camp;
    const { petbaseConfig: texts } = GG.Config;
    this.imgCamp.source = texts?.[`campIcon${camp}`] ?? '';
    this.labName.text = texts?.[`campName${camp}`] ?? '';
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(texts?.[`campDes${camp}`]);
    this.reward.data = reward;
    this.AddClick(this.gpReward, this._take);
    this.follow(this._show);
  }

  private get _isTaken(): boolean {
    return GG.GeneralModel.generalExtraInfo.CheckIsGetCampTeXingRewardByCampType(this._camp);
  }

  private _show(): void {
    const { _isTaken: isTaken } = this;
    this.imgTaken.visible = isTaken;
    this.labTake.text = isTaken ? '已领取' : '点击领取';
    this.labTake.textColor = isTaken ? taken : open;
    // While it can be taken, a tap does that; afterwards the reward describes itself.
    this.reward.touchEnabled = this.reward.touchChildren = isTaken;
  }

  private _take(): void {
    if (!this._isTaken) GG.GeneralModel.generalExtraInfo.SendGetZhenRongTeXingRewards(this._camp);
  }
}
