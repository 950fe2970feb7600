import type { Patch } from '../display/geometry';
import type { TextureSource } from '../display/texture';
import type { PixelFormat } from '../display/textureFormats';
import { CardPicture, kindOf } from './CardPicture';
import { Shelves, type Spot } from './Shelves';
import { Surface } from './surfaces';
import { sendPixels } from './uploads';

const SIZE = 2048;
/** Larger pictures get a texture of their own. */
const LARGEST = 1024;
/** Around each picture its edge is repeated, as neighbours would show through where it is stretched. */
const BORDER = 1;

class Page extends Surface {
  readonly shelves = new Shelves(SIZE, SIZE);
  count = 0;

  constructor(
    gl: WebGL2RenderingContext,
    readonly format: PixelFormat | undefined,
  ) {
    super(gl, SIZE, SIZE, format);
  }
}

/** One of many small pictures in one texture, which spares the card to change textures all the time. */
class PagePicture extends CardPicture {
  constructor(
    private readonly _source: TextureSource,
    private readonly _page: Page,
    private readonly _spot: Spot,
    private readonly _onEmpty: (page: Page) => void,
  ) {
    super(_page.texture, kindOf(_source));
  }

  /** Sends the pixels to a temporary texture and copies them with their repeated edges to the page. */
  send(gl: WebGL2RenderingContext): void {
    const { width, height } = this._source;
    const [x, y] = [this._spot.x + BORDER, this._spot.y + BORDER];
    const aside = gl.createTexture();
    const framebuffer = gl.createFramebuffer();
    gl.bindTexture(gl.TEXTURE_2D, aside);
    sendPixels(gl, this._source.pixels!, this._source.format);
    gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, this._page.framebuffer);
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, framebuffer);
    gl.framebufferTexture2D(gl.READ_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, aside, 0);
    for (const [left, right, toX] of [
      [0, width, x],
      [0, 1, x - 1],
      [width - 1, width, x + width],
    ]) {
      for (const [top, bottom, toY] of [
        [0, height, y],
        [0, 1, y - 1],
        [height - 1, height, y + height],
      ]) {
        const to = [toX, toY, toX + right - left, toY + bottom - top] as const;
        gl.blitFramebuffer(left, top, right, bottom, ...to, gl.COLOR_BUFFER_BIT, gl.NEAREST);
      }
    }
    gl.deleteFramebuffer(framebuffer);
    gl.deleteTexture(aside);
  }

  override free(): void {
    this.isGone = true;
    this._page.shelves.giveBack(this._spot);
    if (!--this._page.count) this._onEmpty(this._page);
  }

  override locate(patch: Patch): Patch {
    const { width, height } = this._source;
    return patch.within((this._spot.x + BORDER) / SIZE, (this._spot.y + BORDER) / SIZE, width / SIZE, height / SIZE);
  }
}

/** Puts small pictures side by side into a few textures. */
export class Pages {
  private readonly _pages: Page[] = [];

  constructor(private readonly _gl: WebGL2RenderingContext) {}

  takes({ pixels, width, height }: TextureSource): boolean {
    return pixels !== undefined && Math.max(width, height) <= LARGEST && Math.min(width, height) > 0;
  }

  add(source: TextureSource): CardPicture {
    const [width, height] = [source.width + 2 * BORDER, source.height + 2 * BORDER];
    for (const page of this._pages) {
      const spot = page.format === source.format && page.shelves.take(width, height);
      if (spot) return this._place(source, page, spot);
    }
    const page = new Page(this._gl, source.format);
    this._pages.push(page);
    return this._place(source, page, page.shelves.take(width, height)!);
  }

  private _place(source: TextureSource, page: Page, spot: Spot): CardPicture {
    page.count++;
    return new PagePicture(source, page, spot, () => {
      this._pages.splice(this._pages.indexOf(page), 1);
      page.free(this._gl);
    });
  }
}
