/*
 * Lists the skills found in baowuSkillConfig, one level at a time, in a scrolling grid under a row
 * of tabs. Choosing a tab filters the config rows by level and hands the bare skill ids to the
 * list, whose renderer draws them. A tap on an icon passes its id on to the RecoinSkillTips popup,
 * which describes that skill.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { HeroBwSkillIconItem } from './HeroBwSkillIconItem';

const HeroBwSkillPreviewTitleTabSkin = skin(
  'HeroBwSkillPreviewTitleTabSkin',
  { width: 170, height: 56 },
  image('imgBg', { source: pictures.tab, ...whole }),
  label('labName', { size: 20, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { imgBg: { source: pictures.tabChosen } } });

class HeroBwSkillPreviewTitleTab extends skinned(ItemRenderer<{ name: string }>, HeroBwSkillPreviewTitleTabSkin) {
  protected override dataChanged(): void {
    this.labName.text = this.data.name;
  }
}

const HeroBwSkillPreviewSkin = popupSkin(
  'HeroBwSkillPreviewSkin',
  { title: '技能预览' },
  tabBar('tabBar', { itemRenderer: HeroBwSkillPreviewTitleTab, gap: 8 }),
  group(
    { width: 540, height: 300 },
    scroller(
      whole,
      gridList('list', {
        itemRenderer: HeroBwSkillIconItem,
        columns: 4,
        horizontalGap: 44,
        verticalGap: 20,
        padding: 10,
      }),
    ),
  ),
);

/**
 * The order matters: the position of a name, plus one, is the level that its tab shows.
 */
const levels = ['初级技能', '中级技能', '高级技能'];

/** Every skill that treasures can have. */
export class HeroBwSkillPreviewPanel extends skinned(PopupView, HeroBwSkillPreviewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.tabBar.dataProvider = levels.map((name) => ({ name }));
    this.tabBar.selectedIndex = 0;
    // The index is set before this handler is added, so the first filling does not hang on a
    // change event: _showLevel is called outright at the end.
    this.AddChange(this.tabBar, this._showLevel);
    this.AddItemClick(this.list, ({ item }: ListItemEvent<number>) => GG.ViewManager.open('RecoinSkillTips', item));
    this._showLevel();
  }

  private _showLevel(): void {
    // Tabs count from 0 and levels from 1, so the third tab, with index 2, shows the rows whose
    // level is 3. A level without rows gives an empty list.
    const chosen = this.tabBar.selectedIndex + 1;
    const skills = rowsOf(GG.Config.baowuSkillConfig).filter(({ level }) => level === chosen);
    this.list.dataProvider = skills.map(({ skill }) => skill);
  }
}
