import { StageUtils } from '../../core/display/StageUtils';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { Touch, type TouchEvent, type TouchFollower } from '../../engine/input/touch';
import { group } from '../../engine/ui/Group';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';

/** A finger that moves the button no further than this has tapped it. */
const tapDistance = 10;

const MainSupensionSkin = skin(
  'MainSupensionSkin',
  { touchEnabled: false, touchThrough: true },
  group(
    'imgGroup',
    { width: 64, height: 64, touchEnabled: true },
    image({ source: 'ui_zjm_liaotian', left: 0, right: 0, top: 0, bottom: 0 }),
    image('redPoint', { source: 'tyzy_red', right: -4, top: -4, visible: false }),
  ),
);

/** The way to the chat. It floats above everything and can be dragged out of the way. */
export class MainSupensionPanel extends skinned(BaseEuiView, MainSupensionSkin) implements TouchFollower {
  static override LAYER_LEVEL = LayerManager.UI_Message;
  /** Where the finger came down, and where the button was then. */
  private _start: { stageX: number; stageY: number; x: number; y: number } | undefined;

  protected override initUI(): void {
    this.imgGroup.x = StageUtils.ins().getWidth() - 72;
    this.imgGroup.y = StageUtils.ins().getHeight() - 387;
  }

  override OnOpen(): void {
    this.AddEvent(Touch.BEGIN, this._press, this, this.imgGroup);
    this.observe(MessageDef.CHAT_NEW_MSG, this._showRedPoint);
    this._showRedPoint();
  }

  touchMoved({ stageX, stageY }: TouchEvent): void {
    const start = this._start;
    if (!start) return;
    this.imgGroup.x = start.x + stageX - start.stageX;
    this.imgGroup.y = start.y + stageY - start.stageY;
  }

  touchEnded(): void {
    const { _start: start, imgGroup } = this;
    this._start = undefined;
    if (!start || Math.abs(imgGroup.x - start.x) + Math.abs(imgGroup.y - start.y) > tapDistance) return;
    if (GG.ViewManager.isShow('ChatPanel')) return;
    this.redPoint.visible = false;
    GG.ViewManager.open('ChatPanel');
  }

  private _press(event: TouchEvent): void {
    const { x, y } = this.imgGroup;
    this._start = { stageX: event.stageX, stageY: event.stageY, x, y };
    event.follow(this);
  }

  private _showRedPoint(): void {
    this.redPoint.visible = GG.Chat.hasNewMsg;
  }
}
