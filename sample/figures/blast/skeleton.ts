/*
 * Builds the armature of a blast and writes its animations directly as key frames. All bones hang
 * on the root, and each of the others has one slot of its own. The functions for the single
 * effects name the parts they need, and stage translates the names into indexes and adds the
 * events of the hit. At the end the effects are handed out to the names of the moves that a figure
 * can make.
 */
import { Ease } from '../../../src/engine/armature/easing';
import type { AnimationFile, ArmatureFile, Keys, PictureFile } from '../../../src/engine/armature/format';

const PIECES = 8;
/**
 * The order counts, because animations and slots refer to bones by index. The root has to stay
 * first.
 */
const bones = ['root', 'ring', 'glow', 'flash', 'wave', ...Array.from({ length: PIECES }, (_, at) => `piece${at}`)];
/** The root shows nothing. */
const slotNames = bones.slice(1);
/**
 * Takes the number off, so that piece0 to piece7 all show the picture called piece.
 */
const pictureOf = (slot: string): string => slot.replace(/\d+$/, '');

/**
 * Keys are flat lists of frame, value and the ease towards the next key, with 0 after the last. In
 * [0, 0.3, Out, 14, 1.9, 0] the value grows from 0.3 at frame 0 to 1.9 at frame 14. The size
 * drives both scales.
 */
interface Part {
  x?: Keys;
  y?: Keys;
  rotation?: Keys;
  size?: Keys;
  alpha?: Keys;
}

/** Shows the parts that are named and leaves all others out. */
function stage(frames: number, times: number, parts: Record<string, Part>, hit?: number): AnimationFile {
  const animation: AnimationFile = { frames, times, bones: {}, slots: {} };
  for (const [name, { x, y, rotation, size, alpha }] of Object.entries(parts)) {
    animation.bones![bones.indexOf(name)] = { x, y, rotation, scaleX: size, scaleY: size };
    // Picture 1 is the drawing and 0 is empty, so a slot without this key stays blank. Names have
    // to come from the bones above, as indexOf answers -1 for others.
    animation.slots![slotNames.indexOf(name)] = { alpha, picture: [0, 1, Ease.Hold] };
  }
  // Compared with undefined, because a hit at frame 0 is a hit as well.
  if (hit !== undefined) {
    animation.events = [
      [hit, 'tohit1'],
      [hit, 'trigger1'],
    ];
    // The sound starts one frame ahead of the hit, but never before frame 0.
    animation.sounds = [[Math.max(0, hit - 1), 'soundeft1']];
  }
  return animation;
}

const { In, Linear, Out, Overshoot } = Ease;

/** Each piece's own direction, and a little disorder that is the same every time. */
const pieces = Array.from({ length: PIECES }, (_, at) => ({
  name: `piece${at}`,
  angle: (at / PIECES) * Math.PI * 2 + (at % 3) * 0.22,
  reach: 70 + (at % 4) * 16,
}));

/**
 * The pieces fly out from 46 above the ground. Their pictures point up, so 90 degrees are added:
 * the first has angle 0 and reach 70, ends at x 70 and is turned by 90 to point right. They vanish
 * by shrinking, not by fading.
 */
const burst = (): AnimationFile =>
  stage(
    ...([16, 1] as const),
    {
      ring: { y: [0, 0, 0], size: [0, 0.3, Out, 14, 1.9, 0], alpha: [4, 1, In, 15, 0, 0] },
      glow: { y: [0, -46, 0], size: [0, 0.4, Out, 8, 1.5, 0], alpha: [3, 1, In, 13, 0, 0] },
      flash: { y: [0, -46, 0], rotation: [0, 0, Out, 12, 40, 0], size: [0, 0.2, Overshoot, 4, 1.2, In, 12, 0.1, 0] },
      ...Object.fromEntries(
        pieces.map(({ name, angle, reach }) => [
          name,
          {
            x: [0, 0, Out, 15, Math.round(Math.cos(angle) * reach), 0],
            y: [0, -46, Out, 15, Math.round(-46 + Math.sin(angle) * reach * 0.8), 0],
            rotation: [0, Math.round((angle * 180) / Math.PI + 90), 0],
            size: [0, 0.5, Out, 5, 1, In, 15, 0.1, 0],
          },
        ]),
      ),
    },
    2,
  );

/** Flies forward over the ground. */
const wave = (): AnimationFile =>
  stage(
    ...([20, 1] as const),
    {
      wave: {
        x: [0, 20, Linear, 20, 260, 0],
        y: [0, -56, 0],
        size: [0, 0.5, Out, 6, 1.2, 0],
        alpha: [0, 0, Out, 3, 1, In, 20, 0, 0],
      },
      ...Object.fromEntries(
        pieces.map(({ name, angle }, at) => [
          name,
          {
            x: [at, 10 + at * 20, Out, at + 9, 40 + at * 26, 0],
            y: [at, -30 - (at % 3) * 24, Out, at + 9, Math.round(-50 - Math.sin(angle) * 34), 0],
            rotation: [0, 60 + at * 20, 0],
            size: [at, 0, Out, at + 3, 0.8, In, at + 10, 0, 0],
          },
        ]),
      ),
    },
    5,
  );

/** Falls from the sky piece by piece. */
const rain = (): AnimationFile =>
  stage(
    ...([26, 1] as const),
    {
      ring: { size: [0, 0.4, Out, 8, 1.6, Linear, 26, 1.8, 0], alpha: [0, 0, Out, 5, 1, In, 26, 0, 0] },
      ...Object.fromEntries(
        pieces.map(({ name }, at) => {
          // The last piece starts at 14 and is gone at 25, within the 26 frames. As 5 and 8 share
          // no factor, at * 5 % PIECES gives eight different columns from -84 to 84, and pieces
          // that follow each other fall far apart.
          const start = at * 2;
          return [
            name,
            {
              x: [0, (((at * 5) % PIECES) - 3.5) * 24, 0],
              y: [start, -230, In, start + 7, -16, 0],
              rotation: [0, 180, 0],
              size: [start, 0, Out, start + 2, 1.2, Linear, start + 8, 1, Out, start + 11, 0, 0],
            },
          ];
        }),
      ),
    },
    8,
  );

/** Breaks loose over the whole battlefield. */
const storm = (): AnimationFile =>
  stage(
    ...([34, 1] as const),
    {
      ring: { y: [0, 0, 0], size: [0, 0.6, Out, 24, 5.4, 0], alpha: [10, 1, In, 30, 0, 0] },
      glow: { y: [0, -80, 0], size: [0, 0.6, Out, 9, 5.2, 0], alpha: [5, 1, In, 22, 0, 0] },
      flash: {
        y: [0, -110, 0],
        rotation: [0, -20, Out, 20, 30, 0],
        size: [0, 0.3, Overshoot, 7, 4, In, 20, 0.1, 0],
      },
      wave: {
        x: [0, -260, Out, 16, 240, 0],
        y: [0, -90, 0],
        size: [0, 1, Out, 8, 2.6, 0],
        alpha: [0, 0, Out, 3, 1, In, 17, 0, 0],
      },
      ...Object.fromEntries(
        pieces.map(({ name }, at) => {
          // The first piece lands at frame 8, together with the hit. The columns are the same as
          // in the rain but spread from -273 to 273.
          const start = at * 2;
          return [
            name,
            {
              x: [0, (((at * 5) % PIECES) - 3.5) * 78, 0],
              y: [start, -460, In, start + 8, -40, 0],
              rotation: [0, 180, 0],
              size: [start, 0, Out, start + 2, 2.8, Linear, start + 9, 2.4, Out, start + 14, 0, 0],
            },
          ];
        }),
      ),
    },
    8,
  );

/** Stays about someone for as long as it lasts. */
const aura = (): AnimationFile =>
  stage(48, 0, {
    ring: { size: [0, 0.95, Ease.InOut, 24, 1.08, Ease.InOut, 48, 0.95, 0], alpha: [0, 0.8, 0] },
    ...Object.fromEntries(
      pieces.slice(0, 6).map(({ name }, at) => {
        // Six pieces fill the 48 frames exactly: the last starts at 30 and rises for 18. A seventh
        // would still be on its way at the end.
        const start = at * 6;
        return [
          name,
          {
            x: [0, Math.round(Math.sin(at * 2.4) * 46), 0],
            y: [start, 0, Linear, start + 18, -96, 0],
            size: [start, 0, Out, start + 6, 0.55, In, start + 18, 0, 0],
          },
        ];
      }),
    ),
  });

export function buildBlast(drawn: Record<string, PictureFile>): ArmatureFile {
  const lasting = ['steady', 'animation', 'run', 'sprint', 'rideSteady', 'rideRun'];
  const short = [burst, wave, rain];
  // The three short effects take turns in this order, so attack1_1 bursts, attack1_2 sends a wave,
  // attack1_3 rains and skill1 bursts again. Inserting a name shifts the effects of those behind
  // it.
  const blows = ['attack1_1', 'attack1_2', 'attack1_3', 'skill1', 'skill2', 'skill3', 'bianshen', 'throw'];
  // The root has -1 for a parent, the others 0. A slot's bone is its own index plus 1, because the
  // root has no slot.
  return {
    bones: bones.map((name, at) => [name, at ? 0 : -1, 0, 0]),
    slots: slotNames.map((name, at) => [name, at + 1, [null, drawn[pictureOf(name)]]]),
    animations: {
      ...Object.fromEntries(lasting.map((name) => [name, aura()])),
      ...Object.fromEntries(blows.map((name, at) => [name, short[at % short.length]()])),
      joint: storm(),
    },
  };
}
