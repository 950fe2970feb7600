import type { TextVisual } from '../display/visuals';
import { Touch, type TouchEvent } from '../input/touch';
import {
  layoutLine,
  layoutText,
  lineLeft,
  type TextAlign,
  type TextLayout,
  type TextSegment,
  type TextStyle,
  textTop,
  type VerticalAlign,
} from '../text/layout';
import type { TextRun } from '../text/run';
import { Component } from './Component';
import { type Look, looks } from './looks';
import { palette, textSizes } from './palette';

export const LabelEvent = {
  /** A link was tapped; the event's data is the text after "event:". */
  LINK: 'link',
} as const;

const defaultStyle: TextStyle = {
  size: textSizes.body,
  color: palette.light,
  font: '',
  bold: false,
  stroke: 0,
  strokeColor: palette.ink,
  letterSpacing: 0,
  lineSpacing: 0,
  align: 'left',
};

/** Text in one or more styles. Its size is known as soon as it is set. */
export class Label extends Component {
  readonly visual: TextVisual = this.draws({ type: 'text', field: this });
  private _text = '';
  private _runs: readonly TextRun[] | null = null;
  private _style: TextStyle = defaultStyle;
  private _verticalAlign: VerticalAlign = 'top';
  private _wordWrap = true;
  private _laidOut: TextLayout | null = null;
  /** The width for which it is laid out. */
  private _laidOutWidth = 0;

  constructor(text = '') {
    super();
    this.touchEnabled = false;
    if (text) this.text = text;
  }

  get text(): string {
    return this._runs ? this._runs.map((run) => run.text).join('') : this._text;
  }
  set text(value: string | number | null | undefined) {
    const next = value === null || value === undefined ? '' : String(value);
    if (!this._runs && this._text === next) return;
    this._text = next;
    this._runs = null;
    this.textChanged();
  }

  /** Text in several styles. */
  get textFlow(): readonly TextRun[] {
    return this._runs ?? [{ text: this._text }];
  }
  set textFlow(value: readonly TextRun[] | null | undefined) {
    this._runs = value ?? [];
    if (this._runs.some((run) => run.style?.href)) this._listenForLinks();
    this.textChanged();
  }

  /** One of the game's kinds of text; sets size, colour and outline. Reads as the whole style, to be put back later. */
  get look(): Look | TextStyle {
    return this._style;
  }
  set look(value: Look | TextStyle) {
    if (typeof value === 'object') {
      this._restyle(value);
      return;
    }
    const { size, textColor, ...rest } = looks[value];
    this._restyle({ bold: false, stroke: 0, ...rest, size, color: textColor });
  }

  get size(): number {
    return this._style.size;
  }
  set size(value: number) {
    this._restyle({ size: value });
  }
  get textColor(): number {
    return this._style.color;
  }
  set textColor(value: number) {
    this._restyle({ color: value });
  }
  get bold(): boolean {
    return this._style.bold;
  }
  set bold(value: boolean) {
    this._restyle({ bold: value });
  }
  get stroke(): number {
    return this._style.stroke;
  }
  set stroke(value: number) {
    this._restyle({ stroke: value });
  }
  get strokeColor(): number {
    return this._style.strokeColor;
  }
  set strokeColor(value: number) {
    this._restyle({ strokeColor: value });
  }
  get fontFamily(): string {
    return this._style.font;
  }
  set fontFamily(value: string) {
    this._restyle({ font: value });
  }
  get letterSpacing(): number {
    return this._style.letterSpacing;
  }
  set letterSpacing(value: number) {
    this._restyle({ letterSpacing: value });
  }
  get lineSpacing(): number {
    return this._style.lineSpacing;
  }
  set lineSpacing(value: number) {
    this._restyle({ lineSpacing: value });
  }
  get textAlign(): TextAlign {
    return this._style.align;
  }
  set textAlign(value: TextAlign) {
    this._restyle({ align: value });
  }
  get verticalAlign(): VerticalAlign {
    return this._verticalAlign;
  }
  set verticalAlign(value: VerticalAlign) {
    this._verticalAlign = value;
    this.redraw();
  }

  /**
   * Whether text that is too wide goes on in the next line. Otherwise it ends with dots where its `maxWidth` does, and
   * stands out at the sides of a `width`.
   */
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    this._wordWrap = value;
    this.textChanged();
  }

  get textWidth(): number {
    return this.textLayout.width;
  }
  get textHeight(): number {
    return this.textLayout.height;
  }

  /** The lines as they stand, for whoever places something beside a word. */
  get textLayout(): TextLayout {
    const width = this.room;
    if (!this._laidOut || this._laidOutWidth !== width) {
      this._laidOut = (this._wordWrap ? layoutText : layoutLine)(this.textFlow, this._style, width);
      this._laidOutWidth = width;
    }
    return this._laidOut;
  }

  /** Where the first line begins, so that the text stands at the top, in the middle or at the bottom. */
  get textTop(): number {
    return textTop(this.textLayout.height, this.height, this._verticalAlign);
  }

  /** The link under a point, if any. */
  linkAt(x: number, y: number): string | undefined {
    const layout = this.textLayout;
    const line = layout.lines.find(({ y: top, height }) => y >= this.textTop + top && y < this.textTop + top + height);
    const left = line ? lineLeft(line.width, this.width, this._style.align) : 0;
    const isHit = (segment: TextSegment) => x >= left + segment.x && x < left + segment.x + segment.width;
    return line?.segments.find(isHit)?.href;
  }

  /** The width that a line may have. */
  protected get room(): number {
    return this._wordWrap ? (this.givenWidth ?? this.maxWidth) : this.maxWidth;
  }

  protected textChanged(): void {
    this._laidOut = null;
    this.redraw();
    this.invalidateSize();
  }

  protected override measure(): void {
    this.setMeasuredSize(this.textWidth, this.textHeight);
  }

  /** Setting the same width again counts as no change, but the text may have been measured without one in between. */
  override setLayoutSize(width?: number, height?: number): void {
    super.setLayoutSize(width, height);
    if (Math.ceil(this.textHeight) !== this.measuredHeight) this.invalidateSize();
  }

  protected override onResized(): void {
    const before = this._laidOut;
    const after = this.textLayout;
    if (before && (before.width !== after.width || before.lines.length !== after.lines.length)) this.invalidateSize();
    this.redraw();
  }

  /** Only texts with links take touches by themselves. */
  private _listenForLinks(): void {
    this.touchEnabled = true;
    this.addEventListener(Touch.TAP, this._followLink, this);
  }

  private _followLink({ stageX, stageY }: TouchEvent): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    const link = this.linkAt(x, y);
    if (link !== undefined) this.dispatchEventWith(LabelEvent.LINK, false, link.replace(/^event:/, ''));
  }

  private _restyle(change: Partial<TextStyle>): void {
    this._style = { ...this._style, ...change };
    this.textChanged();
  }
}
