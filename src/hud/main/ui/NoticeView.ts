import { plainSpans } from '../../../core/text/plainSpans';
import { DisplayEvent } from '../../../engine/display/DisplayObject';
import { Rectangle } from '../../../engine/display/geometry';
import { Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { noticeBand } from '../../../shared/screen/noticeBand';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { heightBeyondLayers, LayerManager } from '../../../ui/framework/LayerManager';
import { GameMapChildType, mapHost } from '../../../ui/framework/mapHost';
import { whole } from '../../../ui/framework/skinParts';
import { watchWindows } from '../coveredByWindows';

/** Wider than any screen. */
const widest = 2000;
const largestLetter = 28;
/** Milliseconds for each pixel of a text: long ones take their time. */
const pace = 25;

/** Where they pass on each kind of map: beneath what stands at its top. Over a city they come out of a horn. */
const inCity = { top: noticeBand.top, height: 40, scale: 1, picture: 'ui_zjm_pmdbg', from: 55 };
const inField = { ...inCity, picture: 'ui_zjm_gdxxdk', from: 0 };
const inBattle = { ...inField, top: 180 };
/** In small letters between the title and the edge of the screen, which is further away on tall phones. */
const overWindow = { ...inField, height: 26, scale: 0.84 };

function place(): typeof inCity {
  if (LayerManager.HasMainPanel()) {
    return { ...overWindow, top: 0 - Math.min(overWindow.height, heightBeyondLayers() / 2) };
  }
  const map = mapHost().getCurMap();
  if (map === GameMapChildType.Fight) return inBattle;
  return map === GameMapChildType.MainCity || map === GameMapChildType.City ? inCity : inField;
}

const NoticeViewSkin = skin(
  'NoticeViewSkin',
  { touchEnabled: false, touchChildren: false },
  group(
    'strip',
    { left: 0, right: 0, height: inCity.height, visible: false },
    image('imgBg', whole),
    group(
      'lane',
      whole,
      label('text', { verticalCenter: 0, size: 24, textColor: 0xff8534, stroke: 2, wordWrap: false }),
    ),
    image('imgHorn', { source: 'ui_zjm_pmd', left: 10, verticalCenter: 0, width: 40, height: 40 }),
  ),
);

/** Announcements that pass over the screen one after the other. */
export class NoticeView extends skinned(BaseEuiView, NoticeViewSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;
  private readonly _waiting: string[] = [];
  private _stopWatching = () => {};

  override OnOpen(): void {
    this.follow(this._place);
    this.AddEvent(DisplayEvent.RESIZE, this._place, this, this);
    this._stopWatching = watchWindows([LayerManager.UI_Main], () => this.follow(this._place));
  }

  override OnClose(): void {
    this._stopWatching();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  /** Rich text, which waits for its turn. */
  showNotice(text: string): void {
    this._waiting.push(text);
    if (!this.strip.visible) this._next();
  }

  private _next(): void {
    const next = this._waiting.shift();
    this.strip.visible = next !== undefined;
    if (next === undefined) return;
    const { text } = this;
    text.textFlow = plainSpans(next, largestLetter);
    text.x = LayerManager.UI_Tips.width ?? 0;
    const end = place().from - text.textWidth;
    Tween.get(text)
      .to({ x: end }, pace * text.textWidth)
      .call(this._next, this);
  }

  /** A text that is on its way keeps its course. */
  private _place(): void {
    const { top, height, scale, picture, from } = place();
    Object.assign(this.strip, { top, height });
    this.text.scaleX = this.text.scaleY = scale;
    this.imgBg.source = picture;
    this.imgHorn.visible = from > 0;
    this.lane.mask = new Rectangle(from, 0, widest, height);
  }
}
