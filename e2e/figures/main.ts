// Shows figures at their actions and some effects, for a look with the eye and for the browser run.
import { ARMATURE, clipFiles, figureFiles } from '../../sample/figures';
import { ArmatureFactory } from '../../src/engine/armature/ArmatureFactory';
import { ClipFactory } from '../../src/engine/clip/ClipFactory';
import { FrameClip } from '../../src/engine/clip/FrameClip';
import { Container } from '../../src/engine/display/Container';
import { Texture, TextureSource } from '../../src/engine/display/texture';
import { startEngine } from '../../src/engine/render/start';

const engine = await startEngine({ parent: document.body });
const { stage } = engine;

async function load(svg: string): Promise<Texture> {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  return new Texture(new TextureSource(await createImageBitmap(image), image.width, image.height));
}

async function addFigure(name: string, action: string, x: number, y: number, isMirrored = false) {
  const { atlas, skeleton, svg } = figureFiles(name);
  const factory = new ArmatureFactory();
  await factory.parseSkeleton(new TextEncoder().encode(JSON.stringify(skeleton)));
  factory.parseAtlas(atlas, await load(svg));
  const figure = factory.buildDisplay(ARMATURE)!;
  if (isMirrored) {
    figure.rotation = 180;
    figure.scaleY = -1;
  }
  const place = stage.addChild(new Container());
  place.x = x;
  place.y = y;
  place.addChild(figure);
  figure.animation.play(action, 0);
  return figure;
}

async function makeClip(path: string): Promise<FrameClip> {
  const { description, svg } = clipFiles(`resource/assets/movie/${path}`);
  const clip = new FrameClip();
  clip.data = new ClipFactory(description, await load(svg)).generate();
  clip.play();
  return clip;
}

const hero = await addFigure('nanzhujue', 'attack1_1', 120, 250);
hero.armature.findSlot('weaponEffect')!.display = await makeClip('weaponEffect/sword/fire');
await addFigure('huangjin', 'beating', 290, 250, true);
await addFigure('nvzhujue', 'run', 430, 250);
await addFigure('boss1', 'skill1', 620, 250, true);
const horse = await addFigure('ride1', 'rideRun', 130, 540);
const rider = await addFigure('10035', 'rideRun', 130, 540);
stage.addEventListener('enterFrame', () => {
  const { x, y } = horse.armature.findSlot('roleRideSite')!;
  rider.x = x;
  rider.y = y;
});
await addFigure('10036', 'skill3', 330, 540);
await addFigure('wolf', 'attack1_1', 500, 540, true);
await addFigure('skill_huo', 'attack1_1', 630, 540);
for (const [at, action] of ['steady', 'floating1', 'getup', 'victory', 'death'].entries()) {
  await addFigure('10044', action, 90 + at * 140, 800);
}
for (const [at, name] of ['frame5', 'shengji', 'jiesuan1', 'zhanlihuoyan', 'zhandouli'].entries()) {
  const clip = stage.addChild(await makeClip(`uiEffe/eff_ui_${name}`));
  clip.x = 80 + at * 140;
  clip.y = 960;
}

export const kit = { engine, addFigure };
Object.assign(globalThis, { kit });
document.body.dataset['phase'] = 'ready';
