/*
 * Shows the gifts of one type at a time, with the types as tabs above them. Opening fills the tabs
 * and picks the first; that choice, the player's stage and the model's claim states together give
 * the rows below. Claiming is left to the rows themselves.
 */
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { list, rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { KeyItem } from '../../../../pvp/ranking/ui/KeyItem';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../../ui/framework/FullView';
import { JJHLGifItem, type StageGift } from './JJHLGifItem';

const AdvancedGiftSkin = skin(
  'AdvancedGiftSkin',
  {},
  commonWindowBg('commonWindowBg', { title: '进阶' }),
  group(
    { width: 720, top: 92, bottom: 118, horizontalCenter: 0 },
    image({ source: 'ui_jjhl_banner', x: 0, y: 0, width: 720, height: 220 }),
    scroller({ x: 12, y: 230, width: 696, height: 70 }, rowList('keyList', { itemRenderer: KeyItem, gap: 8 })),
    scroller({ x: 12, top: 308, width: 696, bottom: 10 }, list('valueList', { itemRenderer: JJHLGifItem, gap: 6 })),
  ),
);

/** What was not taken comes first. */
const inOrder = (one: StageGift, other: StageGift): number =>
  Number(one.reward !== 0) - Number(other.reward !== 0) || one.config.id - other.config.id;

/** Gifts for stages: the types, and those of the chosen one. */
export class AdvancedGiftPanel extends skinned(FullView, AdvancedGiftSkin) {
  static override NAME = '进阶豪礼';
  static override TITLE = '进阶';

  override OnOpen(): void {
    super.OnOpen();
    this.keyList.dataProvider = GG.AdvancedGiftModel.getKeyItemData();
    // Chosen before `_show` is first followed, since `_show` reads the type from this index.
    this.keyList.selectedIndex = 0;
    this.AddItemClick(this.keyList, () => this.follow(this._show));
    this.follow(this._show);
  }

  private _show(): void {
    const { AdvancedGiftModel: model, RoleGodSoldierModel } = GG;
    // Tabs count from 0 and types from 1, so the tabs must stand in the order of the types.
    const rows = model.rowsOf(this.keyList.selectedIndex + 1);
    // With no rows for the type, the list keeps what it showed before.
    if (!rows.length) return;
    const stage = RoleGodSoldierModel.GetRoleGSStage();
    const gifts = rows.map((config) => ({ config, isRed: stage >= config.progress, reward: model.stateOf(config) }));
    // Sorting works on the new array from `map`, so the config rows keep their order. With gift 2
    // of three taken, the ids come out as 1, 3, 2.
    this.valueList.dataProvider = gifts.sort(inOrder);
  }
}
