import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { HumanLook } from './look';

const { ink, gold, snow, vermilion, jade, straw } = colors;

/** The neck's end is at 0, 0; the face looks to the right and a little towards us. */
function drawFace(pen: Pen, look: HumanLook): void {
  const { skin, hair, isFierce, isWoman } = look;
  const shade = tone(skin, -0.16);
  pen.fill('M-15-30C-16-12-8-1 6 0 18 0 27-10 26-29 24-50-14-50-15-30z', skin);
  pen.fill('M-14-26C-14-12-8-2 6-1 2-6-6-10-8-24z', shade, 0);
  pen.oval(2, -11, 4.5, 2.6, colors.rose, 0, isWoman ? 0.5 : 0.3);
  pen.oval(22, -11, 3, 2.4, colors.rose, 0, isWoman ? 0.5 : 0.3);
  for (const [x, width] of [
    [7, 3],
    [20, 2.6],
  ]) {
    pen.oval(x, -19, width, isWoman ? 4.6 : 4, ink);
    pen.oval(x + 0.9, -20.8, 1, 1.4, snow);
  }
  if (isWoman) pen.line('M2.6-21.5c2-3.4 6-3.4 8-.6M17-22c1.600-2.500 4.500-2.600 6.600-.6', ink, 1.6);
  const brow = isFierce
    ? 'M1-29l11 4M18-25l8-3'
    : isWoman
      ? 'M2-28c3-1.500 6-1.500 9 0M17-28c2-1.200 5-1.200 7 0'
      : 'M1-27.500c3-2 7-2 10.500-.5M17-28c2.500-1.500 5-1.500 8 0';
  pen.line(brow, hair, isWoman ? 1.6 : 3);
  pen.line('M15-14.500c.8 1.200 1.600 1.200 2.200.8', tone(skin, -0.45), 1.5);
  if (isFierce) pen.line('M8-6.500c4-2 8-2 11 0', ink, 1.8);
  else
    pen.line('M10-7.500c2.500 1.800 5.500 1.800 7.500.2', isWoman ? vermilion : tone(skin, -0.6), isWoman ? 2.2 : 1.8);
}

function drawBeard(pen: Pen, { beard, hair }: HumanLook): void {
  if (beard === 'none') return;
  if (beard === 'short') {
    pen.fill(
      'M8-10.500c3-1.500 4-1.500 6.500-.2 2-1.300 3.500-1.200 6 .2-2 .8-4 1.600-6 1-2.500.8-4.500 0-6.500-1z',
      hair,
      0,
    );
    pen.fill('M10-3.500h8l-1 7-3 4-3-4z', hair, 0);
    return;
  }
  const isWild = beard === 'wild';
  const whole = isWild
    ? 'M-13-24c4 6 8 12 15 13 5-2 9-2 12-1 5-1 8-1 11-3 3-3 3-8 3-12 4 10 2 20-2 25l2 6-8-1-4 7-7-4-9 3-3-7-8-2 2-6c-3-5-5-12-4-18z'
    : 'M-6-13c5 3 9 4 13 2 4-2 8-2 11-.5 3 .5 6-1 8-3-1 9-2 22-8 36-2 5-5 8-7 10-1-4-1-6-2-8-1 3-2 5-4 6 0-6-7-18-11-42.500z';
  pen.fill(whole, hair, 1.6);
  pen.line('M10-7.500c2.500 1.200 5 1.200 7 0', tone(colors.rose, -0.3), 2);
}

/** Hair over forehead and temple, without what lies behind the head. */
function drawHair(pen: Pen, { hair, isWoman }: HumanLook): void {
  const cap = isWoman
    ? 'M27-30c2-16-8-27-24-27-18 0-26 12-25 27 0 12 3 18 8 22l4-1c-3-7-3-15 1-21 6-1 13-5 17-11 3 5 9 9 19 11z'
    : 'M27-33c0-15-9-24-23-24-18 0-26 11-25 26 0 9 2 15 6 19l5-1c0-7 1-13 5-17 8 1 14-4 17-8 4 3 9 4 15 5z';
  pen.fill(cap, hair);
  pen.line('M-13-44c5-6 12-8 18-8', tone(hair, 0.28), 2);
}

const hats: Record<HumanLook['hat'], (pen: Pen, look: HumanLook) => void> = {
  guan(pen, look) {
    pen.disc(-2, -61, 8.5, look.hair);
    drawHair(pen, look);
    pen.fill('M-10-60l2-11h13l3 11c-5 3-13 3-18 0z', gold);
    pen.disc(-1, -65, 2.6, jade, 1.4);
    pen.line('M-16-63l30-4', gold, 3);
  },
  pins(pen, look) {
    pen.disc(-9, -58, 10, look.hair);
    pen.disc(6, -60, 8, look.hair);
    drawHair(pen, look);
    pen.line('M-20-54l-9-6M14-60l11-6', gold, 2.6);
    pen.disc(-30, -61, 2.6, look.accent, 1.4);
    for (const [x, y] of [
      [-1, -6],
      [5, -1],
      [0, 5],
      [-6, 3],
      [-7, -3],
    ])
      pen.disc(-12 + x * 0.8, -46 + y * 0.8, 3, look.accent, 1.2);
    pen.disc(-13, -46.5, 2, gold, 1);
  },
  helmet(pen, look) {
    const steel = tone(look.trim, 0.05);
    pen.fill('M-20-30c-4 10-3 18-1 26l14 2c-1-10 0-20 2-29z', tone(look.cloth, -0.25));
    pen.line('M-19-18l12 1.500M-19-10l12 1.500', steel, 2);
    pen.fill('M-22-33c-3-20 8-31 24-31 15 0 27 10 26 30-8-5-14-6-22-6-9 0-19 2-28 7z', look.cloth);
    pen.fill('M-23-31c8-6 18-9 29-9 9 0 16 2 23 6l-1-8c-7-4-14-6-22-6-11 0-21 2-29 8z', steel);
    pen.fill('M7-50l5-7 5 7-5 8z', vermilion, 1.8);
    pen.fill('M-3-62c0-5 2-8 5-12 3 4 5 7 5 12z', steel);
  },
  feathers(pen, look) {
    drawHair(pen, look);
    pen.fill('M-22-34c0-18 10-27 24-27 15 0 25 9 26 27-9-6-17-8-25-7-9 0-18 3-25 7z', look.cloth);
    pen.fill('M-22-32c8-6 16-8 25-8 8-1 17 1 26 7l-2-11-9-3-3-11-9 7-10-8-5 11-10 3z', gold);
    pen.disc(8, -48, 3.6, vermilion, 1.6);
  },
  scholar(pen, look) {
    drawHair(pen, look);
    pen.fill('M-20-42C-22-58-14-70 0-72 14-73 24-64 25-46 10-50-6-49-20-42z', look.cloth);
    pen.fill('M-20-44l-12-2 2 26 12-4z', tone(look.cloth, -0.12));
    pen.line('M-6-70C-4-62-4-56-6-48M10-71C12-64 14-56 14-50', tone(look.cloth, -0.4), 2);
    pen.fill('M-23-38c15-6 34-6 49 0l0-8c-15-5-33-5-48 0z', look.trim);
    pen.disc(8, -46, 3.6, jade, 1.5);
  },
  scarf(pen, look) {
    drawHair(pen, look);
    pen.fill('M-23-35c-1-18 9-27 25-27 16 0 25 10 26 25-8-4-15-6-23-6-10 0-19 3-28 8z', look.accent);
    pen.line('M-17-46c9-7 24-9 39-3', tone(look.accent, -0.3), 2);
    pen.fill('M-20-42l-10-5-2 8zM-20-40l-8 6 6 4z', look.accent);
  },
  straw(pen, look) {
    drawHair(pen, look);
    pen.fill('M-36-38c12-4 24-24 38-31 14 6 26 24 37 33-22 6-52 5-75-2z', straw);
    pen.line('M2-69c-2 12-4 22-8 33M2-69c4 12 9 22 18 32M2-69c-10 14-16 22-26 30', tone(straw, -0.35), 1.6);
  },
  horns(pen, look) {
    pen.fill('M-20-30c-5 10-5 22-2 32l17 1c-1-11 0-23 2-32z', tone(look.cloth, -0.3));
    pen.fill('M-12-54c-14-1-22-10-22-24 7 9 14 11 24 12zM18-56c12-3 18-12 17-25-6 9-11 11-20 14z', tone(gold, 0.25));
    pen.fill('M-23-31c-4-23 9-35 26-35 16 0 27 12 26 33-8-5-15-8-23-8-10 0-20 5-29 10z', look.cloth);
    pen.fill('M-24-29c9-8 19-12 30-12 9 0 17 3 24 8l-2-10-10-4-6-10-7 8-8-3-6 7z', gold);
    pen.disc(9, -47, 4, vermilion, 1.6);
  },
  mask(pen, look) {
    drawHair(pen, look);
    pen.fill('M-11-14c10 2 24 2 37-2 0 10-6 19-17 20-10 0-18-7-20-18z', look.accent);
    pen.line('M-6-8c9 3 18 3 28-1', tone(look.accent, -0.3), 1.6);
    pen.fill('M-21-38c14-8 34-9 48-2l0-7c-14-6-34-6-47 1z', look.accent);
  },
  phoenix(pen, look) {
    pen.disc(-8, -58, 11, look.hair);
    drawHair(pen, look);
    pen.fill('M-16-47c10-8 26-9 38-2l3-8-8 1 2-9-9 5-3-11-7 9-8-7-1 11-9-2z', gold);
    pen.disc(6, -57, 3, vermilion, 1.4);
    pen.line('M-17-48l-4 12M-21-47l-5 12', gold, 1.8);
    pen.disc(-21, -34, 2.2, look.accent, 1);
    pen.disc(-26, -33, 2.2, look.accent, 1);
  },
};

export function drawHead(look: HumanLook): Drawing {
  const pen = new Pen();
  pen.fill('M-6-6h13l1 9c-4 3-11 3-15 0z', tone(look.skin, -0.2));
  drawFace(pen, look);
  drawBeard(pen, look);
  hats[look.hat](pen, look);
  return pen.done();
}

/** Laid over the eyes to close them. */
export function drawLids({ skin }: HumanLook): Drawing {
  const pen = new Pen();
  pen.oval(7, -19, 4.2, 5.4, skin).oval(20, -19, 3.6, 5.4, skin);
  return pen.line('M3.500-17.500c2 1.600 5 1.600 7 0M17-17.500c1.600 1.600 4.400 1.600 6 0', ink, 1.8).done();
}

/** What flies behind the head, hanging from 0, 0. */
export function drawTail({ accent, hair, hat, isWoman }: HumanLook): Drawing {
  const pen = new Pen();
  if (hat === 'feathers') {
    pen.line('M0 0c-10 10-12 30-6 58', colors.ink, 5.5).line('M0 0c-10 10-12 30-6 58', accent, 3);
    pen.line('M4 0c-4 14-2 32 8 54', colors.ink, 5.5).line('M4 0c-4 14-2 32 8 54', accent, 3);
    return pen.done();
  }
  if (isWoman) {
    pen.fill('M-5-4c6-4 11-2 12 3 4 14 5 32-3 56-4-5-6-5-9 1-5-6-6-8-12-7 6-18 8-36 12-53z', hair);
    pen.line('M0 6c1 12 0 24-4 34', tone(hair, 0.28), 2);
    pen.fill('M-7-3h14v7H-6z', accent, 1.8);
    return pen.done();
  }
  if (hat === 'helmet' || hat === 'horns') {
    return pen.fill('M-3-3c4-3 8-2 9 2 5 12 4 24-4 38l-4-7-6 4c4-12 4-24 5-37z', accent).done();
  }
  return pen
    .fill(
      'M-4-2l6-1c4 12 3 26-1 42l-4-5-5 3c3-14 4-26 4-39zM3-2l5 1c5 9 7 19 7 31l-5-3-4 5c1-13-1-24-3-34z',
      accent,
      1.8,
    )
    .done();
}
