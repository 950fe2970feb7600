/** Animated figures for `d-battle.mjs`. */
import type * as Pixi from 'pixi.js';
import { ArmatureClock } from '../src/engine/armature/ArmatureClock';
import { ArmatureFactory } from '../src/engine/armature/ArmatureFactory';
import { Container } from '../src/engine/display/Container';
import { Stage } from '../src/engine/display/Stage';
import { Texture, TextureSource } from '../src/engine/display/texture';
import { Renderer } from '../src/engine/render/Renderer';

/** Limbs of three joints, all of them turning. */
function skeletonOf(parts: number): Uint8Array {
  const names = Array.from({ length: parts }, (_, index) => `part${index}`);
  const turning = { rotation: [0, -20, 0, 15, 20, 0, 30, -20, 0] };
  const man = {
    bones: names.map((name, index) => [name, index % 3 ? index - 1 : -1, 6, 4]),
    slots: names.map((name, index) => [name, index, [['box', 0, 0]]]),
    animations: { run: { frames: 30, times: 0, bones: Object.fromEntries(names.map((_, index) => [index, turning])) } },
  };
  return new TextEncoder().encode(JSON.stringify({ format: 1, frameRate: 30, armatures: { man } }));
}

const factory = new ArmatureFactory();
await factory.parseSkeleton(skeletonOf(15));

export function open(
  _pixi: typeof Pixi,
  device: Pixi.Renderer,
  { fighters, texture }: { fighters: number; texture: Pixi.Texture },
) {
  const renderer = new Renderer(device);
  const stage = new Stage();
  const layer = stage.addChild(new Container());
  const source = new TextureSource(undefined, 16, 16);
  renderer.textures.adopt(source, texture);
  factory.parseAtlas({ regions: { box: [0, 0, 16, 16] } }, new Texture(source));
  const clock = new ArmatureClock();
  const men = Array.from({ length: fighters }, (_, index) => {
    const man = factory.buildArmature('man')!;
    clock.add(man);
    man.animation.play('run', 0);
    man.display.x = (index * 97) % 700;
    man.display.y = (index * 61) % 1200;
    return layer.addChild(man.display);
  });
  let frames = 0;
  return {
    frame() {
      frames++;
      for (const man of men) man.x += Math.sin(frames / 9);
      clock.advance(1 / 60);
      renderer.mirror.update(stage);
      device.render(renderer.mirror.viewOf(stage));
    },
  };
}
