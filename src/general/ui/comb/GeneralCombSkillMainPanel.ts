import { rowsOf } from '../../../config/tables';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList, rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { panel } from '../../../ui/widgets/small/panel';
import { combSlots, sortCombinations } from '../../combSkills';
import type { PetCombinationRow } from '../../tables';
import { GeneralCombSkillMainItem } from './GeneralCombSkillMainItem';
import { GeneralCombSkillSkillItem } from './GeneralCombSkillSkillItem';

const GeneralCombSkillMainSkin = skin(
  'GeneralCombSkillMainSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  panel(
    'gpSlots',
    { x: 12, y: 12, width: 696, height: 216, touchEnabled: true },
    label({ text: '合击上阵', look: 'heading', x: 24, y: 12 }),
    rowList('slots', { itemRenderer: GeneralCombSkillSkillItem, gap: 36, horizontalCenter: 0, y: 54 }),
  ),
  scroller(
    'scroller',
    { x: 20, width: 680, top: 238, bottom: 4 },
    gridList('list', {
      itemRenderer: GeneralCombSkillMainItem,
      columns: 3,
      horizontalGap: 20,
      verticalGap: 14,
      paddingTop: 6,
      paddingBottom: 8,
    }),
  ),
);

/** The skills that two generals use together, and those that are in use. */
export class GeneralCombSkillMainPanel extends skinned(BaseView, GeneralCombSkillMainSkin) {
  static override ICON = 'ui_fy1_heji_heji';
  static override NAME = '合击';
  static override TITLE = '合击';
  static override TAG = TagType.GeneralCombSkill;
  static override OPENID = DeblockingType.TYPE_2123;

  override OnOpen(): void {
    this.AddClick(this.gpSlots, () => GG.ViewManager.open('GeneralChooseCombSkillPanel'));
    this.AddItemClick(this.list, ({ item }: ListItemEvent<PetCombinationRow>) =>
      GG.ViewManager.open('GeneralCombSkillInfoPanel', item.id),
    );
    this.follow(this._show);
  }

  private _show(): void {
    this.slots.dataProvider = combSlots();
    this.list.dataProvider = sortCombinations(rowsOf(GG.Config.PetCombinationConfig));
  }
}
