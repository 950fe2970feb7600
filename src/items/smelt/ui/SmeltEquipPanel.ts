import { GG } from '../../../core/registry/GG';
import { ItemType } from '../../constants/itemKinds';
import { SmeltEquipNormalPanel } from './SmeltEquipNormalPanel';

/** The smelter for the role's equipment, and for that of whatever grows with the player. */
export class SmeltEquipPanel extends SmeltEquipNormalPanel {
  protected override readonly hidesHand = true;
  override nowItemType = ItemType.RIDE;
  override nowQualityType = 1 as const;
  override showLabelText = GG.Config.BagBaseConfig.text1 ?? '';
}

/** From orange on. */
export class SmeltOrangeEquipPanel extends SmeltEquipNormalPanel {
  static override NAME = '橙 装';
  override nowQualityType = 2 as const;
  override showLabelText = GG.Config.BagBaseConfig.text2 ?? '';
  protected override hasAutoSmelting = false;
}

export class SmeltOtherEquipPanel extends SmeltEquipNormalPanel {
  protected override readonly hidesHand = true;
  static override NAME = '其 他';
  override nowItemType = ItemType.RIDE;
  override showLabelText = GG.Config.BagBaseConfig.text1 ?? '';
}

/** Hidden weapons. */
export class SmeltSpecialPanel extends SmeltEquipNormalPanel {
  static override NAME = '暗 器';
  override nowItemType = ItemType.SPECIALPARTS;
  override showLabelText = GG.Config.BagBaseConfig.text3 ?? '';
  protected override hasAutoSmelting = false;
}

export class SmeltZhenFaEquipPanel extends SmeltEquipNormalPanel {
  static override NAME = '阵 法';
  protected override readonly hidesHand = true;
  override nowItemType = ItemType.ZHENFA_EQUIP;
  override showLabelText = GG.Config.BagBaseConfig.text4 ?? '';
  protected override hasAutoSmelting = false;
}
