import type { Spot } from './Shelves';
import { type Pen, TextPage } from './TextPage';

/** A drawn text. Equal texts share one. */
export interface TextPicture {
  readonly key: string;
  readonly page: TextPage;
  readonly spot: Spot;
  /** Size in device pixels. */
  readonly width: number;
  readonly height: number;
  users: number;
}

const PAGE_WIDTH = 2048;
const PAGE_HEIGHT = 1024;
/** Keeps neighbours from showing through at the edges. */
const GAP = 1;

/**
 * All texts on screen, drawn side by side in a few pages, so that the texts of a window cost one upload and one draw
 * call. A text that nobody shows stays until its room is needed: a window that opens again finds its texts drawn.
 */
export class TextPictures {
  private readonly _pages: TextPage[] = [];
  private readonly _pictures = new Map<string, TextPicture>();

  static readonly maxWidth = PAGE_WIDTH - GAP;
  /** Higher texts are better cut into several pictures, so that pages fill up evenly. */
  static readonly maxHeight = PAGE_HEIGHT / 4;

  take(key: string, width: number, height: number, draw: (pen: Pen, x: number, y: number) => void): TextPicture {
    let picture = this._pictures.get(key);
    if (!picture) {
      picture = this._place(key, width, height);
      this._pictures.set(key, picture);
      draw(picture.page.open(picture.spot), picture.spot.x, picture.spot.y);
    }
    picture.users++;
    return picture;
  }

  giveBack(picture: TextPicture): void {
    picture.users--;
  }

  /** Sends new texts to the graphics card. */
  send(): void {
    for (const page of this._pages) page.send();
  }

  get pageCount(): number {
    return this._pages.length;
  }

  destroy(): void {
    for (const page of this._pages) page.destroy();
    this._pages.length = 0;
    this._pictures.clear();
  }

  private _place(key: string, width: number, height: number): TextPicture {
    const found = this._find(key, width, height);
    if (found) return found;
    if (this._dropUnused()) {
      const freed = this._find(key, width, height);
      if (freed) return freed;
    }
    this._pages.push(new TextPage(PAGE_WIDTH, PAGE_HEIGHT));
    return this._find(key, width, height)!;
  }

  private _find(key: string, width: number, height: number): TextPicture | undefined {
    for (const page of this._pages) {
      const spot = page.shelves.take(width + GAP, height + GAP);
      if (spot) return { key, page, spot, width, height, users: 0 };
    }
    return undefined;
  }

  private _dropUnused(): boolean {
    const before = this._pictures.size;
    for (const picture of this._pictures.values()) {
      if (picture.users) continue;
      picture.page.shelves.giveBack(picture.spot);
      this._pictures.delete(picture.key);
    }
    return this._pictures.size < before;
  }
}
