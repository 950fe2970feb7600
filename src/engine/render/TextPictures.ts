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
  /** At which it is drawn: device pixels a unit. */
  readonly scale: number;
  /** Number of the last frame that showed it. */
  shownIn: number;
  /** Whether its place was given to another text. */
  isGone: boolean;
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
  private _frame = 1;

  /** The largest scale at which a text of that size fits on a page, with both its edges rounded up to whole pixels. */
  static scaleFor(width: number, height: number): number {
    const rounding = 3;
    return Math.min((PAGE_WIDTH - GAP - rounding) / width, (PAGE_HEIGHT - GAP - rounding) / height);
  }

  /** Higher texts are better cut into several pictures, so that pages fill up evenly. */
  static readonly maxHeight = PAGE_HEIGHT / 4;

  /** Answers false for a text that has to be drawn anew, because the screen has another size or its room was needed. */
  keep(picture: TextPicture, scale: number): boolean {
    picture.shownIn = this._frame;
    return picture.scale === scale && !picture.isGone;
  }

  take(
    key: string,
    size: { width: number; height: number; scale: number },
    draw: (pen: Pen, x: number, y: number) => void,
  ): TextPicture {
    let picture = this._pictures.get(key);
    if (!picture) {
      picture = { key, ...size, ...this._findRoom(size.width, size.height), shownIn: 0, isGone: false };
      this._pictures.set(key, picture);
      draw(picture.page.open(picture.spot), picture.spot.x, picture.spot.y);
    }
    picture.shownIn = this._frame;
    return picture;
  }

  nextFrame(): void {
    this._frame++;
  }

  /** Gives back the pages that were needed once, when the screen was full of texts. */
  freeUnused(gl: WebGL2RenderingContext): void {
    if (this._pages.length < 2) return;
    this._dropUnused();
    for (const page of this._pages.filter(({ shelves }) => shelves.isEmpty)) {
      this._pages.splice(this._pages.indexOf(page), 1);
      page.free(gl);
    }
  }

  /** The graphics card has lost everything: all texts are drawn anew. */
  forget(): void {
    for (const picture of this._pictures.values()) picture.isGone = true;
    this._pages.length = 0;
    this._pictures.clear();
  }

  get pageCount(): number {
    return this._pages.length;
  }

  private _findRoom(width: number, height: number): Pick<TextPicture, 'page' | 'spot'> {
    const found = this._find(width, height);
    if (found) return found;
    if (this._dropUnused()) {
      const freed = this._find(width, height);
      if (freed) return freed;
    }
    this._pages.push(new TextPage(PAGE_WIDTH, PAGE_HEIGHT));
    return this._find(width, height)!;
  }

  private _find(width: number, height: number): Pick<TextPicture, 'page' | 'spot'> | undefined {
    for (const page of this._pages) {
      const spot = page.shelves.take(width + GAP, height + GAP);
      if (spot) return { page, spot };
    }
    return undefined;
  }

  /** Texts of the last frame are kept, since they will probably be in this one too. */
  private _dropUnused(): boolean {
    const before = this._pictures.size;
    for (const picture of this._pictures.values()) {
      if (picture.shownIn >= this._frame - 1) continue;
      picture.isGone = true;
      picture.page.shelves.giveBack(picture.spot);
      this._pictures.delete(picture.key);
    }
    return this._pictures.size < before;
  }
}
