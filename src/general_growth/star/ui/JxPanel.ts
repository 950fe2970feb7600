/*
 * Shows the six slots of one chosen formation place, with the power, soul and attributes that go
 * with them, and sends the requests to put stars on or take them off. `_place` and `_slot` are the
 * whole selection: taps set them and then hand `_show` to `follow`, and `_show` redraws from
 * JxUtil and JiangXingModel. A star picked in the chooser comes back as a JIANG_XING_CHOOSE_DATA
 * message and goes to the slot selected at that moment.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { Checker } from '../../../core/checks/Checker';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { ITEM_QUALITY } from '../../../items/constants/itemKinds';
import { TagType } from '../../../redpoint/constants/TagType';
import { placeRows } from '../../../shared/formation/PlaceRows';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { away } from '../../../ui/framework/skinParts';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { JxUtil } from '../JxUtil';
import type { JxVO } from '../JxVO';
import { costText } from '../starTexts';
import { jiangXingEquipItem } from './JiangXingEquipItem';
import { JxChooseData } from './JxChooseData';
import { starSoulEntry } from './StarSoulEntry';

const [left, right] = [14, 576];
/**
 * Tops of the rows, 172 apart. Slots 1 to 3 run down the left column and 4 to 6 down the right.
 */
const [first, second, third] = [12, 184, 356];
const action = { width: 170, height: 66 } as const;

const JxSkin = pageSkin(
  'JxSkin',
  ...inMiddle(
    0,
    530,
    jiangXingEquipItem('slot1', { x: left, y: first }),
    jiangXingEquipItem('slot2', { x: left, y: second }),
    jiangXingEquipItem('slot3', { x: left, y: third }),
    jiangXingEquipItem('slot4', { x: right, y: first }),
    jiangXingEquipItem('slot5', { x: right, y: second }),
    jiangXingEquipItem('slot6', { x: right, y: third }),
    powerLabel('power', { horizontalCenter: 0, y: 18, touchEnabled: true }),
    starSoulEntry('soul', { horizontalCenter: 0, y: 104 }),
    entryButton('btnStar', { label: '观星', icon: 'bb_jx_gx', horizontalCenter: 0, y: 404 }),
    panel('gpAttrs', { x: 12, y: 536, width: 696, height: 64 }, row('attrs', { gap: 30, horizontalCenter: 0, y: 12 })),
    row(
      { gap: 24, horizontalCenter: 0, y: 626 },
      button('btnEquip', { label: '佩戴', ...action }),
      button('btnStrengthen', { label: '培养', ...action, ...away }),
      button('btnChange', { label: '更换', skinName: 'BlueButtonSkin', ...action, ...away }),
      button('btnOff', { label: '卸下', skinName: 'BlueButtonSkin', ...action, ...away }),
    ),
    placeRows('places', { x: 12, y: 716, isJX: true }),
  ),
);

/** The stars that a place of the formation wears, for whoever stands there. */
export class JxPanel extends skinned(BaseView, JxSkin) {
  static override ICON = 'js_jx';
  static override NAME = '将星';
  static override TITLE = '将星';
  static override BG = WindowBgType.BG1;
  static override TAG = TagType.Star;
  static override OPENID = DeblockingType.TYPE_1016;

  /** The chosen place, 1 to 10, and the chosen slot there, 1 to 6. */
  private _place = 1;
  private _slot = 1;
  /**
   * The order is the numbering: index plus 1 is the slot number in lookups and requests, so
   * `slot4` must stay fourth.
   */
  private readonly _slots = [this.slot1, this.slot2, this.slot3, this.slot4, this.slot5, this.slot6];

  override OnOpen(): void {
    this.observe(MessageDef.JIANG_XING_CHOOSE_DATA, this._wear);
    for (const [index, slot] of this._slots.entries()) this.AddClick(slot, () => this._tapSlot(index + 1));
    // The row counts positions from 0 and this panel counts places from 1, so position 3 chooses
    // place 4. A tap that brings no dbid leaves the choice as it is.
    this.places.onChoose = (position, dbid) => dbid && this._choosePlace(position + 1);
    for (const button of [this.btnEquip, this.btnChange]) this.AddClick(button, this._openChooser);
    // The second argument is the position of the star to wear, as in `_wear`; 0 there empties the
    // slot.
    this.AddClick(this.btnOff, () => GG.JiangXingModel.sendDress(this._slot, 0, this._place));
    this.AddClick(this.btnStrengthen, () => this._star && GG.ViewManager.open('JXNewStrengthPanel', this._star));
    this.AddClick(this.btnStar, () => GG.ViewManager.open('JiangXingMainPanel'));
    this.AddClick(this.power, () => GG.ViewManager.open('JxAttrsShowWin', JxUtil.getAttrByPos(this._place)));
    this.AddClick(this.soul, this._openSoul);
    this._place = 1;
    this.follow(this._show);
  }

  /**
   * Looked up at each read, so it follows `_place` and `_slot` without a copy to keep in step. It
   * is undefined for an empty slot.
   */
  private get _star(): JxVO | undefined {
    return JxUtil.getJxVO(this._place, this._slot);
  }

  private _choosePlace(place: number): void {
    this._place = place;
    // Set before the redraw, so that the slot chosen at the former place is not carried over to
    // the new one.
    this._slot = 1;
    this.follow(this._show);
  }

  private _show(): void {
    const { _place: zhenPos, _star: star } = this;
    this.places.show(zhenPos - 1);
    this._slots.forEach((cell, index) => {
      const pos = index + 1;
      // Each slot learns its place and number along with its star, as an empty one has no star to
      // tell them.
      cell.data = { jxData: JxUtil.getJxVO(zhenPos, pos), zhenPos, pos };
      cell.showSelected(pos === this._slot);
    });
    this.power.text = GG.JiangXingModel.getEquipsPower(zhenPos);
    this.soul.show(zhenPos);
    this.gpAttrs.visible = star !== undefined;
    UIHelper.SetGroupAttrs(this.attrs, star?.getAllAttrs(true));
    // An empty slot offers only `btnEquip`; a filled one offers the other three instead.
    UIHelper.SetVisible(this.btnEquip, !star);
    for (const button of [this.btnStrengthen, this.btnChange, this.btnOff]) UIHelper.SetVisible(button, Boolean(star));
  }

  /**
   * A tap on an empty slot offers stars for it. A star can be taken off even if the present general has too few stars
   * for it.
   */
  private _tapSlot(slot: number): void {
    // The order of the tests matters: `_takesStar` shows a tip when it refuses, so it is asked
    // only for an empty slot. After a refusal the former slot stays selected.
    if (!JxUtil.getJxVO(this._place, slot) && !this._takesStar(slot)) return;
    this._slot = slot;
    this.follow(this._show);
    // `_star` already speaks of the new slot here, because `_slot` was set above.
    if (!this._star) this._openChooser();
  }

  /** A place has room for one star of each type. */
  private _openChooser(): void {
    const { _star: worn } = this;
    // Asked here too because `btnEquip` and `btnChange` come straight to this method without
    // passing `_tapSlot`.
    if (!this._takesStar(this._slot)) return;
    const data = new JxChooseData('将星装备', worn);
    // The type of the worn star stays allowed, since the new star replaces it. With types 3 and 5
    // on the place and 3 in this slot, another 3 passes and another 5 does not. For an empty slot
    // `worn?.type` is undefined, and `hasEquipType` alone decides about the type.
    data.filterFun = ({ quality, type }, place) =>
      quality <= ITEM_QUALITY.RED_QUALITY && (type === worn?.type || !GG.JiangXingModel.hasEquipType(type, place));
    GG.ViewManager.open('JiangXingChoosePanel', data, this._place);
  }

  /** Whether the general of the place has stars enough for the slot. */
  private _takesStar(slot: number): boolean {
    const isOpen = JxUtil.checkJxOpen(slot, this._place);
    if (!isOpen) GG.UserTips.InfoTip('武将星级不足');
    return isOpen;
  }

  /**
   * Slot and place are read when the message arrives, not when the chooser was opened.
   */
  private _wear({ info }: { info: JxVO }): void {
    GG.JiangXingModel.sendDress(this._slot, info.pos, this._place);
  }

  private _openSoul(): void {
    const { starsoulopen, reset } = GG.Config.NewStarBaseConfig;
    // Kept in a constant so that the confirmation unlocks the soul of the place the question was
    // about, even if `_place` has changed since.
    const place = this._place;
    if (!Deblocking.Check(starsoulopen, true)) return;
    if (GG.JiangXingModel.soulMap.has(place)) GG.ViewManager.open('StarSoulPanel', place);
    else {
      askToPay({
        text: `${costText(reset)}解锁星魂？\n（解锁星魂将获得随机天赋属性和技能）`,
        // The cost is checked on confirmation, not before the question, and `sendAct` goes out
        // only if that check passes.
        onConfirm: () => Checker.Data(reset) && GG.JiangXingModel.sendAct(place),
        canRefuse: true,
      });
    }
  }
}
