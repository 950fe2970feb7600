/*
 * Loads a description and a picture, and cuts them into one BitmapFont per key once both are
 * there. The constructor starts the loading, each answer ends in _check, and the last one either
 * builds the fonts or plans another try. Until then isComplete is false and getFont finds nothing,
 * so callers have to cope with a missing font.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import type { ResLoadData } from '../../assets/ResLoadData';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { BaseClass } from '../../core/registry/BaseClass';
import type { Texture } from '../../engine/display/texture';
import { BitmapFont, type FontDescription } from '../../engine/res/BitmapFont';
import { clock } from '../../engine/time/clock';

const RETRY = 500;

/** The fonts of the numbers in battles. They lie on one sheet and are loaded when the first number is due. */
export class FightFontManager extends BaseClass {
  private mJson: Record<string, FontDescription> | undefined;
  private mTex: Texture | undefined;
  private readonly mFnts = new Map<string, BitmapFont>();
  /** Number of loads under way. */
  private mIsLoading = 0;

  constructor() {
    super();
    this._load();
  }

  isComplete(): boolean {
    return this.mFnts.size > 0;
  }

  getFont(key: string): BitmapFont | undefined {
    return this.mFnts.get(key);
  }

  private _load(): void {
    const path = ResDataPath.GetFightFnt();
    const loader = ResLoadManager.instance;
    // After a failed try just the missing part is asked for again; what has arrived is kept.
    if (!this.mJson) this._count(() => loader.loadByPath(`${path}.json`, this._takeText, [], this, 'json'));
    if (!this.mTex) this._count(() => loader.loadByPath(`${path}.png`, this._takePicture, [], this, 'image'));
  }

  private _count(load: () => void): void {
    // Counted before the load begins, so that an answer given at once does not bring the number
    // below zero.
    this.mIsLoading++;
    load();
  }

  private _takeText({ data }: ResLoadData<Record<string, FontDescription>>): void {
    this.mJson = data ?? undefined;
    this._check();
  }

  private _takePicture({ data }: ResLoadData<Texture>): void {
    this.mTex = data ?? undefined;
    this._check();
  }

  private _check(): void {
    // With two loads under way the first answer leaves 1 and returns; the second reaches 0 and
    // goes on.
    if (--this.mIsLoading) return;
    if (!this.mJson || !this.mTex) {
      clock.after(RETRY, () => this._load());
      return;
    }
    for (const [key, font] of Object.entries(this.mJson)) this.mFnts.set(key, new BitmapFont(this.mTex, font));
  }
}
