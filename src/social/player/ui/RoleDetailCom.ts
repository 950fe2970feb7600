import { itemsWornIn, wornItems } from '../../../actor/ui/RoleItem';
import { AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { column, group } from '../../../engine/ui/Group';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { playerHead } from './playerHeadDetails';

const at = (slot: number) => ({ x: 14 + 110 * (slot % 5), y: 24 + 114 * Math.floor(slot / 5) });
const wide = { width: 580, horizontalCenter: 0 } as const;

const RoleDetailSkin = skin(
  'RoleDetailSkin',
  { width: 596, height: 792 },
  group({ y: 8, ...wide }, playerHead('playerHead')),
  panel({ y: 264, height: 252, ...wide }, group({ horizontalCenter: 0, width: 558 }, ...wornItems(at))),
  panel({ y: 532, height: 244, ...wide }, column('attrs', { x: 32, verticalCenter: 0, gap: 30 })),
);

/** What the player wears, and how strong it makes him. */
export class RoleDetailCom extends skinned(BaseView, RoleDetailSkin) {
  static override NAME = '角色';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    this.playerHead.setView();
    const role = GG.SubRoles.GetRoleData();
    itemsWornIn(this).forEach((view, slot) => {
      const worn = role?.equipsData[slot]?.item;
      view.model = role;
      if (worn) view.showSlot(slot, worn);
      view.IsShowRedPoint(Boolean(GG.UserRole.canChangeEquips[slot]));
    });
    const attributes = AttributeData.RoleShowAtts.map((type) => ({ type, value: role?.getAtt(type) ?? 0 }));
    UIHelper.SetGroupAttrs(this.attrs, attributes);
  }
}
