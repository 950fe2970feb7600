import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { vipSpecType } from '../../../recharge/constants/vipSpecType';
import { openPrivileges, privilegeLink, showPrivilegeLink } from '../../../shared/screen/privilegeLink';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';

const privilege = <const Text extends string, const Link extends string>(name: string, text: Text, link: Link) =>
  group(
    { width: 500, height: 52 },
    label({ text: name, look: 'heading', left: 0, verticalCenter: 0, wordWrap: false }),
    label(text, { left: 170, verticalCenter: 0, wordWrap: false }),
    group({ right: 0, width: 120, height: 52 }, privilegeLink(link)),
  );

const DispatchTipSkin = popupSkin(
  'DispatchTipSkin',
  { title: '提示', gap: 14 },
  privilege('派遣特权一', 'labActive1', 'gotoActive1'),
  privilege('派遣特权二', 'labActive2', 'gotoActive2'),
  label('warnLabel', { width: 500, lineSpacing: 8 }),
);

/** What privileges do for errands, and whether the player has them. */
export class DispatchTipsPanel extends skinned(PopupView, DispatchTipSkin) {
  override OnOpen(help?: { text: string }): void {
    super.OnOpen();
    this.warnLabel.textFlow = TextFlowMaker.generateTextFlow(help?.text);
    for (const link of [this.gotoActive1, this.gotoActive2]) this.AddClick(link, openPrivileges);
    this.follow(() => {
      this._show(vipSpecType.firstDispatch, this.labActive1, this.gotoActive1);
      this._show(vipSpecType.Dispatch, this.labActive2, this.gotoActive2);
    });
  }

  private _show(kind: vipSpecType, text: Label, link: Label): void {
    const isActive = GG.VipModel.isVipSpecEffect(kind);
    text.text = isActive ? '(已激活)' : '(未激活)';
    text.textColor = isActive ? Color.GreenColor1 : Color.RedColor1;
    showPrivilegeLink(link, isActive);
  }
}
