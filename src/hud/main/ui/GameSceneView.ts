import { isGameMaster, launcher } from '../../../core/host/launcher';
import { GG } from '../../../core/registry/GG';
import { UIEvent } from '../../../engine/ui/events';
import { skin, skinned } from '../../../engine/ui/skin';
import { TextInput } from '../../../engine/ui/TextInput';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { GmHistory } from '../gmHistory';

const key = { enter: 13, up: 38, down: 40, backQuote: 192 } as const;

const GameFightSceneSkin = skin('GameFightSceneSkin', { touchEnabled: false, touchThrough: true });

/** What lies beneath all other panels of the main screen, and the command line of game masters. */
export class GameSceneView extends skinned(BaseEuiView, GameFightSceneSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.BOTTOM;
  private readonly _history = new GmHistory();
  private _input: TextInput | undefined;
  private _hasFocus = false;

  /** The command line works on every map, whether the panel is shown or not. */
  protected override initUI(): void {
    launcher().KeyboardUtils?.addKeyDown(this._onKey, this);
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  private _onKey(keyCode: number): void {
    if (!isGameMaster()) return;
    const input = this._input;
    if (keyCode === key.backQuote) this._toggle();
    else if (!input?.visible) return;
    else if (keyCode === key.enter) this._send(input.text);
    else if (this._hasFocus && (keyCode === key.up || keyCode === key.down)) {
      input.text = this._history.step(keyCode === key.up ? 1 : -1) ?? input.text;
    }
  }

  private _toggle(): void {
    this._input ??= this._createInput();
    this._input.visible = !this._input.visible || this._hasFocus;
  }

  private _send(command: string): void {
    if (!command) return;
    this._history.add(command);
    GG.GameLogic.SendGM(command);
  }

  private _createInput(): TextInput {
    const input = new TextInput();
    Object.assign(input, { y: 300, width: 250, prompt: '点我输入命令', visible: false });
    input.addEventListener(UIEvent.FOCUS_IN, () => (this._hasFocus = true));
    input.addEventListener(UIEvent.FOCUS_OUT, () => (this._hasFocus = false));
    return LayerManager.UI_Tips.addChild(input);
  }
}
