/*
 * Packs label texts and pictures into one shared texture and hands out pieces of it. Changes to
 * labels or pictures only mark the atlas as stale, and a timer redraws it whole at its next tick,
 * so many changes within one interval cost one drawing. Adding a picture and resuming the app draw
 * at once instead. Each drawing packs everything anew, takes a snapshot, cuts new pieces and only
 * then disposes of the old atlas, so a piece is valid just until the next drawing.
 */
import { Bitmap } from '../../../engine/display/Bitmap';
import { Container } from '../../../engine/display/Container';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Rectangle } from '../../../engine/display/geometry';
import { snapshot } from '../../../engine/display/pixels';
import { getStage, StageEvent } from '../../../engine/display/Stage';
import { Texture } from '../../../engine/display/texture';
import { clock } from '../../../engine/time/clock';
import type { Label } from '../../../engine/ui/Label';
import { FreeRectangleChoiceHeuristic, MaxRectsBinPack } from './MaxRectsBinPack';

/** A label that is shown as a piece of the atlas. */
export interface AtlasLabel {
  /** Equal keys look equal and share their piece; without text there is none. */
  readonly key: string | undefined;
  /**
   * The field of the first label under a key is drawn for all of them, and drawing overwrites its
   * `x` and `y`.
   */
  readonly textField: Label;
  readonly stage: object | null;
  texture: Texture | null;
  onRender(): void;
}

/** Keeps the pieces apart when they are stretched. */
const MARGIN = 2;

/** Draws many texts, and a few pictures, into one texture, so that they are shown in one go. */
export class DSpriteSheet {
  private readonly _labels = new Map<string, AtlasLabel[]>();
  private readonly _pictures: Texture[] = [];
  /**
   * From each added picture to its piece in the present atlas.
   */
  private readonly _pieces = new Map<Texture, Texture>();
  /**
   * Holds the objects only while a drawing is made; its size becomes that of the atlas.
   */
  private readonly _drawn = new Container();
  private _atlas: Texture | undefined;
  private _isStale = false;
  private _timer: number | undefined;

  constructor(
    private readonly _interval = 20,
    private readonly _size = 2048,
  ) {
    this._start();
  }

  addChild(label: AtlasLabel): void {
    if (label.key) this._join(label.key, label);
  }

  /**
   * Looks under the label's present key, so a changed key has to be reported through `onChange`
   * before this.
   */
  removeChild(label: AtlasLabel): void {
    if (label.key) this._leave(label.key, label);
  }

  /** A label on the stage has changed. */
  onChange(before: string | undefined, label: AtlasLabel): void {
    const { key } = label;
    if (!label.stage || key === before) return;
    if (before) this._leave(before, label);
    // A new text waits for the next drawing to get its piece. Without a key no drawing reaches the
    // label, so its old piece is taken away here.
    if (key) this._join(key, label);
    else label.texture = null;
  }

  refresh(): void {
    this._isStale = true;
  }

  render(): void {
    if (!this._isStale) return;
    // Cleared before the work, so a drawing that throws for lack of room is not tried again at
    // every tick, but only after the next `refresh`.
    this._isStale = false;
    // Removes what an earlier drawing left behind that did not fit.
    this._drawn.removeChildren();
    // Rotation is off because `_draw` only moves objects and never turns them.
    const packer = new MaxRectsBinPack(this._size, this._size, false);
    const texts = [...this._labels.values()].map((labels) => {
      const field = labels[0]!.textField;
      // The size is read right afterwards, so pending changes of the text have to be laid out
      // first.
      field.validateNow();
      return { labels, frame: this._draw(packer, field) };
    });
    const pictures = this._pictures.map((picture) => ({ picture, frame: this._draw(packer, new Bitmap(picture)) }));
    const before = this._atlas;
    const { width, height } = this._drawn;
    // With nothing to draw the container has no size, and the snapshot still gets one pixel each
    // way.
    this._atlas = snapshot(this._drawn, Math.max(1, width), Math.max(1, height));
    this._drawn.removeChildren();
    for (const { labels, frame } of texts) {
      const piece = this._cut(frame);
      for (const label of labels) {
        label.texture = piece;
        label.onRender();
      }
    }
    for (const { picture, frame } of pictures) this._pieces.set(picture, this._cut(frame));
    // Comes last, because until the loops above have run, labels still show pieces that refer to
    // the old atlas.
    before?.dispose();
  }

  renderNow(): void {
    this.refresh();
    this.render();
  }

  /** Answers the piece that shows the picture now; it is another one after each change. */
  addTexture(picture: Texture): Texture {
    this._pictures.push(picture);
    this.renderNow();
    // Present at this point, since the drawing either stored a piece for every picture or threw.
    return this._pieces.get(picture)!;
  }

  removeTexture(picture: Texture): void {
    const index = this._pictures.indexOf(picture);
    if (index < 0) return;
    this._pictures.splice(index, 1);
    this._pieces.delete(picture);
    this.refresh();
  }

  /**
   * Frees the atlas but keeps the labels and pictures, from which `onAppResume` draws a new one.
   */
  onAppPause(): void {
    clock.cancel(this._timer);
    this._timer = undefined;
    getStage().removeEventListener(StageEvent.CARD_RESTORED, this.refresh, this);
    this._drawn.removeChildren();
    this._atlas?.dispose();
    this._atlas = undefined;
  }

  onAppResume(): void {
    this.renderNow();
    this._start();
  }

  dispose(): void {
    this.onAppPause();
    this._labels.clear();
    this._pictures.length = 0;
    this._pieces.clear();
  }

  /** Shows what is drawn into the atlas, to look at it. */
  debug(parent: Container): void {
    parent.addChild(this._drawn);
  }

  private _start(): void {
    clock.cancel(this._timer);
    this._timer = clock.every(this._interval, () => this.render());
    getStage().addEventListener(StageEvent.CARD_RESTORED, this.refresh, this);
  }

  private _join(key: string, label: AtlasLabel): void {
    const labels = this._labels.get(key);
    if (labels) labels.push(label);
    else this._labels.set(key, [label]);
    this.refresh();
  }

  private _leave(key: string, label: AtlasLabel): void {
    // Makes a new list without the label; an unknown key ends here and causes no drawing.
    const labels = this._labels.get(key)?.filter((other) => other !== label);
    if (!labels) return;
    if (labels.length) this._labels.set(key, labels);
    else this._labels.delete(key);
    this.refresh();
  }

  private _draw(packer: MaxRectsBinPack, object: DisplayObject): Rectangle {
    const width = Math.ceil(object.width);
    const height = Math.ceil(object.height);
    const { BestAreaFit } = FreeRectangleChoiceHeuristic;
    // The margin is reserved to the right and below: a text of 30.4 by 12 takes a place of 33 by
    // 14, while its frame is 31 by 12.
    const place = packer.insert(width + MARGIN, height + MARGIN, BestAreaFit);
    if (!place.height) throw new Error(`DSpriteSheet的尺寸${this._size}溢出，请新建一个DSpriteSheet对象`);
    object.x = place.x;
    object.y = place.y;
    this._drawn.addChild(object);
    return new Rectangle(place.x, place.y, width, height);
  }

  private _cut(frame: Rectangle): Texture {
    return new Texture(this._atlas!.source, { frame });
  }
}
