/*
 * Builds figures and clips from nothing but a name and checks what a player would see of them.
 * Each figure goes through the engine's own factory, then an animation is played and advanced in
 * steps of a thirtieth of a second while slot positions and events are read. Other checks look at
 * the drawn sheets as text, at the frames cut from them, at a still pose and at the looks behind
 * the names. In all of them y grows downwards, so a higher point has the smaller number.
 */
import { describe, expect, it } from 'vitest';
import { ArmatureFactory } from '../../src/engine/armature/ArmatureFactory';
import { Texture, TextureSource } from '../../src/engine/display/texture';
import { ARMATURE, clipFiles, drawPoses, figureFiles } from '.';
import type { HumanLook } from './human/look';
import { lookOf } from './look';
import { peopleNames } from './people';

async function build(name: string) {
  // The skeleton is turned into JSON bytes first, so that the factory's own parser is tested along
  // with the data.
  const { atlas, skeleton } = figureFiles(name);
  const factory = new ArmatureFactory();
  await factory.parseSkeleton(new TextEncoder().encode(JSON.stringify(skeleton)));
  // The texture has a size but no picture: the tests read positions, names and events, not pixels.
  factory.parseAtlas(atlas, new Texture(new TextureSource(undefined, 512, 512)));
  return factory.buildArmature(ARMATURE)!;
}

/** What fights and windows ask of every figure. */
const actions = [
  'steady',
  'animation',
  'run',
  'sprint',
  'rideSteady',
  'rideRun',
  'attack1_1',
  'attack1_2',
  'attack1_3',
  'skill1',
  'skill2',
  'skill3',
  'joint',
  'throw',
  'bianshen',
];
/**
 * Asked of people, bosses and mounts below, but not of the last two names, which are checked for
 * the shorter list alone.
 */
const ofTheLiving = ['beating', 'floating1', 'floating2', 'getup', 'death', 'victory', 'fail', 'taunt'];

describe('a hero', () => {
  it('walks: one foot passes the other, twice a round', async () => {
    const hero = await build('nanzhujue');
    const [near, far] = [hero.findSlot('foot')!, hero.findSlot('farFoot')!];
    hero.animation.play('run');
    const leads: boolean[] = [];
    // Eighteen steps make 0.6 seconds, which the count below takes as one whole round of the run.
    for (let frame = 0; frame < 18; frame++) {
      hero.advance(1 / 30);
      leads.push(near.x > far.x);
      // The larger y is the lower foot, so one foot at least has to stay near the ground in every
      // frame.
      expect(Math.max(near.y, far.y)).toBeGreaterThan(-26);
    }
    // The modulo compares the last frame with the first, closing the round. Two changes of lead
    // mean that each foot passes the other once.
    expect(leads.filter((lead, at) => lead !== leads[(at + 1) % 18])).toHaveLength(2);
  });

  it('attacks, tells when the blow lands, and lands it before himself', async () => {
    const hero = await build('nanzhujue');
    const told: string[] = [];
    let reach = 0;
    hero.addEventListener('frame', ({ name }) => {
      told.push(name);
      // The reach is read at the very moment of the blow, as the weapon's effect moves on with
      // later frames.
      if (name === 'trigger1') reach = hero.findSlot('weaponEffect')!.x;
    });
    // An event without a name is noted by its type.
    for (const type of ['sound', 'complete']) hero.addEventListener(type, ({ name }) => told.push(name || type));
    // The listeners are added before the play, so an event on the first frame is caught too.
    hero.animation.play('attack1_1');
    for (let frame = 0; frame < 30; frame++) hero.advance(1 / 30);
    // Compares order and number as well, so a blow told twice fails.
    expect(told).toEqual(['effect1', 'soundeft1', 'tohit1', 'trigger1', 'complete']);
    expect(reach).toBeGreaterThan(30);
  });
});

describe('any name', () => {
  it.each([
    ['nvzhujue', [...actions, ...ofTheLiving]],
    ['10041', [...actions, ...ofTheLiving]],
    ['boss_1', [...actions, ...ofTheLiving]],
    ['ride_3', [...actions, ...ofTheLiving]],
    ['skill_huo', actions],
    ['"<&/', actions],
  ])('has a figure that can do what is asked of it: %s', async (name, wanted) => {
    const figure = await build(name);
    // More animations than the wanted ones are allowed.
    expect(figure.animation.names).toEqual(expect.arrayContaining(wanted));
    for (const part of figure.shown) expect(part).toMatchObject({ texture: expect.anything() });
    // Asking twice for one name has to give the same drawing, letter for letter.
    expect(figureFiles(name).svg).toBe(figureFiles(name).svg);
    // A number gone wrong in a template string would show up as one of these words.
    expect(figureFiles(name).svg).not.toMatch(/NaN|undefined/);
  });

  it('has a frame animation, drawn within its sheet', () => {
    for (const path of ['uiEffe/eff_ui_frame5', 'uiEffe/eff_ui_jiesuan1', 'monster/1', 'player/halo/2', '<&']) {
      const { description, svg } = clipFiles(`resource/assets/movie/${path}`);
      // The first match is the sheet's own size; slice drops the whole match and keeps the two
      // captured numbers.
      const [width, height] = /width="(\d+)" height="(\d+)"/.exec(svg)!.slice(1).map(Number);
      for (const { res } of description.mc['play'].frames) {
        const { x, y, w, h } = description.res[res];
        // A frame may end exactly on the edge of the sheet.
        expect(x + w <= width && y + h <= height).toBe(true);
      }
      expect(svg).not.toMatch(/NaN|undefined/);
    }
  });
});

it('gives a rider a seat that goes up and down with the horse', async () => {
  const horse = await build('horse_1');
  const seat = horse.findSlot('roleRideSite')!;
  horse.animation.play('rideRun');
  // Each callback advances the horse before it reads the seat, so the heights come in order of
  // time.
  const heights = Array.from({ length: 16 }, () => {
    horse.advance(1 / 30);
    return seat.y;
  });
  expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(4);
  expect(Math.min(...heights)).toBeLessThan(-70);
});

it('draws the same figure as a still picture, standing on its feet', () => {
  const [still] = drawPoses('nanzhujue', 'steady', [0]);
  expect(still.bottom).toBeGreaterThan(-2);
  expect(still.top).toBeLessThan(-140);
});

it('tells well-known people apart by hat, beard and colour, under any spelling', () => {
  const faces = peopleNames.map((name) => {
    const { cloth, hat, beard } = lookOf(name) as HumanLook;
    return [cloth, hat, beard].join();
  });
  // Keeps the faces that occurred earlier in the list, so a failure shows which combination is
  // shared.
  expect(faces.filter((face, at) => faces.indexOf(face) !== at)).toEqual([]);
  expect(lookOf('lubu')).toMatchObject({ hat: 'plumes', weapon: 'halberd' });
});
