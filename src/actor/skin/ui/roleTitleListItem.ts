import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { TitleRow } from '../../tables';
import type { TitleGroup } from '../titleGroups';

const [narrow, wide] = [100, 430];
const names = { 1: 'ui_ch_zi_cjch', 2: 'ui_ch_zi_hdch', 3: 'ui_ch_zi_hych' } as const;
const waits = (title: TitleRow): boolean => GG.UserTitle.HasItem(title) && !GG.UserTitle.HasDress(title.skinid);

const TitleItemItemSkin = skin(
  'TitleItemItem',
  { height: 58 },
  image('ground', { source: pictures.row, left: 0, right: 0, top: 2, bottom: 2 }),
  label('Name', { look: 'body', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 4, top: 2 }),
).withStates({ selected: { ground: { source: pictures.rowChosen } } });

/** One title of a group. */
export class roleTitleItemItem extends skinned(ItemRenderer<TitleRow>, TitleItemItemSkin) {
  protected override dataChanged(): void {
    this.Name.text = this.data.name;
    this.Name.alpha = GG.UserTitle.HasDress(this.data.skinid) ? 1 : 0.6;
    this.redPoint.visible = waits(this.data);
  }
}

const TitleItemNewSkin = skin(
  'TitleItemNew',
  { width: narrow, height: 264 },
  image({ source: pictures.panel, ...whole }),
  image('selectImage', { source: pictures.rowChosen, x: 8, y: 8, width: 84, height: 248 }),
  image('Name', { x: 22, y: 22 }),
  image('Kai', { source: 'ui_jiantou_you', x: 36, y: 222, width: 28, height: 28 }),
  image('Shou', { source: 'ui_jiantou_zuo', x: 36, y: 222, width: 28, height: 28 }),
  scroller(
    'titles',
    { left: 104, right: 12, top: 10, bottom: 10 },
    list('ChooseList', { itemRenderer: roleTitleItemItem }),
  ),
  redPoint({ x: 70, y: 4 }),
);

/** One group of titles. The group of the chosen title is open. */
export class roleTitleListItem extends skinned(ItemRenderer<TitleGroup>, TitleItemNewSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
  }

  protected override dataChanged(): void {
    const { type, titles, chosen } = this.data;
    this.Name.source = names[type];
    this.redPoint.visible = titles.some(waits);
    this.ChooseList.dataProvider = titles;
    this.ChooseList.selectedIndex = chosen ? titles.indexOf(chosen) : -1;
    this.setSelected(Boolean(chosen));
  }

  setSelected(isOpen: boolean): void {
    this.width = isOpen ? wide : narrow;
    this.selectImage.visible = this.Shou.visible = this.titles.visible = isOpen;
    this.Kai.visible = !isOpen;
  }
}
