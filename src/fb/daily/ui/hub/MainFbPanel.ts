import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { gridList } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseListView } from '../../../../ui/framework/BaseListView';
import { type TabViewData, tabsOf } from '../../../../ui/framework/TabViewData';
import type { WindowName } from '../../../../ui/framework/windows';
import { showFbItem } from './showFbItem';

const MainFBSkin = skin(
  'MainFBSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 0, right: 0, top: 8, bottom: 4 },
    gridList('list', {
      itemRenderer: showFbItem,
      columns: 2,
      horizontalGap: 12,
      verticalGap: 12,
      paddingLeft: 12,
      paddingTop: 4,
    }),
  ),
);

/** The window of the pass of Sishui: its map, if generals have already set out. */
const sishui = (): WindowName => (GG.SiShuiGuanModel.outPetInfos.length ? 'SiShuiGuanWin' : 'SiShuiSelectGenrPanel');

const windowsOf = (): WindowName[] => [
  'AdvancedFbPanel',
  'SyqjFbPanel',
  'MaterialFbPanel',
  'ExpFbPanel',
  'WildFbPanel',
  'TaoFaMJWin',
  sishui(),
  'JianMenGuanChoosePanel',
];

/** Every dungeon that a player can enter by himself. */
export class MainFbPanel extends skinned(BaseListView, MainFBSkin) {
  static override NAME = '副本';
  static override ICON = 'fb_fuben';
  static override TAG = TagType.Instance;

  /** The entries are described like tabs. */
  static GET_TAB_DATAS = (): TabViewData[] => tabsOf(...windowsOf());

  override OnOpen(): void {
    super.OnOpen();
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    this.list.dataProvider = MainFbPanel.GET_TAB_DATAS();
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    this.list.validateNow();
    const entry = (position: number) => this.list.getElementAt(position);
    return { 1: entry(1), 2: entry(4), 3: entry(0) };
  }
}
