/*
 * Asks whether to pay for a quick sweep, and shows the sweeps left and the state of the experience
 * bonus beside the price. The callback and the price come from the opener and go to PriceQuestion,
 * whose answer the two buttons call. The rest is read from sweepOffer in _show, which runs through
 * follow.
 */
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { openPrivileges, privilegeLink, showPrivilegeLink } from '../../../shared/screen/privilegeLink';
import { popupSkin } from '../../../ui/framework/PopupView';
import { sweepOffer } from '../sweepOffer';
import { type Answer, PriceQuestion } from './PriceQuestion';

const { addColor } = StringUtils;
const [green, red, white] = [0x66d226, 0xd22626, 0xffffff];

const MainHangKssdShowSkin = popupSkin(
  'MainHangKssdShowSkin',
  { title: '提示', width: 580, gap: 12 },
  label('lbl1', { text: '快速扫荡可获得4小时挂机收益', size: 24 }),
  row({ gap: 16, align: 'center' }, label('lbl2', { wordWrap: false }), privilegeLink('linkGo')),
  label('lbl', { wordWrap: false }),
  row(
    { gap: 8, align: 'center' },
    image({ source: 'tyzy_huobi3', width: 44, height: 44 }),
    label('lbl3', { look: 'outlined' }),
  ),
  row(
    { gap: 36 },
    button('cancelBtn', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('sureBtn', { label: '扫荡', minWidth: 180 }),
  ),
);

/** Asks before a quick sweep that costs ingots. */
export class MainHangKssdShowPanel extends skinned(PriceQuestion, MainHangKssdShowSkin) {
  override OnOpen(callback?: Answer, price = 0): void {
    super.OnOpen();
    this.ask(callback, price);
    this.AddClick(this.sureBtn, () => this.answer(true));
    this.AddClick(this.cancelBtn, () => this.answer(false));
    // The link leads to the privileges without giving an answer, so this tap by itself neither
    // confirms nor declines the sweep.
    this.AddClick(this.linkGo, openPrivileges);
    // The price stays as it was on opening. The opener compares it with the current one after a
    // yes.
    this.lbl3.text = price;
    this.follow(this._show);
  }

  private _show(): void {
    const { isPrivileged, left, allowed } = sweepOffer();
    // With 2 of 5 left this is a green 2/5, with none left a red 0/5.
    const count = addColor(`${left}/${allowed}`, left ? green : red);
    const bonus = isPrivileged ? addColor('+80%已激活', green) : addColor('+80%未激活', red);
    this.lbl.textFlow = TextFlowMaker.generateTextFlow(`剩余次数：${count}`);
    // The bonus brings its own colour, so the closing bracket is set to white separately.
    this.lbl2.textFlow = TextFlowMaker.generateTextFlow(`扫荡经验：100%(${bonus}${addColor(')', white)}`);
    showPrivilegeLink(this.linkGo, isPrivileged);
  }
}
