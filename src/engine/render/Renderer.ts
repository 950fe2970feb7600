import type { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import type { TextureSource } from '../display/texture';
import { clock } from '../time/clock';
import { Batches, newTarget, type Target } from './Batches';
import { Card } from './Card';
import { Drawings } from './drawings';
import { Painter } from './Painter';
import { Paints } from './paints';
import { Quads } from './Quads';
import { drawSmoothly, Surface } from './surfaces';
import { TextPictures } from './TextPictures';
import { Textures } from './textures';
import { tellCompressedFormats } from './uploads';

/** Milliseconds between two removals of unused textures. */
const TIDY_EVERY = 10_000;

/** Draws a stage, and only when something on it changed. */
export class Renderer {
  readonly textures: Textures;
  readonly texts = new TextPictures();
  private readonly _card: Card;
  private readonly _quads = new Quads();
  private readonly _paints = new Paints();
  private readonly _batches: Batches;
  private readonly _drawings: Drawings;
  private readonly _painter: Painter;
  private _isStale = true;
  private _tidiedAt = 0;

  constructor(readonly gl: WebGL2RenderingContext) {
    this._card = new Card(gl);
    this.textures = new Textures(gl, () => {
      this._isStale = true;
    });
    this._batches = new Batches(this._quads, this._card.units);
    this._drawings = new Drawings(this.textures, this.texts);
    const { _quads: quads, _batches: batches, _drawings: drawings, _paints: paints } = this;
    this._painter = new Painter({ quads, batches, drawings, paints });
    tellCompressedFormats(gl);
    gl.canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
    gl.canvas.addEventListener('webglcontextrestored', () => this._restore());
  }

  static create(canvas: HTMLCanvasElement): Renderer {
    const gl = canvas.getContext('webgl2', { antialias: true, depth: false, stencil: false });
    // Players read this.
    if (!gl) throw new Error('此浏览器不支持 WebGL 2，请更新浏览器或换用其他浏览器');
    return new Renderer(gl);
  }

  /** Device pixels a unit. */
  get scale(): number {
    return this._drawings.scale;
  }

  /** The screen has another size: in device pixels, with so many of them a stage unit. */
  resize(width: number, height: number, scale: number): void {
    const { canvas } = this.gl;
    canvas.width = width;
    canvas.height = height;
    this._drawings.scale = scale;
    this._isStale = true;
  }

  /** Answers whether a new frame was drawn: that is when something changed, or when it must. */
  render(stage: Stage, must = false): boolean {
    if ((!stage.isStale && !this._isStale && !must) || this.gl.isContextLost()) return false;
    stage.isStale = this._isStale = false;
    const { drawingBufferWidth: width, drawingBufferHeight: height } = this.gl;
    this._draw(stage, newTarget({ width, height, isScreen: true }), this.scale);
    if (clock.now - this._tidiedAt > TIDY_EVERY) {
      this._tidiedAt = clock.now;
      this.textures.freeUnused(clock.now);
      this.texts.freeUnused(this.gl);
    }
    return true;
  }

  /** Gives a source without pixels a picture of an object and all below it. */
  capture(object: DisplayObject, source: TextureSource): void {
    const { gl } = this;
    const scale = Math.min(this.scale, this._card.largest / Math.max(source.width, source.height));
    const surface = new Surface(gl, Math.ceil(source.width * scale), Math.ceil(source.height * scale));
    drawSmoothly(gl, surface, (smooth) => {
      const { width, height } = smooth;
      this._draw(object, newTarget({ width, height, surface: smooth }), scale);
    });
    gl.deleteFramebuffer(surface.framebuffer);
    this.textures.adopt(source, surface, scale);
  }

  /** Frees the memory on the card. Pictures that are still used will be loaded by the next renderer. */
  destroy(): void {
    this.gl.getExtension('WEBGL_lose_context')?.loseContext();
    this._forget();
  }

  private _draw(root: DisplayObject, target: Target, scale: number): void {
    this._quads.count = 0;
    this._batches.now = clock.now;
    this.texts.nextFrame();
    this._painter.paint(root, target, scale);
    this._card.draw(this._quads, this._batches, this._paints);
  }

  private _restore(): void {
    this._card.restore();
    this._forget();
    this._isStale = true;
  }

  private _forget(): void {
    this._batches.forget();
    this.textures.forget();
    this.texts.forget();
  }
}
