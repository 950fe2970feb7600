import { GlobalCache } from '../../core/display/GlobalCache';
import { StageUtils } from '../../core/display/StageUtils';
import { LocationProperty } from '../../core/host/LocationProperty';
import type { NineSlice } from '../../engine/display/texture';
import { button } from '../../engine/ui/Button';
import { group, row } from '../../engine/ui/Group';
import { LineLayout } from '../../engine/ui/lines';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { part, skin, skinned } from '../../engine/ui/skin';
import { tabBar } from '../../engine/ui/TabBar';
import { CommonWindowBase } from './CommonWindowBase';
import { hostButtons } from './hostButtons';
import { whole } from './skinParts';
import { tabView } from './TabView';

const signSkin = (name: string, source: string) =>
  skin(
    name,
    { width: 64, height: 64 },
    image('background', { source, left: 4, right: 4, top: 4, bottom: 4 }),
  ).withStates({ down: { background: { alpha: 0.8 } } });

/** The way back, and the way to an explanation. */
const ReturnButtonSkin = signSkin('ReturnButtonSkin', 'ui_btn_return');
export const HelpButtonSkin = signSkin('HelpButtonSkin', 'ui_btn_help');

/** Pages that are higher than the window show more of its edges. */
const beyond = 200;
const beam = { left: 0, right: 0, slice: [8, 12, 8, 12] as NineSlice };

/** Tells of tabs beyond an end of the bar. */
const more = {
  source: 'ui_jiantou_you',
  width: 22,
  height: 22,
  anchorOffsetX: 11,
  anchorOffsetY: 11,
  verticalCenter: -10,
  visible: false,
};

/** Frame of a full window: title and currencies above, pages in the middle, tabs and the way back below. */
const CommonWindowBgSkin = skin(
  'CommonWindowBgSkin',
  { percentWidth: 100, percentHeight: 100 },
  image('bgImg', { source: 'tyzy_Bg1', ...whole }),
  tabView('viewStack', { horizontalCenter: 0, top: 92, bottom: 118 }),
  group(
    'topGroup',
    { horizontalCenter: 0, top: 0, height: 92 },
    image({ source: 'ui_window_top', ...beam, top: -beyond, bottom: 0 }),
    row(
      { gap: 12, left: 28, verticalCenter: -4, align: 'center' },
      label('nameIcon', { look: 'title', wordWrap: false }),
      button('helpBtn', { skinName: HelpButtonSkin.name }),
    ),
    row('itemsGroup', { gap: 12, right: 20, verticalCenter: -4, align: 'center' }),
  ),
  group(
    'bottomGroup',
    { horizontalCenter: 0, bottom: 0, height: 118 },
    image('imgBotton', { source: 'ui_window_bottom', ...beam, top: 0, bottom: -beyond }),
    scroller('scrollTab', { left: 12, right: 160, top: 10, height: 100 }, tabBar('tabBar', { gap: 4 })),
    image('moreLeft', { ...more, left: -4, rotation: 180 }),
    image('moreRight', { ...more, right: 146 }),
    button('returnBtn', { skinName: ReturnButtonSkin.name, right: 84, verticalCenter: 0 }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: 16, verticalCenter: 0, visible: false }),
  ),
);

export class CommonWindowBg extends skinned(CommonWindowBase, CommonWindowBgSkin) {
  private _roomForTabs = 0;

  /** Layers end before the edges of a wide stage, frames do not. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const wide of [this.topGroup, this.bottomGroup, this.viewStack]) {
      wide.width = StageUtils.ins().getWidth();
    }
    if (LocationProperty.SmallSys()) this._makeRoomForHost();
  }

  /** Two currencies stand beside the buttons of the host page, one below the other. */
  private _makeRoomForHost(): void {
    const { itemsGroup } = this;
    itemsGroup.right = hostButtons.width;
    itemsGroup.scaleX = itemsGroup.scaleY = 0.84;
    itemsGroup.layout = new LineLayout(true, { gap: -12 });
  }

  protected override onLaidOut(): void {
    const { tabBar, scrollTab } = this;
    // A window opens before it knows how much of the bar can be seen.
    if (scrollTab.width !== this._roomForTabs) {
      this._roomForTabs = scrollTab.width;
      this.bringInSight();
    }
    const beyondEnd = tabBar.contentWidth - scrollTab.width - tabBar.scrollH;
    this.moreLeft.visible = scrollTab.visible && tabBar.scrollH > 1;
    this.moreRight.visible = scrollTab.visible && beyondEnd > 1;
  }

  /** While a full window covers the map, the map hides itself and rests. */
  protected override onAddedToStage(): void {
    super.onAddedToStage();
    GlobalCache.GAME_FULL_UI_NUM++;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    GlobalCache.GAME_FULL_UI_NUM--;
  }
}

export const commonWindowBg = part(CommonWindowBg);
