/*
 * Lets bitmaps fall in endless loops across an area until stop is called. A new call of
 * playWeather clears the former petals first, so they do not pile up.
 */
import { random } from '../../engine/base/random';
import { Bitmap } from '../../engine/display/Bitmap';
import { Container } from '../../engine/display/Container';
import type { Texture } from '../../engine/display/texture';
import { Tween } from '../../engine/time/tween';

const count = 24;

/** Petals that drift down over whatever lies beneath. */
export class Petals extends Container {
  playWeather(textures: readonly Texture[], width: number, height: number): void {
    this.stop();
    for (let index = 0; textures.length && index < count; index++) {
      const petal = this.addChild(new Bitmap(textures[index % textures.length]));
      // The start may lie up to 0.3 widths beyond the right edge, because the petal drifts 0.4
      // widths to the left: at width 700 a start of 910 ends at 630.
      petal.x = random() * width * 1.3;
      petal.y = -60;
      const end = { x: petal.x - width * 0.4, y: height + 60, rotation: 360 + random() * 360 };
      Tween.get(petal, { loop: true })
        .wait(random() * 8000)
        .to(end, 7000 + random() * 5000);
    }
  }

  stop(): void {
    // Loops over a copy, since removal changes the list of children.
    for (const petal of [...this.children]) {
      Tween.removeTweens(petal);
      petal.removeFromParent();
    }
  }
}
