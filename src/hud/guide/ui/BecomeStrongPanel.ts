import type { Table } from '../../../config/tables';
import { StageUtils } from '../../../core/display/StageUtils';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import type { TouchEvent } from '../../../engine/input/touch';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { TagManager } from '../../../redpoint/TagManager';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';

interface WayToGrow {
  name: string;
  /** Where a tap leads, as a go-to id. */
  gainWay: number;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    Strong2TaskConfig: Table<WayToGrow>;
  }
}

/** What tells that a way is open right now, by the number of its row. */
const PanelRedTag: Readonly<Record<number, TagType>> = {
  1: TagType.RoleSkill,
  2: TagType.Strengthen,
  3: TagType.Refine,
  4: TagType.Gem,
  5: TagType.RoleRideUp,
  6: TagType.RoleGhUpStep,
  7: TagType.GuardUpStep,
  8: TagType.RoleGSUpStep,
  9: TagType.GeneralUpLv,
  10: TagType.GeneralStage,
  11: TagType.GeneralDestiny,
  12: TagType.GeneralAwaken,
  13: TagType.GeneralStar,
  14: TagType.RoleEquips,
  15: TagType.RoleChengEquips,
  16: TagType.Position,
  17: TagType.RoleRideSkill,
  18: TagType.RideAttrDan,
  19: TagType.RoleGhSkill,
  20: TagType.RoleGhAttrDan,
  21: TagType.GuardSkill,
  22: TagType.GuardAttrDan,
  23: TagType.RoleGSSkill,
  24: TagType.RoleGSAttrDan,
};

const widest = 220;
const defHeight = 200;
const childHeight = 51;
const gapValue = 10;
const border = 12;
/** From the corner of the button to its middle. */
const halfButton = 43;

const BeComeStrongItemSkin = skin(
  'BeComeStrongItemSkin',
  { height: childHeight },
  image({ source: 'ui_input_bg', ...whole }),
  label('labelDisplay', { look: 'body', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);

class BeComeStrongItem extends skinned(ItemRenderer<WayToGrow>, BeComeStrongItemSkin) {
  override dataChanged(): void {
    this.labelDisplay.text = this.data?.name ?? '';
  }
}

const BecomeStrongSkin = skin(
  'BecomeStrongSkin',
  {},
  group(
    'gp',
    { width: widest, touchEnabled: true, touchThrough: false },
    image({ source: 'ui_tips_bg', ...whole }),
    scroller(
      'scroll',
      { left: border, right: border, top: border },
      list('strongList', { itemRenderer: BeComeStrongItem, gap: gapValue }),
    ),
  ),
);

/** What the player can do right now to grow stronger, above the button that told of it. */
export class BecomeStrongPanel extends skinned(BaseEuiView, BecomeStrongSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  /** The corner of the button in the coordinates of the field's screen. */
  override OnOpen(x = 0, y = 0): void {
    this.AddItemClick(this.strongList, this._go);
    // The tap that has opened the panel is still on its way.
    this.AddTimer(1, 1, () => this.AddClick(StageUtils.ins().getStage(), this._tapped));
    this.gp.x = Math.max(0, x + halfButton - widest / 2);
    this.follow(() => {
      const ways = waysToGrow();
      this.strongList.dataProvider = ways;
      const height = ways.length * childHeight + Math.max(0, ways.length - 1) * gapValue;
      this.scroll.height = Math.min(defHeight, height);
      this.gp.height = this.scroll.height + 2 * border;
      this.gp.y = y - this.gp.height;
    });
  }

  private _tapped({ target }: TouchEvent): void {
    if (!this.gp.contains(target as DisplayObject)) this.CloseSelf();
  }

  private _go({ item }: ListItemEvent<WayToGrow>): void {
    GG.ViewManager.Guide(item.gainWay, this);
    this.CloseSelf();
  }
}

function waysToGrow(): WayToGrow[] {
  const isOpen = (key: string) => PanelRedTag[Number(key)] && TagManager.t().checkIsRed(PanelRedTag[Number(key)]!);
  return Object.entries(GG.Config.Strong2TaskConfig ?? {}).flatMap(([key, row]) => (row && isOpen(key) ? [row] : []));
}
