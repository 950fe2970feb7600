import { Tween } from '../../engine/time/tween';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image } from '../../engine/ui/parts';
import { skin } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { whole } from '../../ui/framework/skinParts';
import { TweenUtil } from '../../ui/widgets/bars/TweenUtil';

const inside = { left: 2, right: 2, top: 2, bottom: 2 } as const;

const bar8Skin = skin(
  'bar8Skin',
  { width: 118, height: 12 },
  image('background', { source: pictures.barTrack, ...whole }),
  image('thumb', { source: 'ui_zd_wjxt', ...inside }),
);

/** Below the feet. */
const SITE = { x: -59, y: 20 };

/** The life of a fighter. */
export class LifeBar extends ProgressBar {
  private _life: number | undefined;

  constructor() {
    super(bar8Skin);
    this.slides = false;
    this.x = SITE.x;
    this.y = SITE.y;
  }

  /** A new fighter: his bar does not glide from the last one's life. */
  reset(isFriend: boolean): void {
    Tween.removeTweens(this);
    this._life = undefined;
    if (this.thumb) this.thumb.source = isFriend ? 'ui_zd_wjxt' : 'ui_zd_wjxt2';
  }

  follow(life: number, most: number, glides = true): void {
    this.maximum = most;
    if (life === this._life) return;
    if (glides && this._life !== undefined) TweenUtil.tween(this, life);
    else this.value = life;
    this._life = life;
  }

  protected override rangeChanged(): void {
    super.rangeChanged();
    this.visible = this.value > 0;
  }
}
