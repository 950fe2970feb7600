import { Bezier } from '../core/helpers/Bezier';
import { MathUtils } from '../core/helpers/MathUtils';
import type { Container } from '../engine/display/Container';
import type { PointLike, Rectangle } from '../engine/display/geometry';
import { clock } from '../engine/time/clock';
import { Ease, Tween } from '../engine/time/tween';
import { Image } from '../engine/ui/Image';
import { LayerManager } from '../ui/framework/LayerManager';

const { limitInteger } = MathUtils;
const popTime = 600;
const popHeight = 80;

/** Coins that pop up within an area and fly to one place, each on a curve of its own. Good for one burst. */
export class GoldFlyEff {
  /** How many there are in all, and how many are on their way at a time. */
  mCount = 10;
  mMax = 10;
  /** Milliseconds between two of them. */
  mGap = 50;
  mLayer: Container = LayerManager.UI_USER_INFO;
  scalc = 1;
  mSource = '';
  private _made = 0;
  private _flying = 0;
  private _last = Number.NEGATIVE_INFINITY;

  /** The area and the target are places of the layer. */
  Play(area: Rectangle, targetX: number, targetY: number, layer = this.mLayer): void {
    this.mLayer = layer;
    const target = { x: targetX, y: targetY };
    const tick = (now: number) => {
      if (this._flying < this.mMax && now - this._last > this.mGap) {
        this._last = now;
        this._throw(area, target);
      }
      if (this._made >= this.mCount) clock.removeFrame(tick, this);
    };
    if (!this._made) clock.addFrame(tick, this);
  }

  private _throw({ x, y, width, height }: Rectangle, target: PointLike): void {
    const start = { x: limitInteger(x, x + width), y: limitInteger(y, y + height) };
    const coin = this.mLayer.addChild(new Image(this.mSource));
    Object.assign(coin, { x: start.x, y: start.y + popHeight, scaleX: 0, scaleY: 0 });
    this._made++;
    this._flying++;
    const curve = curveTo(start, target);
    const flight = {
      set part(part: number) {
        curve.Get(part, coin);
      },
    };
    const distance = MathUtils.getDistance(start.x, start.y, target.x, target.y);
    const land = () => {
      coin.removeFromParent();
      this._flying--;
    };
    const fly = () => Tween.get(flight).to({ part: 1 }, Math.ceil(distance), Ease.sineOut).call(land);
    Tween.get(coin).to({ scaleX: this.scalc, scaleY: this.scalc, y: start.y }, popTime, Ease.elasticOut).call(fly);
  }
}

function curveTo(start: PointLike, end: PointLike): Bezier {
  const [dx, dy] = [end.x - start.x, end.y - start.y];
  const side = MathUtils.Normalize(dy, -dx, { x: 0, y: 0 });
  const sign = limitInteger(0, 1) ? 1 : -1;
  const beside = (part: number): PointLike => {
    const offset = sign * limitInteger(20, 200);
    return { x: start.x + dx * part + side.x * offset, y: start.y + dy * part + side.y * offset };
  };
  return new Bezier(start, beside(0.25), beside(0.55), end);
}
