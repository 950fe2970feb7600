import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { playerHeadItem } from '../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { whole } from '../../ui/framework/skinParts';
import { yesNoButtons } from '../../ui/widgets/small/yesNoButtons';
import { questionOf, RoleTipView } from './RoleTipView';

const nameOf = (sex: number): string => (sex ? '女' : '男');

const ChangedRoleSexItemSkin = skin(
  'ChangedRoleSexItemSkin',
  { width: 190, height: 220 },
  image({ source: pictures.panel, ...whole }),
  image('select', { source: 'ui_row_gold_bg', ...whole, visible: false }),
  playerHeadItem('head', { horizontalCenter: 0, top: 24, width: 120, height: 120 }),
  label('txtSex', { look: 'heading', horizontalCenter: 0, bottom: 22 }),
);

/** One sex to choose. The player's own one cannot be chosen. */
export class ChangedRoleSexItem extends skinned(ItemRenderer, ChangedRoleSexItemSkin) {
  sex = 0;

  setSex(sex: number): void {
    this.sex = sex;
    this.head.SetHeadInfo(sex);
    this.txtSex.text = nameOf(sex);
    this.select.visible = false;
    const isOwn = sex === GG.actorModel.sex;
    this.touchEnabled = this.touchChildren = !isOwn;
    this.alpha = isOwn ? 0.55 : 1;
  }

  protected override addEvents(): void {
    this.AddClick(this, () => {
      this.select.visible = !this.select.visible;
    });
  }
}
const sexItem = part(ChangedRoleSexItem);

const ChangedSexSkin = popupSkin(
  'ChangedSexSkin',
  { title: '转职卡', width: 560, gap: 32 },
  row({ gap: 36 }, sexItem('item1'), sexItem('item2')),
  yesNoButtons,
);

/** Uses up a change-sex card. */
export class ChangedRoleSexPanel extends skinned(PopupView, ChangedSexSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.item1.setSex(0);
    this.item2.setSex(1);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._ask);
    this.observe(MessageDef.RESEXRESULT, this._answered);
  }

  private _ask(): void {
    const chosen = [this.item1, this.item2].find(({ select }) => select.visible);
    if (!chosen) {
      GG.UserTips.showTips('请选择要更改的性别');
      return;
    }
    const { sex } = chosen;
    RoleTipView.show(questionOf('是否将性别改为：', nameOf(sex)), () => GG.ChangeRoleModel.doChangedRoleSex(sex));
  }

  private _answered({ result }: { result?: number }): void {
    if (result) return;
    GG.UserTips.showTips('转职成功');
    this.CloseSelf();
  }
}
