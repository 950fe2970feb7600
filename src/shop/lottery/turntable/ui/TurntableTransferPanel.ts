/*
 * Puts the two turntables behind a row of tabs made of pictures. The list of tabs is built from
 * the panel classes, and each tab makes two picture names from its icon, one for each state. The
 * skin then swaps the pictures by itself, so selecting a tab needs no code here.
 */
import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseListView } from '../../../../ui/framework/BaseListView';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { TabMenuBarItemBase } from '../../../../ui/framework/tabItems';
import { LuckTurntablePanel, SeniorTurntablePanel } from './TurntableBasePanel';

/**
 * Both pictures fill the tab, and one is hidden in either state; a state that changed only one of
 * them would show both or none.
 */
const TurntabelTabSkin = skin(
  'TurntabelTabSkin',
  { width: 240, height: 68 },
  image('imgBg1', whole),
  image('imgBg2', { ...whole, visible: false }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { imgBg1: { visible: false }, imgBg2: { visible: true } } });

/** A tab of which each state is a picture. */
export class TurntabelTabItem extends skinned(TabMenuBarItemBase, TurntabelTabSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    const { icon = '' } = this.tab ?? {};
    // The icon is the common part of both names: ui_xyzp_anniu_gaoji0 becomes
    // ui_xyzp_anniu_gaoji01, and ui_xyzp_anniu_gaoji02 when selected.
    this.imgBg1.source = `${icon}1`;
    this.imgBg2.source = `${icon}2`;
  }
}

const TurntableTransferSkin = pageSkin(
  'TurntableTransferSkin',
  rowList('tabList', { itemRenderer: TurntabelTabItem, gap: 20, horizontalCenter: 0, y: 12 }),
);

/** Each turntable is a page. */
export class TurntableTransferPanel extends skinned(BaseListView, TurntableTransferSkin) {
  static override NAME = '幸运转盘';
  static override TITLE = '幸运转盘';
  static override ICON = 'xyzp_xyzp';
  static override TAG = TagType.luckTurntable;
  static override SCREEN_FULL = true;
  static GET_TAB_DATAS = () => tabsOf(LuckTurntablePanel, SeniorTurntablePanel);

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Uses the static function that also serves callers without an instance, so both get the same
    // tabs.
    this.SetTabView(TurntableTransferPanel.GET_TAB_DATAS());
  }
}
