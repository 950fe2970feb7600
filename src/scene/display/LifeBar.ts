import { clock } from '../../engine/time/clock';
import { Ease } from '../../engine/time/ease';
import { Image } from '../../engine/ui/Image';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';

/** Length of the full bar. */
const LENGTH = 114;

const bar8Skin = skin(
  'bar8Skin',
  { width: 118, height: 12 },
  image('thumb', { source: 'ui_zd_wjxt', x: 2, y: 2, width: LENGTH, height: 8 }),
);

/** Below the feet. */
const SITE = { x: -59, y: 20 };
const GLIDE_TIME = 500;

/**
 * The life of a fighter. A battle shows dozens of them, all gliding: the bar is its own track, and its thumb is scaled,
 * which needs no layout.
 */
export class LifeBar extends skinned(Image, bar8Skin) {
  /** The shown value, which glides to the real one. */
  value = 0;
  private _from = 0;
  private _life: number | undefined;
  private _begun = 0;

  constructor() {
    super(pictures.barTrack);
    this.x = SITE.x;
    this.y = SITE.y;
  }

  /** A new fighter: his bar does not glide from the last one's life. */
  reset(isFriend: boolean): void {
    this._life = undefined;
    this.thumb.source = isFriend ? 'ui_zd_wjxt' : 'ui_zd_wjxt2';
  }

  /** Once a frame. */
  follow(life: number, most: number, glides = true): void {
    if (life !== this._life) {
      this._from = glides && this._life !== undefined ? this.value : life;
      this._life = life;
      this._begun = clock.now;
    }
    if (this.value !== life) {
      const part = Math.min(1, (clock.now - this._begun) / GLIDE_TIME);
      this.value = this._from + (life - this._from) * Ease.circOut(part);
    }
    this.visible = this.value > 0;
    this.thumb.scaleX = most > 0 ? Math.round(LENGTH * Math.min(1, this.value / most)) / LENGTH : 0;
  }
}
