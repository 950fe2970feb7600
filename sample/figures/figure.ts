import type { ArmatureFile, AtlasFile, PictureFile, SkeletonFile } from '../../src/engine/armature/format';
import { MATRIX, workOut } from '../../src/engine/armature/motion';
import { drawSheet } from './atlas';
import { drawBeast } from './beast/draw';
import { buildBeast } from './beast/skeleton';
import { drawBlast } from './blast/draw';
import { buildBlast } from './blast/skeleton';
import { type Drawing, Pen } from './drawing';
import { drawHuman } from './human/draw';
import { buildHuman } from './human/skeleton';
import { type Look, lookOf } from './look';

/** The name of the only armature in every figure. */
export const ARMATURE = 'armatureName';
const FRAME_RATE = 30;

function draw(look: Look): Record<string, Drawing> {
  if (look.kind === 'human') return drawHuman(look);
  return look.kind === 'beast' ? drawBeast(look) : drawBlast(look);
}

function build(look: Look, drawn: Record<string, PictureFile>, only?: string): ArmatureFile {
  if (look.kind === 'human') return buildHuman(look, drawn, only);
  return look.kind === 'beast' ? buildBeast(look, drawn, only) : buildBlast(drawn);
}

/** One skeletal animation: how it moves, and the picture that its parts are cut from. */
export interface FigureFiles {
  skeleton: SkeletonFile;
  atlas: AtlasFile;
  svg: string;
}

/** A fitting figure for any name, the same each time. What names say about figures stands in `look.ts`. */
export function figureFiles(name: string): FigureFiles {
  const look = lookOf(name);
  const { atlas, pictures, svg } = drawSheet(draw(look));
  const armatures = { [ARMATURE]: build(look, pictures) };
  return { skeleton: { format: 1, frameRate: FRAME_RATE, armatures }, atlas, svg };
}

/**
 * The same figure as one drawing for each of some frames of an action, with its feet at 0, 0; or some parts of it, as
 * without the weapon before a face.
 */
export function drawPoses(
  name: string,
  action: string,
  frames: readonly number[],
  isShown: (part: string) => boolean = () => true,
): Drawing[] {
  const drawings = draw(lookOf(name));
  const pictures = Object.fromEntries(Object.keys(drawings).map((part): [string, PictureFile] => [part, [part, 0, 0]]));
  const { animations, ...armature } = build(lookOf(name), pictures, action);
  const {
    alphas,
    matrices,
    pictures: shown,
  } = workOut({ animations, ...armature }, action, animations[action], FRAME_RATE);
  return frames.map((frame) => {
    const pen = new Pen();
    armature.slots.forEach(([, , parts = []], slot) => {
      const at = frame * armature.slots.length + slot;
      const part = parts[shown ? shown[at] : 0];
      if (part && isShown(part[0]))
        pen.place(drawings[part[0]], matrices.subarray(at * MATRIX, (at + 1) * MATRIX), alphas?.[at]);
    });
    return pen.done();
  });
}
