import { GG } from '../../../core/registry/GG';
import type { PointLike } from '../../../engine/display/geometry';
import { Touch, type TouchEvent, type TouchFollower } from '../../../engine/input/touch';
import { type Group, group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { watchWindows } from '../coveredByWindows';

/** A finger that moves the button no further than this has tapped it. */
const tapDistance = 10;

const MainSupensionSkin = skin(
  'MainSupensionSkin',
  { touchEnabled: false, touchThrough: true },
  group(
    'imgGroup',
    { width: 64, height: 64, right: 8, bottom: 323, touchEnabled: true },
    image({ source: 'ui_zjm_liaotian', ...whole }),
    redPoint({ right: -4, top: -4 }),
  ),
);

/** The way to the chat. It floats above maps and battles, makes room for windows and can be dragged out of the way. */
export class MainSupensionPanel extends skinned(BaseEuiView, MainSupensionSkin) implements TouchFollower {
  static override LAYER_LEVEL = LayerManager.UI_Message;
  /**
   * Where the button was when the finger came down, and where that was at its first move: screens tell of none before it
   * has gone some way, which a tap may do, too.
   */
  private _start: { place: Pick<Group, 'x' | 'y' | 'right' | 'bottom'>; finger?: PointLike } | undefined;
  private _stopWatching = () => {};

  override OnOpen(): void {
    this.AddEvent(Touch.BEGIN, this._press, this, this.imgGroup);
    this.follow(this._showRedPoint);
    const { UI_Main, UI_Popup } = LayerManager;
    this._stopWatching = watchWindows([UI_Main, UI_Popup], (isCovered) => {
      this.imgGroup.visible = !isCovered;
    });
  }

  override OnClose(): void {
    this._stopWatching();
  }

  touchMoved({ stageX, stageY }: TouchEvent): void {
    const start = this._start;
    if (!start) return;
    start.finger ??= { x: stageX, y: stageY };
    this.imgGroup.right = this.imgGroup.bottom = undefined;
    this.imgGroup.x = start.place.x + stageX - start.finger.x;
    this.imgGroup.y = start.place.y + stageY - start.finger.y;
  }

  touchEnded(): void {
    const { _start: start, imgGroup } = this;
    this._start = undefined;
    if (!start) return;
    const { place } = start;
    if (Math.abs(imgGroup.x - place.x) + Math.abs(imgGroup.y - place.y) > tapDistance) return;
    Object.assign(imgGroup, place);
    if (GG.ViewManager.isShow('ChatPanel')) return;
    this.redPoint.visible = false;
    GG.ViewManager.open('ChatPanel');
  }

  private _press(event: TouchEvent): void {
    if (event.isTooSoon) return;
    const { x, y, right, bottom } = this.imgGroup;
    this._start = { place: { x, y, right, bottom } };
    event.follow(this);
  }

  private _showRedPoint(): void {
    this.redPoint.visible = GG.Chat.hasNewMsg;
  }
}
