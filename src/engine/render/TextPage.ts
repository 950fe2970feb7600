import { ExtensionType, extensions, TextureSource as PixiSource, Texture as PixiTexture } from 'pixi.js';
import { Shelves, type Spot } from './Shelves';

export type Pen = CanvasRenderingContext2D;

/** One large picture in which many texts are drawn. Only the part that changed is sent to the graphics card. */
export class TextPage {
  readonly pen: Pen;
  readonly texture: PixiTexture;
  readonly shelves: Shelves;
  private readonly _source: PageSource;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    this.pen = canvas.getContext('2d', { willReadFrequently: true })!;
    this.pen.textBaseline = 'alphabetic';
    this.pen.lineJoin = 'round';
    this.shelves = new Shelves(width, height);
    this._source = new PageSource(canvas);
    this.texture = new PixiTexture({ source: this._source });
  }

  /** Empties a spot before it is drawn on, and remembers to send it. */
  open({ x, y, width, height }: Spot): Pen {
    this.pen.clearRect(x, y, width, height);
    this._source.touch(x, y, x + width, y + height);
    return this.pen;
  }

  /** Sends what was drawn since the last call. */
  send(): void {
    if (this._source.isTouched) this._source.emit('update', this._source);
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}

class PageSource extends PixiSource<HTMLCanvasElement> {
  left = Number.POSITIVE_INFINITY;
  top = Number.POSITIVE_INFINITY;
  right = 0;
  bottom = 0;

  constructor(canvas: HTMLCanvasElement) {
    super({ resource: canvas, autoGarbageCollect: false });
    this.uploadMethodId = 'textPage';
  }

  get isTouched(): boolean {
    return this.right > 0;
  }

  touch(left: number, top: number, right: number, bottom: number): void {
    this.left = Math.min(this.left, left);
    this.top = Math.min(this.top, top);
    this.right = Math.max(this.right, right);
    this.bottom = Math.max(this.bottom, bottom);
  }

  clean(): void {
    this.left = this.top = Number.POSITIVE_INFINITY;
    this.right = this.bottom = 0;
  }
}

type GlTexture = {
  target: number;
  width: number;
  height: number;
  internalFormat: number;
  format: number;
  type: number;
};

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: 'textPage',
  ref: {
    id: 'textPage',
    upload(source: PageSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number): void {
      const { target, internalFormat, format, type } = texture;
      const { resource, left, top, right, bottom } = source;
      if (texture.width !== source.pixelWidth || texture.height !== source.pixelHeight) {
        texture.width = source.pixelWidth;
        texture.height = source.pixelHeight;
        gl.texImage2D(target, 0, internalFormat, format, type, resource);
      } else if (version < 2) {
        gl.texSubImage2D(target, 0, 0, 0, format, type, resource);
      } else {
        gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, left);
        gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
        gl.texSubImage2D(target, 0, left, top, right - left, bottom - top, format, type, resource);
        gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
        gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
      }
      source.clean();
    },
  },
});
