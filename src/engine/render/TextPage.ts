import { CardPicture, CardTexture } from './CardPicture';
import { Shelves, type Spot } from './Shelves';

export type Pen = CanvasRenderingContext2D;

/** One large picture in which many texts are drawn. Only the part that changed is sent to the graphics card. */
export class TextPage extends CardPicture {
  readonly pen: Pen;
  readonly shelves: Shelves;
  private _left = 0;
  private _top = 0;
  private _right = 0;
  private _bottom = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    super(new CardTexture());
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    this.pen = canvas.getContext('2d', { willReadFrequently: true })!;
    this.pen.textBaseline = 'alphabetic';
    this.pen.lineJoin = 'round';
    // Each letter is measured by itself. Not all browsers know this.
    if ('fontKerning' in this.pen) this.pen.fontKerning = 'none';
    this.shelves = new Shelves(width, height);
    this._right = width;
    this._bottom = height;
  }

  /** Empties a spot before it is drawn on, and remembers to send it. */
  open({ x, y, width, height }: Spot): Pen {
    this.pen.clearRect(x, y, width, height);
    this._left = Math.min(this._left, x);
    this._top = Math.min(this._top, y);
    this._right = Math.max(this._right, x + width);
    this._bottom = Math.max(this._bottom, y + height);
    this.isStale = true;
    return this.pen;
  }

  send(gl: WebGL2RenderingContext): void {
    const isNew = !this.texture.handle;
    this.texture.bind(gl);
    const { _left: left, _top: top, _right: right, _bottom: bottom } = this;
    const { canvas } = this.pen;
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    if (isNew) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA8, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
    } else {
      gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, left);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      const [width, height] = [right - left, bottom - top];
      gl.texSubImage2D(gl.TEXTURE_2D, 0, left, top, width, height, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
      gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    }
    this._left = this._top = Number.POSITIVE_INFINITY;
    this._right = this._bottom = 0;
  }
}
