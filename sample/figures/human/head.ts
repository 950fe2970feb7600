/*
 * Draws the parts of a person's head as vector pictures, with paths and colours chosen by the
 * look. One pen passes through neck, face, beard, mark and hat, and what is drawn later covers
 * what came before. Beards and marks are tables of painters keyed by the look's own values, so a
 * value added to the look does not compile until it has a painter. The closing lids and the piece
 * that flies behind are separate drawings, and the lids must match the eye positions of the face.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import { drawHat } from './hats';
import type { HumanLook } from './look';

const { ink, snow, vermilion } = colors;

/** The neck's end is at 0, 0; the face looks to the right and a little towards us. */
function drawFace(pen: Pen, look: HumanLook): void {
  const { skin, hair, isFierce, isWoman } = look;
  const shade = tone(skin, -0.16);
  pen.fill('M-15-30C-16-12-8-1 6 0 18 0 27-10 26-29 24-50-14-50-15-30z', skin);
  pen.fill('M-14-26C-14-12-8-2 6-1 2-6-6-10-8-24z', shade, 0);
  pen.oval(2, -11, 4.5, 2.6, colors.rose, 0, isWoman ? 0.5 : 0.3);
  pen.oval(22, -11, 3, 2.4, colors.rose, 0, isWoman ? 0.5 : 0.3);
  // The face is turned, so the far eye at x 20 is narrower than the near one at 7. The lids in
  // drawLids repeat both centres by hand: an eye moved here has to be moved there too.
  for (const [x, width] of [
    [7, 3],
    [20, 2.6],
  ]) {
    pen.oval(x, -19, width, isWoman ? 4.6 : 4, ink);
    pen.oval(x + 0.9, -20.8, 1, 1.4, snow);
  }
  if (isWoman) pen.line('M2.6-21.5c2-3.4 6-3.4 8-.6M17-22c1.600-2.500 4.500-2.600 6.600-.6', ink, 1.6);
  // Fierceness is asked first, so a fierce woman gets the fierce brow, though still at her thinner
  // width of 1.6.
  const brow = isFierce
    ? 'M1-29l11 4M18-25l8-3'
    : isWoman
      ? 'M2-28c3-1.500 6-1.500 9 0M17-28c2-1.200 5-1.200 7 0'
      : 'M1-27.500c3-2 7-2 10.500-.5M17-28c2.500-1.500 5-1.500 8 0';
  pen.line(brow, hair, isWoman ? 1.6 : 3);
  pen.line('M15-14.500c.8 1.200 1.600 1.200 2.200.8', tone(skin, -0.45), 1.5);
  // This curve bows upward, which turns the corners of the mouth down; the other one sags into a
  // smile.
  if (isFierce) pen.line('M8-6.500c4-2 8-2 11 0', ink, 1.8);
  else
    pen.line('M10-7.500c2.500 1.800 5.500 1.800 7.500.2', isWoman ? vermilion : tone(skin, -0.6), isWoman ? 2.2 : 1.8);
}

const beards: Record<HumanLook['beard'], (pen: Pen, hair: string) => void> = {
  // Does nothing, so that drawHead can call the table without asking whether there is a beard.
  none() {},
  short(pen, hair) {
    pen.fill(
      'M8-10.500c3-1.500 4-1.500 6.500-.2 2-1.300 3.500-1.200 6 .2-2 .8-4 1.600-6 1-2.500.8-4.500 0-6.500-1z',
      hair,
      0,
    );
    pen.fill('M10-3.500h8l-1 7-3 4-3-4z', hair, 0);
  },
  curled(pen, hair) {
    pen.line('M14-11c-4-1-7 1-9 4-1 2-3 2-4 0M15-11c4-1 6 1 8 3.500 1 2 3 2 4 0', hair, 3);
  },
  goatee(pen, hair) {
    pen.line('M14-11c-3-1-5 0-7 2M15-11c3-1 5 0 7 2', hair, 2.4);
    pen.fill('M10-4h8.500l-1.500 12-3 9-3-9z', hair, 1.4);
  },
  strands(pen, hair) {
    pen.line('M11-10C6-8 4 4 5 16M18-10C23-8 25 2 24 13', hair, 3.2);
    pen.fill('M10-4h8l0 16-4 16-4-16z', hair, 1.4);
  },
  full(pen, hair) {
    pen.fill('M-14-27c4 9 9 15 17 15 5-2 9-2 12-1 5 0 9-4 11-10 4 18-4 34-16 35C-4 13-14-4-14-27z', hair, 1.8);
    // The beard has just covered the mouth from drawFace, so a mouth is drawn again on top. The
    // wild and long beards do the same, and with all three the fierce or painted mouth is lost.
    pen.line('M10-7.500c2.500 1.200 5 1.200 7 0', tone(colors.rose, -0.3), 2);
  },
  wild(pen, hair) {
    const whole =
      'M-13-24c4 6 8 12 15 13 5-2 9-2 12-1 5-1 8-1 11-3 3-3 3-8 3-12 4 10 2 20-2 25l2 6-8-1-4 7-7-4-9 3-3-7-8-2 2-6c-3-5-5-12-4-18z';
    pen.fill(whole, hair, 1.6).line('M10-7.500c2.500 1.200 5 1.200 7 0', tone(colors.rose, -0.3), 2);
  },
  long(pen, hair) {
    const whole =
      'M-6-13c5 3 9 4 13 2 4-2 8-2 11-.5 3 .5 6-1 8-3-1 9-2 22-8 36-2 5-5 8-7 10-1-4-1-6-2-8-1 3-2 5-4 6 0-6-7-18-11-42.500z';
    pen.fill(whole, hair, 1.6).line('M10-7.500c2.500 1.200 5 1.200 7 0', tone(colors.rose, -0.3), 2);
  },
};

/** What a life of fighting leaves in a face, and what is painted on it. */
const marks: Record<NonNullable<HumanLook['mark']>, (pen: Pen, look: HumanLook) => void> = {
  patch(pen) {
    pen.line('M-19-34C-6-28 12-25 26-25', ink, 2.4).fill('M1-25l12 1.500c1 6-2 10-6 10s-7-5-6-11.500z', ink, 0);
  },
  scar(pen, { skin }) {
    pen.line('M16-33l7 17M16-27l6-2M18.500-21l6-2', tone(skin, -0.5), 1.8);
  },
  paint(pen) {
    pen.line('M-6-15l12 3M-5-10l10 2M20-12l6-1', vermilion, 2.6);
  },
  // Covers the mouth and whatever beard lies there; a long beard still shows below it.
  cloth(pen, { accent }) {
    pen.fill('M-11-14c10 2 24 2 37-2 0 10-6 19-17 20-10 0-18-7-20-18z', accent);
    pen.line('M-6-8c9 3 18 3 28-1', tone(accent, -0.3), 1.6);
  },
};

function drawMark(pen: Pen, look: HumanLook): void {
  if (look.mark) marks[look.mark](pen, look);
}

export function drawHead(look: HumanLook): Drawing {
  const pen = new Pen();
  // The neck comes first so that the chin overlaps its upper end.
  pen.fill('M-6-6h13l1 9c-4 3-11 3-15 0z', tone(look.skin, -0.2));
  drawFace(pen, look);
  beards[look.beard](pen, look.hair);
  drawMark(pen, look);
  drawHat(pen, look);
  return pen.done();
}

/** Laid over the eyes to close them. */
export function drawLids({ skin }: HumanLook): Drawing {
  const pen = new Pen();
  // Both lids are larger than the eyes beneath: 4.2 by 5.4 against at most 3 by 4.6 for the near
  // one.
  pen.oval(7, -19, 4.2, 5.4, skin).oval(20, -19, 3.6, 5.4, skin);
  return pen.line('M3.500-17.500c2 1.600 5 1.600 7 0M17-17.500c1.600 1.600 4.400 1.600 6 0', ink, 1.8).done();
}

/** What flies behind the head, hanging from 0, 0. */
export function drawTail({ accent, hair, hat, isWoman }: HumanLook): Drawing {
  const pen = new Pen();
  // The order of these cases matters: feathers win over a woman's hair, and her hair wins over a
  // helmet's plume.
  if (hat === 'feathers') {
    // The same path twice, 5.5 wide in ink and then 3 in colour, leaves a rim of 1.25 on either
    // side.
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
  // What remains, whatever the hat, gets two loose ribbon ends.
  return pen
    .fill(
      'M-4-2l6-1c4 12 3 26-1 42l-4-5-5 3c3-14 4-26 4-39zM3-2l5 1c5 9 7 19 7 31l-5-3-4 5c1-13-1-24-3-34z',
      accent,
      1.8,
    )
    .done();
}
