/*
 * Draws what a person wears on the head, together with the hair that shows around it. A table
 * holds for each hat a drawing function and the point where ribbon, plume or plait starts, and the
 * two functions at the end read it by the name in the look. Everything goes onto the caller's pen,
 * in layers: knots, horns and feathers before the hair or crown that hides their roots, bands and
 * jewels after it. Closed helmets leave out the hair and mostly draw a piece over ear and neck
 * instead.
 */
import { colors, tone } from '../../pictures/ink';
import type { Pen } from '../drawing';
import type { HumanLook } from './look';

const { amber, gold, ink, jade, lacquer, snow, straw, vermilion, wood } = colors;

/** Hair over forehead and temple, without what lies behind the head. */
function drawHair(pen: Pen, { hair, isWoman }: HumanLook): void {
  // A woman's hair comes further down at the temple, to -8 where a man's ends at -12.
  const cap = isWoman
    ? 'M27-30c2-16-8-27-24-27-18 0-26 12-25 27 0 12 3 18 8 22l4-1c-3-7-3-15 1-21 6-1 13-5 17-11 3 5 9 9 19 11z'
    : 'M27-33c0-15-9-24-23-24-18 0-26 11-25 26 0 9 2 15 6 19l5-1c0-7 1-13 5-17 8 1 14-4 17-8 4 3 9 4 15 5z';
  pen.fill(cap, hair);
  // A lighter streak along the top makes the hair shine.
  pen.line('M-13-44c5-6 12-8 18-8', tone(hair, 0.28), 2);
}

/** A row of feathers, the first behind the others, from where they stand. */
function fan(pen: Pen, feathers: readonly (readonly [x: number, y: number, lean: number, color: string])[]): void {
  for (const [x, y, lean, color] of feathers) {
    // The tip stands 30 above the root and is shifted by the lean: from -14, -50 with lean -20 it
    // comes to -34, -80.
    const [tipX, tipY] = [x + lean, y - 30];
    pen.fill(
      `M${x - 4} ${y}C${x - 9 + lean / 2} ${y - 14} ${tipX - 5} ${tipY + 4} ${tipX} ${tipY}C${tipX + 6} ${tipY + 6} ${x + 9 + lean / 2} ${y - 12} ${x + 4} ${y}z`,
      color,
      2,
    );
  }
}

/** The bowl that most helmets have, in the colour of the suit. */
const bowl = 'M-22-33c-3-20 8-31 24-31 15 0 27 10 26 30-8-5-14-6-22-6-9 0-19 2-28 7z';
/** What hangs over ear and neck. */
const guard = 'M-20-30c-4 10-3 18-1 26l14 2c-1-10 0-20 2-29z';
/**
 * Lies over the lower edge of a crown. The hat named helmet has these three shapes written out for
 * itself, so a change here doesn't reach it.
 */
const rim = 'M-23-31c8-6 18-9 29-9 9 0 16 2 23 6l-1-8c-7-4-14-6-22-6-11 0-21 2-29 8z';

interface Hat {
  /** Where ribbon, plume or plait begins. */
  tail: readonly [x: number, y: number];
  /**
   * Adds to the head already begun on the pen and is itself in charge of calling drawHair, if hair
   * is to be seen.
   */
  draw(pen: Pen, look: HumanLook): void;
}

/**
 * Keyed by every hat a look can name, so a new name doesn't compile until it has an entry here.
 */
const hats: Record<HumanLook['hat'], Hat> = {
  guan: {
    tail: [-8, -62],
    draw(pen, look) {
      // The knot goes first, so that the hair covers its lower half and the cap then sits on top.
      pen.disc(-2, -61, 8.5, look.hair);
      drawHair(pen, look);
      pen.fill('M-10-60l2-11h13l3 11c-5 3-13 3-18 0z', gold);
      pen.disc(-1, -65, 2.6, jade, 1.4);
      pen.line('M-16-63l30-4', gold, 3);
    },
  },
  pins: {
    tail: [-17, -46],
    draw(pen, look) {
      pen.disc(-9, -58, 10, look.hair);
      pen.disc(6, -60, 8, look.hair);
      drawHair(pen, look);
      pen.line('M-20-54l-9-6M14-60l11-6', gold, 2.6);
      pen.disc(-30, -61, 2.6, look.accent, 1.4);
      // Five petals around -12, -46, their offsets shrunk to 0.8: the first lands at -12.8, -50.8.
      // The gold disc after the loop covers the middle.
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
  },
  helmet: {
    tail: [0, -73],
    draw(pen, look) {
      // The steel comes from the trim, so a richer general also wears a richer helmet.
      const steel = tone(look.trim, 0.05);
      pen.fill('M-20-30c-4 10-3 18-1 26l14 2c-1-10 0-20 2-29z', tone(look.cloth, -0.25));
      pen.line('M-19-18l12 1.500M-19-10l12 1.500', steel, 2);
      pen.fill('M-22-33c-3-20 8-31 24-31 15 0 27 10 26 30-8-5-14-6-22-6-9 0-19 2-28 7z', look.cloth);
      pen.fill('M-23-31c8-6 18-9 29-9 9 0 16 2 23 6l-1-8c-7-4-14-6-22-6-11 0-21 2-29 8z', steel);
      pen.fill('M7-50l5-7 5 7-5 8z', vermilion, 1.8);
      pen.fill('M-3-62c0-5 2-8 5-12 3 4 5 7 5 12z', steel);
    },
  },
  feathers: {
    tail: [0, -58],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-22-34c0-18 10-27 24-27 15 0 25 9 26 27-9-6-17-8-25-7-9 0-18 3-25 7z', look.cloth);
      // The jagged gold front is laid over the lower edge of the cap.
      pen.fill('M-22-32c8-6 16-8 25-8 8-1 17 1 26 7l-2-11-9-3-3-11-9 7-10-8-5 11-10 3z', gold);
      pen.disc(8, -48, 3.6, vermilion, 1.6);
    },
  },
  scholar: {
    tail: [-17, -40],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-20-42C-22-58-14-70 0-72 14-73 24-64 25-46 10-50-6-49-20-42z', look.cloth);
      // The flap at the back is a shade darker than the cap, and the trim band drawn later covers
      // where it is fastened.
      pen.fill('M-20-44l-12-2 2 26 12-4z', tone(look.cloth, -0.12));
      pen.line('M-6-70C-4-62-4-56-6-48M10-71C12-64 14-56 14-50', tone(look.cloth, -0.4), 2);
      pen.fill('M-23-38c15-6 34-6 49 0l0-8c-15-5-33-5-48 0z', look.trim);
      pen.disc(8, -46, 3.6, jade, 1.5);
    },
  },
  scarf: {
    tail: [-20, -40],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-23-35c-1-18 9-27 25-27 16 0 25 10 26 25-8-4-15-6-23-6-10 0-19 3-28 8z', look.accent);
      pen.line('M-17-46c9-7 24-9 39-3', tone(look.accent, -0.3), 2);
      // Two loose ends of the knot, behind the head at the place where the tail starts.
      pen.fill('M-20-42l-10-5-2 8zM-20-40l-8 6 6 4z', look.accent);
    },
  },
  straw: {
    tail: [-16, -40],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-36-38c12-4 24-24 38-31 14 6 26 24 37 33-22 6-52 5-75-2z', straw);
      // The three straws start from one point, the peak of the hat at 2, -69.
      pen.line('M2-69c-2 12-4 22-8 33M2-69c4 12 9 22 18 32M2-69c-10 14-16 22-26 30', tone(straw, -0.35), 1.6);
    },
  },
  horns: {
    tail: [2, -66],
    draw(pen, look) {
      pen.fill('M-20-30c-5 10-5 22-2 32l17 1c-1-11 0-23 2-32z', tone(look.cloth, -0.3));
      // The horns come before the bowl, which hides their roots.
      pen.fill('M-12-54c-14-1-22-10-22-24 7 9 14 11 24 12zM18-56c12-3 18-12 17-25-6 9-11 11-20 14z', tone(gold, 0.25));
      pen.fill('M-23-31c-4-23 9-35 26-35 16 0 27 12 26 33-8-5-15-8-23-8-10 0-20 5-29 10z', look.cloth);
      pen.fill('M-24-29c9-8 19-12 30-12 9 0 17 3 24 8l-2-10-10-4-6-10-7 8-8-3-6 7z', gold);
      pen.disc(9, -47, 4, vermilion, 1.6);
    },
  },
  band: {
    tail: [-20, -40],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-21-38c14-8 34-9 48-2l0-7c-14-6-34-6-47 1z', look.accent);
    },
  },
  phoenix: {
    tail: [-17, -52],
    draw(pen, look) {
      pen.disc(-8, -58, 11, look.hair);
      drawHair(pen, look);
      pen.fill('M-16-47c10-8 26-9 38-2l3-8-8 1 2-9-9 5-3-11-7 9-8-7-1 11-9-2z', gold);
      pen.disc(6, -57, 3, vermilion, 1.4);
      // Each chain ends just above its bead: the first runs from -17, -48 to -21, -36, and its
      // bead sits at -21, -34. Moving one means moving the other.
      pen.line('M-17-48l-4 12M-21-47l-5 12', gold, 1.8);
      pen.disc(-21, -34, 2.2, look.accent, 1);
      pen.disc(-26, -33, 2.2, look.accent, 1);
    },
  },
  plumes: {
    tail: [-8, -60],
    draw(pen, look) {
      for (const path of ['M2-64C10-98-8-122-42-122', 'M-4-62C-6-96-32-110-62-98']) {
        // The same curve three times, each thinner than the last. Of the 9 of ink, the 5 of colour
        // leave 2 showing on either side as an outline, and the pale line is the quill.
        pen.line(path, ink, 9).line(path, look.accent, 5).line(path, tone(look.accent, 0.5), 1.6);
      }
      // Drawn after the plumes, to cover where they begin.
      drawHair(pen, look);
      pen.fill('M-20-44c14-8 32-9 46-2l1-9-9 1-2-13-9 8-6-16-7 14-9-7-1 13-8 0z', gold);
      pen.disc(7, -53, 4, vermilion, 1.6);
    },
  },
  emperor: {
    tail: [-17, -46],
    draw(pen, look) {
      drawHair(pen, look);
      pen.fill('M-19-44c12-7 28-7 42-1l-2-16h-37z', look.cloth);
      pen.fill('M-38-66L36-62l4 6-76-3z', ink).line('M-34-62L36-59', gold, 2);
      // Strings of beads hang from the board, two behind the head and three before the face.
      for (const x of [-34, -27, 25, 32, 38]) {
        // The board slopes down towards the front, so the front strings start 2 lower.
        const top = x < 0 ? -57 : -55;
        pen.line(`M${x} ${top}v16`, gold, 1.2);
        // Three beads on a string, the middle one jade. Behind the head, with top at -57, they sit
        // at -52, -46 and -40.
        for (const y of [5, 11, 17]) pen.disc(x, top + y, 2.2, y === 11 ? jade : vermilion, 0.8);
      }
    },
  },
  gauze: {
    tail: [-20, -42],
    draw(pen, look) {
      drawHair(pen, look);
      // The two stiff wings go first, so that the cap covers their inner ends.
      pen.fill('M-18-48c-14-8-30-8-42-1 8 8 26 10 42 8z', tone(lacquer, 0.08));
      pen.fill('M24-48c10-7 24-7 32-1-7 7-20 8-32 6z', tone(lacquer, 0.08));
      pen.fill('M-16-52C-14-74 12-76 16-54z', tone(lacquer, 0.1));
      pen.fill('M-23-36C-24-54-12-62 3-62s25 9 24 27c-16-7-34-7-50-1z', tone(lacquer, 0.16));
      pen.line('M-21-42c14-5 32-6 47 0', look.trim, 2.6).disc(10, -50, 3.6, look.accent, 1.6);
    },
  },
  tiger: {
    tail: [-10, -60],
    draw(pen, look) {
      // Gold trim makes a yellow tiger and any other a white one, as for a general of low quality
      // whose trim is stone.
      const fur = look.trim === gold ? amber : snow;
      pen.fill(guard, fur);
      // The ears lie under the skull that the next fill draws.
      pen.fill('M-17-55c-8-10-4-18 3-19 5 5 8 9 8 15zM13-62c0-10 7-15 14-12 1 8-2 13-6 17z', fur);
      pen.fill('M-24-31c-4-23 9-36 27-36 16 0 28 13 26 35-8-6-15-8-23-8-10 0-20 4-30 9z', fur);
      pen.line('M-16-52l9 4M-20-43l9 3M-4-64l2 8M8-66v9', ink, 2.6);
      // The pupils sit 1 further forward than the eyes, so the beast looks ahead.
      for (const x of [3, 18]) pen.oval(x, -51, 4.4, 3.4, gold, 1.8).oval(x + 1, -51, 1.4, 2.6, ink);
      pen.fill('M8-46h8l-4 4z', ink, 0).fill('M-3-41l3 9 4-9zM19-41l3 8 4-7z', snow, 1.6);
    },
  },
  fur: {
    tail: [-18, -44],
    draw(pen, look) {
      pen.fill('M-24-36c-7 11-7 23-3 32l13 1c1-11 1-21 3-31z', wood);
      pen.fill('M-20-38C-22-60-8-74 4-78 18-70 28-58 26-38z', look.cloth);
      pen.disc(4, -77, 4.6, look.accent, 1.8);
      // The ragged brim goes last and hides the seam between the cap and the neck piece.
      pen.fill(
        'M-27-30l-3-6 4-3-2-6 6 0 1-6 6 2 3-5 5 3 4-5 5 4 5-4 4 4 5-3 3 5 6 0-1 6 5 3-3 5 1 6c-17-8-37-8-54 0z',
        tone(wood, 0.3),
      );
    },
  },
  plumage: {
    tail: [-18, -44],
    draw(pen, look) {
      // Later feathers cover earlier ones: the outer pair lies at the back and the gold one in the
      // middle at the front.
      fan(pen, [
        [-14, -50, -20, look.accent],
        [16, -52, 14, look.accent],
        [-6, -54, -8, vermilion],
        [10, -55, 6, jade],
        [2, -56, 0, gold],
      ]);
      drawHair(pen, look);
      pen.fill('M-23-35c14-8 34-9 49-2l0-12c-14-6-35-6-49 2z', look.cloth);
      pen.line('M-20-42l5 4 5-7 5 6 5-7 6 6 5-6 6 6 6-5', gold, 2).disc(10, -47, 4, jade, 1.6);
    },
  },
  topknot: {
    tail: [-20, -42],
    draw(pen, look) {
      // The spiky tuft has the hair's own colour and grows out from under the cap that follows.
      pen.fill('M-12-52l-12-14 13 4-5-16 13 10 4-16 7 14 12-11-3 17 10 0-8 12z', look.hair);
      drawHair(pen, look);
      pen.fill('M-23-37c14-8 34-9 49-2l0-7c-14-6-35-6-48 2z', look.accent);
    },
  },
  bald: {
    tail: [-20, -42],
    draw(pen, look) {
      // The scalp is filled without drawHair, so the colour of hair doesn't show here.
      pen.fill('M-16-30C-18-50-6-58 5-58c14 0 22 10 21 28-12-12-30-12-42 0z', look.skin, 0);
      // Repeats just the upper curve of the scalp. Closing it would draw a line across the
      // forehead.
      pen.line('M-16-30C-18-50-6-58 5-58c14 0 22 10 21 28', ink).line('M-4-51c4-3 9-3 13-2', tone(look.skin, 0.5), 3);
      pen.line('M-17-33c14-7 30-8 43-1', look.accent, 4).disc(12, -38, 3.4, gold, 1.4);
    },
  },
  hood: {
    tail: [-22, -30],
    draw(pen, look) {
      drawHair(pen, look);
      // One shape covers crown, neck and shoulder and leaves the face open; the trim line follows
      // that opening.
      pen.fill('M-22 2C-34-24-30-66 4-69c24-2 32 18 26 34-10-12-30-14-38-2-5 10-3 24 1 36z', look.cloth);
      pen.line('M-7-1C-11-12-13-28-8-37c8-12 28-10 37 1', look.trim, 3);
    },
  },
  crest: {
    tail: [-16, -58],
    draw(pen, look) {
      // The crest stands behind the bowl, which covers its foot.
      pen.fill('M-32-38C-42-74-8-94 20-78l4 10C6-76-12-66-18-42z', look.accent);
      pen.line('M-28-52l10 4M-24-64l9 7M-13-74l6 9M1-80l2 10', tone(look.accent, -0.35), 2);
      // Neck piece, crown, rim: each covers the edge of the one before.
      pen.fill(guard, tone(look.cloth, -0.25)).fill(bowl, look.cloth).fill(rim, look.trim);
      pen.disc(11, -50, 4.6, look.trim, 1.8);
    },
  },
  spire: {
    tail: [2, -92],
    draw(pen, look) {
      pen.fill(guard, tone(look.cloth, -0.25)).line('M-19-18l12 1.500M-19-10l12 1.500', look.trim, 2);
      // A crown of its own in place of the bowl, rising to a point at -94; the tail starts just
      // below that point.
      pen.fill('M-22-33C-20-54-6-64 1-94 10-66 28-56 28-34 20-39 14-40 6-40c-9 0-19 2-28 7z', look.cloth);
      pen.line('M-8-62c6 3 14 3 21 0M1-92v28', look.trim, 2.4).fill(rim, look.trim).disc(9, -49, 4, look.accent, 1.6);
    },
  },
  ponytail: {
    tail: [-12, -60],
    draw(pen, look) {
      drawHair(pen, look);
      // The knot sits beside the point where the tail starts, so the hair seems to spring from it.
      pen.disc(-10, -58, 8, look.hair).line('M-17-60l12 8', gold, 4.5);
      pen.fill('M-21-40c14-7 34-7 48-1l0-5c-15-5-34-5-47 1z', look.accent, 1.8);
    },
  },
  buns: {
    tail: [-20, -44],
    draw(pen, look) {
      for (const [x, r] of [
        [-17, 11],
        [21, 9],
      ])
        pen.disc(x, -57, r, look.hair).line(`M${x - r} ${-51}c${r * 0.6} 5 ${r * 1.4} 5 ${r * 2} 0`, look.accent, 4);
      drawHair(pen, look);
      pen.disc(-2, -52, 3, gold, 1.2).disc(6, -53, 3, look.accent, 1.2);
    },
  },
  circlet: {
    tail: [-18, -42],
    draw(pen, look) {
      drawHair(pen, look);
      // The wider ink line under the gold leaves an edge of about 1 on either side.
      pen.line('M-22-40c15 0 33-2 48-8', ink, 4.5).line('M-22-40c15 0 33-2 48-8', gold, 2.4);
      pen.fill('M12-48l5 6-4 7-5-6z', look.accent, 1.6).disc(-18, -36, 2.4, gold, 1).disc(-18, -30, 2, look.accent, 1);
    },
  },
  blossom: {
    tail: [-18, -48],
    draw(pen, look) {
      pen.disc(-6, -59, 11, look.hair);
      drawHair(pen, look);
      for (let petal = 0; petal < 5; petal++) {
        // Five petals a fifth of a turn apart, 7 away from -15, -50. After rounding, the first is
        // at -8, -50 and the second at -13, -43.
        const angle = (petal / 5) * 2 * Math.PI;
        pen.disc(-15 + Math.round(Math.cos(angle) * 7), -50 + Math.round(Math.sin(angle) * 7), 5.4, look.accent, 1.6);
      }
      // The heart is drawn after the loop because the petals overlap in the middle.
      pen.disc(-15, -50, 3.6, gold, 1.4).line('M4-66l14-6M5-62l16-1', gold, 2.4).disc(21, -72, 2.4, look.accent, 1);
    },
  },
  tiara: {
    tail: [-18, -46],
    draw(pen, look) {
      drawHair(pen, look);
      // The white wing comes before the tiara, whose band covers its root.
      pen.fill('M-15-42c-14-4-24-16-26-32 7 3 12 6 16 11 0-6 2-10 5-13 6 10 11 21 13 33z', snow);
      pen.line('M-33-66c6 8 11 14 17 20', look.trim, 1.8);
      pen
        .fill('M-21-38c14-7 34-8 48-1l-1-9-8-1-5-13-6 11c-10 0-20 2-29 6z', look.trim)
        .disc(14, -48, 3.4, look.accent, 1.4);
    },
  },
};

/**
 * Has to be read from the same entry as the drawing, or ribbons would float beside the hat.
 */
export const tailOf = (hat: HumanLook['hat']): readonly [x: number, y: number] => hats[hat].tail;

/**
 * The pen is changed in place and nothing is returned, so the moment of the call decides what the
 * hat covers.
 */
export const drawHat = (pen: Pen, look: HumanLook): void => hats[look.hat].draw(pen, look);
