import { Rectangle } from '../display/geometry';
import { type NineSlice, Texture } from '../display/texture';
import type { ResourceItem } from './Catalogue';

/** Where one picture lies on a sheet, and where it lay in its own file before its transparent border was cut off. */
export interface SheetFrame {
  x: number;
  y: number;
  w: number;
  h: number;
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
  /** The part that stretches: "x,y,width,height". */
  scale9grid?: string;
}

function readSlice(grid: string, width: number, height: number): NineSlice {
  const [x, y, w, h] = grid.split(',').map(Number);
  return [x, y, width - x - w, height - y - h];
}

/** Many small pictures that share one texture. */
export class SpriteSheet {
  /** The picture file below the sheet, which goes when the sheet goes. */
  image?: ResourceItem;
  private readonly _pictures = new Map<string, Texture>();

  constructor(readonly texture: Texture) {}

  createTexture(name: string, { x, y, w, h, offX, offY, sourceW = w, sourceH = h, scale9grid }: SheetFrame): Texture {
    const picture = new Texture(this.texture.source, {
      frame: new Rectangle(x, y, w, h),
      offsetX: offX,
      offsetY: offY,
      width: sourceW,
      height: sourceH,
      slice: scale9grid ? readSlice(scale9grid, sourceW, sourceH) : undefined,
    });
    this._pictures.set(name, picture);
    return picture;
  }

  getTexture(name: string): Texture | null {
    return this._pictures.get(name) ?? null;
  }

  dispose(): void {
    this._pictures.clear();
    this.texture.dispose();
  }
}
