import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { Color } from '../../../ui/widgets/Color';
import { LOCKED_CELL } from '../../../ui/widgets/item/itemForms';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { sideButton } from '../../../ui/widgets/small/sideButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { countRows } from '../../bagRows';
import { BagType } from '../../constants/BagType';
import { rarestFirst } from './BagGeneralTreasurePanel';
import { BagItemBase } from './BagItemBase';
import { BagPage, bagGrid, bagSkin, beyondRoom } from './BagPage';

const BagEquipTypeSkin = bagSkin(
  'BagEquipTypeSkin',
  row(
    { x: 26, y: 14, gap: 8 },
    sideButton('btnRole', { label: '角色装备' }),
    sideButton('btnGeneral', { label: '武将装备' }),
  ),
  row(
    'room',
    { right: 26, y: 12, gap: 14, align: 'center' },
    label('lbRoom', { look: 'body', wordWrap: false }),
    button('btnExpand', { skinName: 'GreenButtonSkin', label: '扩容', minWidth: 0, width: 110, height: 60 }),
  ),
  bagGrid(84, 120, BagItemBase),
  dottedButton('btnSmelt', { width: 240, height: 72, horizontalCenter: 0, bottom: 28 }),
);

enum Mode {
  Role = 0,
  General = 1,
}

/** From this share of the room on the smelter is recommended. */
const crowded = 0.8;

/** Equipment that is not worn: the role's, or that of the generals. */
export class BagEquipTypePanel extends skinned(BagPage, BagEquipTypeSkin) {
  static override TITLE = '装备';
  static override NAME = '装备';
  static override ICON = 'dd_zb';

  private _mode = Mode.Role;
  private _room = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnRole, () => this._switch(Mode.Role));
    this.AddClick(this.btnGeneral, () => this._switch(Mode.General));
    this.AddClick(this.btnSmelt, this._smelt);
    this.AddClick(this.btnExpand, this._expand);
    this.observe(MessageDef.BAG_VOL_ADD, this._grown);
  }

  protected override listItems(): unknown[] {
    if (this._mode === Mode.General) return rarestFirst(BagType.HERO_EQUIP);
    const { UserBag: bag } = GG;
    const pieces = [...bag.getItemListByType(BagType.EQUIP), ...bag.getItemListByType(BagType.DEITYEQUIP)];
    const room = bag.getMaxBagRoom();
    const cells: unknown[] = [...pieces];
    cells.length = Math.max(room, pieces.length);
    while (cells.length < room + beyondRoom) cells.push(LOCKED_CELL);
    return cells;
  }

  protected override fill(): void {
    super.fill();
    const isRole = this._mode === Mode.Role;
    this.btnRole.enabled = !isRole;
    this.btnGeneral.enabled = isRole;
    this.btnSmelt.label = isRole ? '熔炼' : '分解';
    UIHelper.SetVisible(this.room, isRole);
    this._showRoom();
  }

  private _showRoom(): void {
    const taken = GG.UserBag.getBagSumNum();
    this._room = GG.UserBag.getMaxBagRoom();
    this.lbRoom.textFlow = [
      { text: '容量 ' },
      { text: String(taken), style: { color: Color.l_green_2 } },
      { text: `/${this._room}` },
    ];
    this.btnSmelt.redPoint.visible = this._mode === Mode.Role && taken >= crowded * this._room;
  }

  private _switch(mode: Mode): void {
    this._mode = mode;
    this.scroller.stopAnimation();
    this.list.scrollV = 0;
    this.fill();
  }

  private _smelt(): void {
    if (this._mode === Mode.Role) GG.ViewManager.Guide(1041);
    else GG.ViewManager.open('GenerEquipResolvePanel');
  }

  private _expand(): void {
    if (countRows().left > 0) GG.ViewManager.open('BagAddItemWarn');
    else GG.UserTips.ErrorTip('格子不能继续扩张');
  }

  private _grown(): void {
    GG.UserTips.InfoTip(`背包容量从${this._room}扩展到${GG.UserBag.getMaxBagRoom()}`);
    this.fill();
  }
}
