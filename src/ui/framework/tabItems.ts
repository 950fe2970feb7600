import { Deblocking } from '../../core/deblocking/Deblocking';
import type { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from './ItemRenderer';
import { redPoint, whole } from './skinParts';
import type { TabViewData } from './TabViewData';
import { tagBinder } from './tagBinder';

const hideIfNotShown = (item: ItemRenderer, tab: TabViewData | undefined) => {
  item.visible = item.includeInLayout = !tab?.notShow;
};

/** A tab of a bar. Its red dot follows the tag of its page while it is on screen. */
export class TabMenuBarItemBase extends ItemRenderer {
  declare readonly redPoint?: Component;
  /** What the dot follows, unless the window has bound it to something else. */
  private _tag: number | undefined;

  get tab(): TabViewData | undefined {
    return this.data;
  }

  protected override addEvents(): void {
    this._bindTag();
  }

  protected override delEvents(): void {
    if (this.redPoint) tagBinder().unRegisterTag(this.redPoint);
    this._tag = undefined;
  }

  protected override dataChanged(): void {
    // Whoever looks for a tab on screen finds it by what stands on it.
    this.name = this.tab?.name ?? '';
    if (this.stage) this._bindTag();
    hideIfNotShown(this, this.tab);
  }

  private _bindTag(): void {
    const tag = this.tab?.tag ?? 0;
    if (!this.redPoint || tag === this._tag) return;
    this._tag = tag;
    tagBinder().registerTag(tag, this.redPoint);
  }
}

/** Lower part of a full window: a picture and its name, or what it takes to unlock the page. */
const WindowTabBarItemSkin = skin(
  'WindowTabBarItemSkin',
  { width: 106, height: 96 },
  image('imgSelect', { source: 'ui_tab_select', ...whole, visible: false }),
  image('iconImg', { width: 64, height: 64, horizontalCenter: 0, top: 4 }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, bottom: 4 }),
  group(
    'tipsGroup',
    { ...whole, visible: false },
    label('nameLabel', { look: 'number', horizontalCenter: 0, top: 22 }),
    label('openTipsLabel', {
      look: 'note',
      horizontalCenter: 0,
      bottom: 10,
      maxWidth: 110,
      textAlign: 'center',
    }),
  ),
  redPoint({ right: 8, top: 2 }),
).withStates({ selected: { imgSelect: { visible: true } } });

/** The usual tab of a window. */
export class WindowTabBarItem extends skinned(TabMenuBarItemBase, WindowTabBarItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    const { tab } = this;
    if (!tab) return;
    const isOpen = !tab.openid || Deblocking.Check(tab.openid, true);
    this.tipsGroup.visible = !isOpen;
    this.iconImg.visible = this.labelDisplay.visible = isOpen;
    this.iconImg.source = isOpen ? tab.icon : '';
    this.labelDisplay.text = this.nameLabel.text = tab.name || tab.title || ' ';
    this.openTipsLabel.text = isOpen ? '' : (Deblocking.getItemData(tab.openid)?.desc ?? '');
  }
}

const PropTabBarItemSkin = skin(
  'PropTabBarItemSkin',
  { width: 140, height: 64 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  image('iconImg', { horizontalCenter: 0, verticalCenter: 0 }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A tab with its name and, where the page has one, a picture. */
export class PropTabBarItem extends skinned(TabMenuBarItemBase, PropTabBarItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.labelDisplay.text = this.tab?.name || ' ';
    this.iconImg.source = this.tab?.icon ?? '';
  }
}

const NarrowTabBarItemSkin = skin(
  'NarrowTabBarItemSkin',
  { width: 122, height: 64 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('labelDisplay', { look: 'button', size: 22, horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 2, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** For popups with five tabs. */
export class NarrowTabBarItem extends skinned(TabMenuBarItemBase, NarrowTabBarItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.labelDisplay.text = this.tab?.name || ' ';
  }
}

/** A tab whose picture has a second version for the chosen one. */
export class PropTabBarSeItem extends PropTabBarItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.invalidateState();
  }

  protected override getSkinState(): string | undefined {
    const icon = this.tab?.icon;
    if (icon) this.iconImg.source = this.selected ? `${icon}_s` : icon;
    return super.getSkinState();
  }
}

const ActivityTabItemSkin = skin(
  'ActivityTabItemSkin',
  { width: 120, height: 110 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  image('iconImg', { width: 72, height: 72, horizontalCenter: 0, top: 4 }),
  image('iconTxtImg', { horizontalCenter: 0, bottom: 4 }),
  label('labelDisplay', { visible: false }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A tab of an activity window: its name is a picture. */
export class ActivityTabItem extends skinned(TabMenuBarItemBase, ActivityTabItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.labelDisplay.text = this.tab?.name || ' ';
    this.iconImg.source = this.tab?.icon ?? '';
    this.iconTxtImg.source = this.tab?.name ?? '';
  }
}

const ButtonListItemSkin = skin(
  'ButtonListItemSkin',
  { width: 136, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  image('ItemBg', { width: 56, height: 56, horizontalCenter: 0, verticalCenter: 0, alpha: 0.35 }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' }, labelDisplay: { textColor: 0xffffff } } });

/** A tab in the tab list of a panel. */
export class ButtonListItem extends skinned(TabMenuBarItemBase, ButtonListItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.labelDisplay.text = this.tab?.name ?? '';
    this.ItemBg.source = this.tab?.icon;
  }
}

/** The text of a tab that becomes as wide as it needs. */
export const wideningText = label('labelDisplay', {
  look: 'button',
  left: 14,
  right: 14,
  verticalCenter: 0,
  textAlign: 'center',
  wordWrap: false,
});

const CommonTabItemSkin = skin(
  'CommonTabItemSkin',
  { minWidth: 130, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  wideningText,
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A tab that shows the name of its entry and nothing else. */
export class CommonTabItem extends skinned(ItemRenderer<{ name?: string } | undefined>, CommonTabItemSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data?.name ?? '';
  }
}

const GrowUpGiftTabItemSkin = skin(
  'GrowUpGiftTabItemSkin',
  { width: 120, height: 120 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  image('iconImg', { width: 76, height: 76, horizontalCenter: 0, top: 6 }),
  image('imgName', { horizontalCenter: 0, bottom: 6 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A tab of gifts: both its icon and its name are pictures. */
export class GrowUpGiftTabItem extends skinned(
  ItemRenderer<{ icon: string; name: string } | undefined>,
  GrowUpGiftTabItemSkin,
) {
  protected override dataChanged(): void {
    this.iconImg.source = this.data?.icon ?? '';
    this.imgName.source = this.data?.name ?? '';
  }
}
