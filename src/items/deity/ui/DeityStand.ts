/*
 * Draws the centre of the deity equipment page: one slot at a time, with other parts visible for
 * each growth page. The named parts of the skin are the fields that `show` switches by page and
 * then fills from the record `GG.DeityEquipModel` holds for the slot. The ring and the ball keep
 * state between calls, so `show` clears each of them on the pages that do not use it, and `clear`
 * empties both at once.
 */
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { newDeityEquipItem } from '../../../shared/items/NewDeityEquipItem';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { DeityEquipConst } from '../DeityEquipConst';
import { NewDeityEquipType as Page } from '../NewDeityEquipType';
import { injectCircles } from './InjectCircles';
import { newDeitySoulItem } from './NewDeitySoulItem';

const DeityStandSkin = skin(
  'DeityStandSkin',
  { width: 460, height: 420 },
  image('landscape', { source: 'ui_wjlb_bg1', x: -130, y: -76, width: 720, height: 580, touchEnabled: false }),
  image('back', { source: 'ui_dz_bsbg', x: 10, y: 0, width: 440, height: 420 }),
  injectCircles('circles', { x: 24, y: 4 }),
  newDeityEquipItem('large', { horizontalCenter: 0, y: 118, scaleX: 1.4, scaleY: 1.4 }),
  group(
    'soul',
    { width: 460, height: 420 },
    image('soulImg', { horizontalCenter: 0, y: 10, width: 190, height: 190 }),
    newDeitySoulItem('ball', { horizontalCenter: 0, y: 232 }),
    button('btnSouls', { label: '详情', skinName: 'BlueButtonSkin', minWidth: 0, x: 336, y: 276, width: 104 }),
  ),
  label('lbSuit', { look: 'title', horizontalCenter: 0, y: 150, wordWrap: false }),
);

/** Behind the soldier's soul, by its level. */
const souls = ['pojun', 'qisha', 'lianzhen', 'ziwei', 'tianfu', 'tanlang', 'wuqu', 'tianxiang', 'tianxiang'];
const forged = 'eff_ui_duanzao';

/** The chosen piece of deity equipment, as large as each way of growing wants it. */
export class DeityStand extends skinned(Component, DeityStandSkin) {
  private _pos = 0;

  constructor() {
    super();
    // The slot is read when the button is tapped, so the panel opens for whichever slot `show` was
    // given last.
    this.btnSouls.addEventListener(Touch.TAP, () => GG.ViewManager.open('NewDeityEquipSoulAttrPanel', this._pos));
  }

  /** `isNew`: an infusion was just requested, and its effect is to be shown. */
  show(page: Page, pos: number, isNew: boolean): void {
    this._pos = pos;
    this.landscape.visible = page === Page.Suit;
    this.back.visible = page !== Page.Suit;
    // This relies on the numeric order of `Page`: a page numbered before `SoldiersSoul` shows the
    // large item. A new page has to be numbered with that in mind.
    this.large.visible = page < Page.SoldiersSoul;
    this.circles.visible = page === Page.NoteSpirit;
    this.soul.visible = page === Page.SoldiersSoul;
    this.lbSuit.visible = page === Page.Suit;
    const record = GG.DeityEquipModel.GetDeityEquipData(pos);
    const { injectLevel = 0, soulLv = 0, soulExp = 0, suitLevel = 0, item } = record ?? {};
    // A slot without a piece previews the one that composing would give.
    if (item?.configID) this.large.SetItemInfo(record, pos, true);
    else this.large.SetItemConfigId(DeityEquipConst.GetComposeEquipId(pos));
    if (page === Page.NoteSpirit) this.circles.show(injectLevel, isNew);
    else this.circles.clear();
    // Level 0 takes the first name, giving `ui_sz_xiaoqiu_pojun2`. The last name stands twice in
    // `souls`, so level 8 still finds a picture.
    this.soulImg.source = `ui_sz_xiaoqiu_${souls[soulLv]}2`;
    if (page === Page.SoldiersSoul) this.ball.show({ pos, exp: soulExp, level: soulLv });
    else this.ball.clear();
    this.lbSuit.text = `${DeityEquipConst.EquipPosName[pos]} ${suitLevel}阶`;
  }

  flash(): void {
    // The effect sits on the large item, which is hidden on the soul and suit pages, so this suits
    // only the pages before them.
    UIHelper.PlayEff(this.large, forged, 1.2);
  }

  clear(): void {
    this.circles.clear();
    this.ball.clear();
  }
}

export const deityStand = part(DeityStand);
