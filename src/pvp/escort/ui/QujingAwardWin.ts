import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { EscortReward } from '../QujingModel';

const line = { wordWrap: false, ...away } as const;

const QujingAwardSkin = popupSkin(
  'QujingAwardSkin',
  { title: '护送奖励' },
  image('imgIcon', { width: 110, height: 110, ...away }),
  label('lbName', { look: 'heading' }),
  rowList('list', { itemRenderer: ItemBase, gap: 16 }),
  column({ gap: 8, align: 'center' }, label('lbRecord0', line), label('lbRecord1', line), label('lbRecord2', line)),
  button('btnGet', { label: '领取奖励', minWidth: 220 }),
);

/** What an arrived convoy brings, and who attacked it on its way. */
export class QujingAwardWin extends skinned(PopupView, QujingAwardSkin) {
  override OnOpen(reward?: EscortReward): void {
    super.OnOpen();
    if (reward) this._show(reward);
    this.AddClick(this.btnGet, () => {
      GG.QujingModel.SendGainAward();
      this.CloseSelf();
    });
  }

  private _show({ reachReward, record = [] }: EscortReward): void {
    const { mQuality = 1 } = GG.QujingModel.baseInfo ?? {};
    const { name = '', icon = '' } = GG.QujingModel.GetConfigByQuality(mQuality) ?? {};
    const color = ItemBase.GetHSGradeColor(mQuality - 1);
    UIHelper.SetVisible(this.imgIcon, true);
    this.imgIcon.source = icon;
    this.lbName.text = name;
    this.lbName.textColor = color;
    this.list.dataProvider = toRewards(reachReward);
    for (const [at, label] of [this.lbRecord0, this.lbRecord1, this.lbRecord2].entries()) {
      const attack = record[at];
      UIHelper.SetVisible(label, attack !== undefined);
      label.textFlow = attack && [
        { text: attack.name ?? '', style: { color: Color.YellowColor } },
        { text: '抢夺了我的' },
        { text: name, style: { color } },
        attack.isWin
          ? { text: '  抵御失败', style: { color: Color.RedColor } }
          : { text: '  抵御成功', style: { color: Color.GreenColor } },
      ];
    }
  }
}
