import { HostConfig } from '../core/host/HostConfig';
import { launcher } from '../core/host/launcher';
import { Shape } from '../engine/display/Shape';
import { Touch } from '../engine/input/touch';
import { storage } from '../engine/res/storage';
import { EditableText } from '../engine/ui/EditableText';
import { Group } from '../engine/ui/Group';
import { Label } from '../engine/ui/Label';

const ENTER = 13;
const [width, height] = [480, 800];
const KEY = 'account';

/** A box in the middle of the view, `below` it by so much, and a text over it. */
function boxed<T extends Label>(view: Group, label: T, boxWidth: number, below: number): T {
  const left = (width - boxWidth) / 2;
  const top = (height - 50) / 2 + below;
  view.addChild(new Shape().fill(0x000000, 0.5).rect(left, top, boxWidth, 50));
  const place = { x: left, y: top, width: boxWidth, height: 50, textAlign: 'center', verticalAlign: 'middle' } as const;
  return view.addChild(Object.assign(label, place));
}

/**
 * Lets developers sign in with the name of a test account, where there is no platform that knows the player. The
 * shipped client has no such view: the name stands in the place of a token.
 */
export class MainTestLogin {
  /** For launchers; `done` is called once a name was entered. */
  static GetLoginView(done: () => void): Group | undefined {
    if (!import.meta.env.DEV) return undefined;
    const view = Object.assign(new Group(), { width, height });
    view.addChild(new Shape().fill(0xffffff).rect(0, 0, width, height));
    const field = boxed(view, new EditableText(storage.getItem(KEY) ?? ''), 300, 0);
    const button = boxed(view, new Label('开始游戏'), 150, 100);
    button.touchEnabled = true;

    const { KeyboardUtils } = launcher();
    const onKey = (keyCode: number) => keyCode === ENTER && submit();
    const submit = () => {
      HostConfig.urlParam.set('token', field.text);
      storage.setItem(KEY, field.text);
      view.removeFromParent();
      button.removeEventListener(Touch.TAP, submit);
      KeyboardUtils?.removeKeyDown(onKey);
      done();
    };
    button.addEventListener(Touch.TAP, submit);
    KeyboardUtils?.addKeyDown(onKey);
    return view;
  }
}
