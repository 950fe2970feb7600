/*
 * Lets a game master type commands on the running client. The backquote key builds the input at
 * first use and then shows or hides it; enter stores the line in the history and sends what
 * commandsOf makes of it to the server side of GameLogic. Who is a game master is asked at each
 * key, so the listener can be set up before that is known.
 */
import { isGameMaster, launcher } from '../../core/host/launcher';
import { GG } from '../../core/registry/GG';
import { UIEvent } from '../../engine/ui/events';
import { TextInput } from '../../engine/ui/TextInput';
import { LayerManager } from '../../ui/framework/LayerManager';
import { commandsOf } from './gmCommands';
import { GmHistory } from './gmHistory';

const key = { enter: 13, up: 38, down: 40, backQuote: 192 } as const;

/** The command line of game masters, behind the key "`". It works on every map, as long as the client runs. */
export class GmConsole {
  private readonly _history = new GmHistory();
  private _input: TextInput | undefined;
  private _hasFocus = false;

  constructor() {
    launcher().KeyboardUtils?.addKeyDown(this._onKey, this);
  }

  private _onKey(keyCode: number): void {
    if (!isGameMaster()) return;
    const input = this._input;
    if (keyCode === key.backQuote) this._toggle();
    else if (!input?.visible) return;
    else if (keyCode === key.enter) this._send(input.text);
    else if (this._hasFocus && (keyCode === key.up || keyCode === key.down)) {
      // The history answers undefined at its ends, and then the text stays as it is.
      input.text = this._history.step(keyCode === key.up ? 1 : -1) ?? input.text;
    }
  }

  private _toggle(): void {
    this._input ??= this._createInput();
    // With the focus in the input the backquote belongs to the text being typed, so the input
    // stays open; without it a visible input closes.
    this._input.visible = !this._input.visible || this._hasFocus;
  }

  private _send(line: string): void {
    if (!line) return;
    this._history.add(line);
    for (const command of commandsOf(line)) GG.GameLogic.SendGM(command);
  }

  private _createInput(): TextInput {
    const input = new TextInput();
    Object.assign(input, { y: 300, width: 250, prompt: '点我输入命令', visible: false });
    input.addEventListener(UIEvent.FOCUS_IN, () => (this._hasFocus = true));
    input.addEventListener(UIEvent.FOCUS_OUT, () => (this._hasFocus = false));
    return LayerManager.UI_Tips.addChild(input);
  }
}
