/*
 * Draws the parts of an animal as separate pictures, with the head and the eyelids coming from a
 * module of their own. Each part is drawn around the point where it is joined, so the skeleton can
 * turn it there. Species and colours of the look choose the shapes, and later strokes cover
 * earlier ones, which makes the order of the pen calls matter. The record at the end is keyed by
 * the picture names that the skeleton asks for.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import { drawTrail } from '../human/weapons';
import { drawBeastHead, drawBeastLids } from './head';
import type { BeastLook } from './look';

const { gold, ink, snow, wood } = colors;
/**
 * The wolf counts as a cat here: it shares the tone of the belly and the paws with the tiger.
 */
const isCat = ({ species }: BeastLook): boolean => species === 'tiger' || species === 'wolf';

/** Its middle is at 0, 0. */
function drawBody(look: BeastLook): Drawing {
  const { coat, harness, mane, species } = look;
  const pen = new Pen();
  const whole =
    'M-50-6C-53-24-37-27-22-24-8-20 8-20 22-25 41-30 54-18 52 0 50 14 36 18 18 16 0 15-14 17-28 17-42 16-49 8-50-6z';
  pen.fill(whole, coat);
  pen.fill(
    'M-48 0C-46 12-40 15-28 15-14 15 0 13 18 14 34 16 48 12 50 0 40 8 20 8 0 7-20 7-38 10-48 0z',
    tone(coat, isCat(look) ? 0.45 : -0.18),
    0,
  );
  if (species === 'tiger') {
    for (const x of [-40, -27, -13, 2, 17, 31]) pen.fill(`M${x}-26c4 8 4 16 1 25-5-8-7-16-6-25z`, mane, 0);
  }
  if (species === 'qilin') {
    for (const [x, y] of [
      [-36, -12],
      [-26, -4],
      [30, -12],
      [38, -2],
      [24, 0],
    ])
      pen.line(`M${x} ${y}c3 4 7 4 10 0`, tone(coat, -0.35), 2);
  }
  // The body's path is laid down once more without a fill, because the belly and the markings were
  // painted over the first one.
  pen.fill(whole, 'none');
  if (!harness) return pen.done();
  // The straps come before the cloth, which hides their inner ends; the saddle goes on last.
  pen.line('M14-4C28 4 42 2 52-6M-22 2c-12 2-22-2-28-8', tone(harness, -0.35), 4);
  pen.fill('M-24-26C-12-20 6-20 16-25L22 6C8 11-16 11-27 6z', harness);
  pen.line('M-25 3c12 5 32 5 45 0', gold, 3);
  return pen.fill('M-19-25c9 6 23 6 31 0l5-9c-4-1-7 1-9 4-8 2-14 2-21-1-3-4-7-4-10-2z', wood).done();
}

function drawNeck({ coat, harness, mane, species }: BeastLook): Drawing {
  const pen = new Pen();
  if (species === 'tiger' || species === 'wolf' || species === 'ox') {
    pen.fill('M-20-8C-16-22 0-32 18-30 28-18 26 6 14 18 0 22-16 14-20-8z', coat);
    if (species === 'tiger') pen.fill('M-6-26c4 8 3 18-1 26-5-8-6-17-5-23zM8-30c4 8 3 18 0 26-6-8-7-18-6-25z', mane, 0);
    if (species === 'wolf') pen.fill('M-20-8C-16-22 0-32 18-30L8-18 2-20-2-10-9-12-10-2z', mane, 0);
    return pen.done();
  }
  // Only horse and qilin get here. Their neck rises to -48 because their heads sit at -42, far
  // higher than those of the others.
  pen.fill('M-17 6C-15-14-5-36 8-48L28-38C28-18 24 4 15 16 4 21-11 18-17 6z', coat);
  const flowing =
    species === 'qilin'
      ? 'M-18 6c-8-8-6-14-2-18-6-4-5-12 2-16-4-6 0-14 8-16-2-6 4-12 12-12 6 0 12 4 12 10C2-38-6-20-6 2z'
      : 'M-17 6C-22-14-10-42 6-54c7-2 12 2 12 7C4-36-4-18-4 2-8 8-14 9-17 6z';
  pen.fill(flowing, mane);
  if (harness) pen.line('M15-28C8-20 2-10 0 4', tone(harness, -0.3), 3);
  return pen.done();
}

function drawTail({ coat, mane, species }: BeastLook): Drawing {
  const pen = new Pen();
  if (species === 'tiger') {
    // The same line twice makes a tail with an outline: 6.5 of coat over 11 of ink leaves 2.25 of
    // ink on either side.
    pen.line('M0 0c-14 4-20 16-16 34 1 8-3 14-9 14', ink, 11).line('M0 0c-14 4-20 16-16 34 1 8-3 14-9 14', coat, 6.5);
    return pen.line('M-11 8l6 5M-17 21l7 2M-16 33l7-1', mane, 3).done();
  }
  if (species === 'ox') {
    return pen
      .line('M0 0c-8 8-8 22-7 34', ink, 7)
      .line('M0 0c-8 8-8 22-7 34', coat, 3)
      .fill('M-10 32h7c3 8 2 14-4 20-5-6-6-12-3-20z', mane)
      .done();
  }
  if (species === 'wolf')
    return pen
      .fill('M2-6C-14-8-26 4-28 24c-1 10-4 16-8 20 14 2 26-6 30-20 2-10 6-16 10-20z', coat)
      .fill('M-28 26c-1 8-4 14-8 18 10 1 18-3 24-10z', snow, 0)
      .done();
  if (species === 'qilin')
    return pen
      .fill('M2-5C-12-6-22 4-20 20c-8 2-10 10-6 18-6 4-6 12-2 18 4-5 10-5 14-9 8 0 10-8 8-14 6-8 2-16 8-26z', mane)
      .done();
  return pen.fill('M2-5C-12-6-21 8-21 32c-1 10-4 16-9 20 12 0 21-7 25-18 4-12 5-26 9-34z', mane).done();
}

/**
 * Reaches a little below 24, where the skeleton joins the lower leg, so that no gap opens when the
 * knee bends. The far legs are toned down further to set them apart from the near ones.
 */
function drawUpperLeg({ coat, mane, species }: BeastLook, isFar: boolean): Drawing {
  const pen = new Pen().fill(
    'M-11-8C-6-16 8-16 12-8 13 6 8 16 6 24 2 29-5 29-7 24-9 14-13 4-11-8z',
    tone(coat, isFar ? -0.3 : -0.04),
  );
  if (species === 'tiger') pen.line('M-8 2c4 3 8 3 11 1M-7 12c4 3 7 2 9 0', mane, 3);
  return pen.done();
}

/**
 * Paw and hoof both end at 28, the length that the skeleton reckons with for this bone. A change
 * here without one there would lift the soles off the ground or sink them into it.
 */
function drawLowerLeg(look: BeastLook, isFar: boolean): Drawing {
  const coat = tone(look.coat, isFar ? -0.3 : 0);
  const pen = new Pen();
  if (isCat(look))
    return pen.fill('M-7-3C-4-7 4-7 6-3L6 16c7 1 11 5 10 12H-7z', coat).line('M5 28v-4M10 28v-3', ink, 1.8).done();
  const sock = tone(look.species === 'horse' ? snow : look.mane, isFar ? -0.3 : 0);
  // The sock is filled without an outline, so the sides of the leg are drawn again over it.
  pen
    .fill('M-7-3C-4-7 4-7 6-3L5 14 8 22H-7L-5 12z', coat)
    .fill('M-6 11H5L8 22H-7z', sock, 0)
    .line('M-6 11L-7 22M5 12L8 22');
  return pen.fill('M-7 20H8l3 8H-8z', tone(wood, isFar ? -0.4 : -0.2)).done();
}

/** The pictures of an animal by the slots that show them. */
export function drawBeast(look: BeastLook): Record<string, Drawing> {
  return {
    tail: drawTail(look),
    body: drawBody(look),
    neck: drawNeck(look),
    head: drawBeastHead(look),
    farUpper: drawUpperLeg(look, true),
    farLower: drawLowerLeg(look, true),
    upper: drawUpperLeg(look, false),
    lower: drawLowerLeg(look, false),
    lids: drawBeastLids(look),
    arc: drawTrail('arc'),
    streak: drawTrail('streak'),
  };
}
