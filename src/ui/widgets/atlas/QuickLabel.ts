/*
 * Shows a text as a picture from an atlas sheet, while a Label of its own holds the text and its
 * look. The setters all run through one private method, which writes to that Label and then tells
 * the sheet. Labels with equal keys look alike, which is what lets them share a picture. A label
 * belongs to the sheet from entering the stage until leaving it.
 */
import { Bitmap } from '../../../engine/display/Bitmap';
import { parseHtml } from '../../../engine/text/htmlParser';
import type { TextAlign } from '../../../engine/text/layout';
import type { TextRun } from '../../../engine/text/run';
import { Label } from '../../../engine/ui/Label';
import type { AtlasLabel, DSpriteSheet } from './DSpriteSheet';

const usualSize = 30;

/** A text that is shown as a picture out of an atlas. Equal texts share one. */
export class QuickLabel extends Bitmap implements AtlasLabel {
  static readonly RENDER = 'renderQuickLabel';
  readonly textField = Object.assign(new Label(), { size: usualSize });
  private _html = '';

  constructor(readonly dSpriteSheet: DSpriteSheet) {
    super();
  }

  /** All that decides what the text looks like; nothing without text. */
  get key(): string | undefined {
    const { textFlow, text, textColor, width, height, size, textAlign } = this.textField;
    if (!text) return undefined;
    // Runs count with their styles, so equal words in different colours get different keys. A run
    // 'A' with the style { color: 255, size: 20 } becomes 'A255,20'.
    const runs = textFlow.map((run) => run.text + Object.values(run.style ?? {}).join());
    return [runs.join(), textColor, width, height, size, textAlign].join();
  }

  get text(): string {
    return this.textField.text;
  }
  set text(value: string) {
    this._change({ text: value });
  }

  get htmlText(): string {
    return this.text ? this._html : '';
  }
  set htmlText(value: string) {
    this._html = value;
    const runs: TextRun[] = [];
    // The parser puts its runs into the array handed in, so the array is complete only after this
    // call.
    parseHtml(value, undefined, runs);
    this._change({ textFlow: runs });
  }

  get textFlow(): readonly TextRun[] {
    return this.textField.textFlow;
  }
  set textFlow(value: readonly TextRun[]) {
    this._change({ textFlow: value });
  }

  get textColor(): number {
    return this.textField.textColor;
  }
  set textColor(value: number) {
    this._change({ textColor: value });
  }

  /** Width and height of the field. */
  get textWidth(): number {
    return this.textField.width;
  }
  set textWidth(value: number) {
    this._change({ width: value });
  }
  get textHeight(): number {
    return this.textField.height;
  }
  set textHeight(value: number) {
    this._change({ height: value });
  }

  get size(): number {
    return this.textField.size;
  }
  set size(value: number) {
    this._change({ size: value });
  }

  get textAlign(): TextAlign {
    return this.textField.textAlign;
  }
  set textAlign(value: TextAlign) {
    this._change({ textAlign: value });
  }

  /** The atlas has given the label its picture. */
  onRender(): void {
    this.dispatchEventWith(QuickLabel.RENDER);
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.dSpriteSheet.addChild(this);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.dSpriteSheet.removeChild(this);
  }

  private _change(values: Partial<Label>): void {
    // The old key must be read before the assignment, since it is computed from the field and
    // cannot be had afterwards. The sheet gets it along with the label, whose key is by then the
    // new one.
    const before = this.key;
    Object.assign(this.textField, values);
    this.dSpriteSheet.onChange(before, this);
  }
}
