import { Rectangle } from '../../../engine/display/geometry';
import type { Image } from '../../../engine/ui/Image';

/** Shows a picture from its left edge on, up to a part of its width. The picture itself stays as it is. */
export class Curtain {
  private _part = 1;

  constructor(private readonly _image: Image) {}

  get part(): number {
    return this._part;
  }
  set part(value: number) {
    this._part = value;
    this.fit();
  }

  /** The picture has another size now. */
  fit(): void {
    const { width, height } = this._image;
    this._image.mask = this._part === 1 ? null : new Rectangle(0, 0, width * this._part, height);
  }
}
