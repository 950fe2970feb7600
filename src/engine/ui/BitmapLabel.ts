import type { GlyphVisual } from '../display/visuals';
import type { BitmapFont } from '../res/BitmapFont';
import { lineLeft, type TextAlign, textTop, type VerticalAlign } from '../text/layout';
import { fontCounter, getFont } from './adapters';
import { Component } from './Component';
import { part } from './skin';

/** Text in letters that were drawn as pictures. Its size is known as soon as text and font are there. */
export class BitmapLabel extends Component {
  readonly visual: GlyphVisual = this.draws({ type: 'glyphs', glyphs: [], smoothing: true });
  private _text = '';
  private _font: string | BitmapFont | null = null;
  private _letters: BitmapFont | null = null;
  private _letterSpacing = 0;
  private _lineSpacing = 0;
  private _textAlign: TextAlign = 'left';
  private _verticalAlign: VerticalAlign = 'top';

  constructor(font?: string | BitmapFont, text = '') {
    super();
    this.touchEnabled = false;
    this._text = text;
    if (font) this.font = font;
  }

  get text(): string {
    return this._text;
  }
  set text(value: string | number | null | undefined) {
    const next = value === null || value === undefined ? '' : String(value);
    if (this._text === next) return;
    this._text = next;
    this._changed();
  }

  /** A font, or the name or URL of one. */
  get font(): string | BitmapFont | null {
    return this._font;
  }
  set font(value: string | BitmapFont | null | undefined) {
    const next = value || null;
    if (this._font === next) return;
    this._font = next;
    if (this.stage) this.countUse();
    this.loadFont(next);
  }

  get letterSpacing(): number {
    return this._letterSpacing;
  }
  set letterSpacing(value: number) {
    this._letterSpacing = value;
    this._changed();
  }
  get lineSpacing(): number {
    return this._lineSpacing;
  }
  set lineSpacing(value: number) {
    this._lineSpacing = value;
    this._changed();
  }
  get textAlign(): TextAlign {
    return this._textAlign;
  }
  set textAlign(value: TextAlign) {
    this._textAlign = value;
    this.invalidateLayout();
  }
  get verticalAlign(): VerticalAlign {
    return this._verticalAlign;
  }
  set verticalAlign(value: VerticalAlign) {
    this._verticalAlign = value;
    this.invalidateLayout();
  }
  get smoothing(): boolean {
    return this.visual.smoothing;
  }
  set smoothing(value: boolean) {
    this.visual.smoothing = value;
    this.redraw();
  }

  get textWidth(): number {
    return this.measuredWidth;
  }
  get textHeight(): number {
    return this.measuredHeight;
  }

  /** Override to look for fonts elsewhere first. */
  protected loadFont(font: string | BitmapFont | null): void {
    if (typeof font !== 'string') this.showFont(font);
    else getFont(font, (letters) => this._font === font && this.showFont(letters));
  }

  protected showFont(letters: BitmapFont | null): void {
    if (this._letters === letters) return;
    this._letters = letters;
    this._changed();
  }

  /** Override for labels whose font is never released. */
  protected countUse(): void {
    fontCounter().count(this, typeof this._font === 'string' ? this._font : '');
  }

  /** Off the stage a label holds no named font, so that the font can be released. */
  protected override onAddedToStage(): void {
    super.onAddedToStage();
    if (typeof this._font !== 'string') return;
    this.countUse();
    this.loadFont(this._font);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    if (typeof this._font !== 'string') return;
    fontCounter().release(this);
    this.showFont(null);
  }

  protected override measure(): void {
    const lines = this._text ? this._text.split(/\r\n|\r|\n/) : [];
    const height = this._letters?.lineHeight ?? 0;
    const width = lines.reduce((most, line) => Math.max(most, this._widthOf(line)), 0);
    this.setMeasuredSize(width, lines.length * (height + this._lineSpacing) - (lines.length ? this._lineSpacing : 0));
  }

  protected override updateLayout(width: number, height: number): void {
    let y = Math.round(textTop(this.measuredHeight, height, this._verticalAlign));
    const glyphs: GlyphVisual['glyphs'][number][] = [];
    for (const line of this._text.split(/\r\n|\r|\n/)) {
      let x = Math.round(lineLeft(this._widthOf(line), width, this._textAlign));
      for (const letter of line) {
        const texture = this._letters?.getTexture(letter);
        if (texture) glyphs.push({ texture, x, y });
        x += this._advanceOf(letter);
      }
      y += (this._letters?.lineHeight ?? 0) + this._lineSpacing;
    }
    this.visual.glyphs = glyphs;
    this.redraw();
  }

  private _changed(): void {
    this.invalidateSize();
    this.invalidateLayout();
  }

  private _widthOf(line: string): number {
    let width = 0;
    for (const letter of line) width += this._advanceOf(letter);
    return width ? width - this._letterSpacing : 0;
  }

  /** A blank is as wide as a third of the line is high; letters that the font lacks take no room. */
  private _advanceOf(letter: string): number {
    const texture = this._letters?.getTexture(letter);
    if (texture) return texture.width + this._letterSpacing;
    return letter === ' ' ? Math.round((this._letters?.lineHeight ?? 0) / 3) + this._letterSpacing : 0;
  }
}

export const bitmapLabel = part(BitmapLabel);
