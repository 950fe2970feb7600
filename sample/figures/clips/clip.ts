/*
 * Turns a path into a finished frame animation: an SVG sheet and the description that says where
 * each frame lies on it. The path alone decides everything, through ordered lists of patterns for
 * the effect and its colour and through a random source seeded with it. drawClip asks for the
 * effect, draws its frames one by one, packs them into a sheet and writes the description under
 * the same frame names. The wrappers near the top reuse effects from the neighbouring modules at
 * another place or size.
 */
import type { ClipDescription } from '../../../src/engine/clip/ClipFactory';
import { accents, colors } from '../../pictures/ink';
import { NameRandom } from '../../pictures/random';
import { drawSheet } from '../atlas';
import { type Drawing, Pen } from '../drawing';
import { drawPoses } from '../figure';
import { battleEffects } from './battle';
import { beings } from './beings';
import { companions } from './companions';
import { type Effect, effects, runningFrame, runningLight } from './effects';
import { generalEffects } from './generals';
import { treeEffects } from './goldTree';
import { grounds } from './grounds';
import { cardEffects } from './recruiting';
import { rays } from './shapes';
import { swordEffects } from './swords';
import { wagons } from './wagons';
import { letter, say, words } from './words';

/** Companions hang from the height of a name, where others stand on the ground. */
const hanging = ({ draw, ...effect }: Effect): Effect => ({
  ...effect,
  // The effect draws on a pen of its own so that the result can be moved as one piece. Companions
  // are drawn about 85 to 90 above their origin, so 120 down puts them roughly 30 below it.
  draw(pen, part, color, random) {
    const drawn = new Pen(0);
    draw(drawn, part, color, random);
    pen.put(drawn.done(), 0, 120);
  },
});
/**
 * Wrapped once here because the choices below use both twice: on their own, and as the pair for
 * other guards.
 */
const [crane, lantern] = [hanging(beings.crane), hanging(beings.lantern)];

/** A chest that stands for what lies in a pack, in the middle of its place. */
const treasure: Effect = {
  ...beings.chest,
  // Only draw is replaced; frames and frameRate stay those of the chest. The rays are put before
  // the chest so that they lie behind it.
  draw(pen, part, color, random) {
    const drawn = new Pen(0);
    beings.chest.draw(drawn, part, color, random);
    // One loop turns the rays by 360 / 14, about 25.7 degrees, matching the 14 handed to rays.
    // Change both together.
    pen.put(rays(colors.gold, 88, 14), 0, 0, { turn: (part * 360) / 14, alpha: 0.6 });
    pen.put(drawn.done(), 0, 48, { scale: 1.4 });
  },
};

/**
 * The order of the list below carries meaning, because the first fit wins: a narrow pattern must
 * stand before a wider one, as /shanping2/ before /shanping/ and the /halo/ cases before plain
 * /halo/. Where several effects follow a pattern, the path's random source picks one.
 */
type Choice = readonly [where: RegExp, ...picks: Effect[]];

/** What a path calls for; the first that fits. */
const choices: readonly Choice[] = [
  ...cardEffects,
  ...generalEffects,
  ...swordEffects,
  ...wagons,
  ...treeEffects,
  [/czlb_baoxiang/, treasure],
  [/hejidonghua2/, battleEffects.band],
  [/hejidonghua1/, battleEffects.clash],
  [/shanping2/, battleEffects.lastFlash],
  [/shanping/, battleEffects.flash],
  [/bisji/, battleEffects.ready],
  [/lianmeng/, battleEffects.war],
  [/\/halo\/.*_shang$/, effects.aura],
  [/\/halo\/xing_/, grounds.stars],
  [/\/halo\/ri_/, grounds.sun],
  [/\/halo\//, effects.halo],
  [/\/guard\/deng/, lantern],
  [/\/guard\/he_/, crane],
  [/\/guard\/die_/, hanging(companions.butterfly)],
  [/\/guard\/li_/, hanging(companions.koi)],
  [/\/guard\/feng_/, hanging(companions.phoenix)],
  [/\/guard\//, crane, lantern],
  [/\/formation\/.*_shang$/, grounds.sparks],
  [/\/formation\/gua_.*_xia$/, grounds.trigrams.around],
  [/\/formation\/gua_/, grounds.trigrams.alone],
  [/\/formation\/dou_.*_xia$/, grounds.dipper.around],
  [/\/formation\/dou_/, grounds.dipper.alone],
  [/\/formation\/.*_xia$/, grounds.rings.around],
  [/\/formation\//, grounds.rings.alone],
  [/\/circle\//, effects.ground],
  [/\/title\//, beings.plaque],
  [/\/weaponEffect\//, effects.bladeGlow],
  [/\/weaponFlash\//, effects.bladeFlash],
  [/\/selfEft\//, effects.aura],
  [/\/mapElements\/.*(box|baoxiang|chest)/i, beings.chest],
  [/gouhuo|\/mapElements\/.*huo/, beings.campfire],
  [/\/mapElements\//, beings.campfire, beings.banner, beings.tree],
  // Around the quest on the field, which lies a little beside the middle of its effect.
  [/_ton_renwu/, runningFrame(392, 94, 30, -4)],
  [/fuliqiandao/, runningFrame(128, 148)],
  [/_ui_(huodong|ton_)tubiao|chibihuoshen|xiandaozuoci/, runningLight(35, 4.5)],
  [/_ui_frame\d/, effects.headFrame],
  [/_ui_star\d/, effects.headStars],
  [/pinzhi/, effects.itemFrame],
  [/daguang/, effects.light],
  [/frame|_card|tubiao|_ton_/, effects.frame],
  [/yindao|zyjc/, effects.ripple],
  [/shuiwen/, effects.water],
  [/jingyan_/, effects.light],
  [/saoguang|sweep|lingqujiangli/, effects.sweep],
  [/zhandouli$|zhanlitisheng/, effects.gain],
  [/zhanlihuoyan/, effects.blaze],
  [/huodetis9$/, effects.cheer],
  [/huodetis11$/, effects.lineGleam],
  [/huoyan|fire|flame/, effects.fire],
  [/zhandou|zhanli|fight/, effects.swords],
  [/xing|star/, effects.stars],
  [/zhuling02/, effects.light],
  [/duanzao|ronglian|zhuling|forge/, effects.forge],
  [/shengji|transfer|draw|levelup/i, effects.levelUp],
  [/slash|dao/, effects.slash],
  [/smoke|yan/, effects.smoke],
  [/_tx$|_gy$|tupo|beibu|jiang_|mojing|loop|glow|light/, effects.light],
  [/hit|shifang/, effects.hit],
  [/./, effects.sparkle],
];

/** Colours that names stand for: qualities, and the camps of the rings under fighters. */
const namedColors: readonly [RegExp, string][] = [
  [/hong|fire|huo(?!de)|circle2|8$|baoxiang/, colors.vermilion],
  [/cheng|6$/, colors.amber],
  [/zi|5$/, colors.plum],
  [/lan|ice|bing|circle1|shuiwen/, colors.river],
  [/lv|du/, colors.jade],
  [/_fen(_|$)/, colors.rose],
  [/circle3|^eff_/, colors.gold],
];

/** Someone who stands and breathes, in a few frames of the same figure that fights. */
function standing(name: string): Effect {
  // Eight frames at a rate of 4 make a loop of two seconds. The poses are drawn together in
  // advance, at the moments 0, 9, 18 and so on up to 63.
  const frames = 8;
  const poses = drawPoses(
    name,
    'steady',
    Array.from({ length: frames }, (_, at) => at * 9),
  );
  // part is at / 8 here, so multiplying by 8 gives back the index; rounding guards against
  // fractions. This holds only while drawClip steps by whole frames, since a part of 0.95 would
  // ask for a ninth pose.
  return { frames, frameRate: 4, draw: (pen, part) => void pen.put(poses[Math.round(part * frames)]) };
}

/** A title that says what it is called. */
function onPlaque(name: string): Effect {
  return {
    ...beings.plaque,
    // Letters stand 32 apart and are centred: three characters lie at -32, 0 and 32. Counting by
    // name.length agrees with the spread, because only names made of characters from the range
    // tested in chooseEffect come here, each one unit long.
    draw(pen, part, color, random) {
      beings.plaque.draw(pen, part, color, random);
      [...name].forEach((character, at) => {
        pen.put(letter(character), (at - (name.length - 1) / 2) * 32, -29, { scale: 0.6 });
      });
    },
  };
}

/**
 * Tries the narrowest rules first. The word list sees only the last segment of the path, while the
 * later rules see all of it. A title in other letters goes on to the list of choices, which can
 * give it the bare plaque.
 */
function chooseEffect(path: string, random: NameRandom): Effect {
  const name = path.replace(/^.*\//, '');
  const word = words.find(([pattern]) => pattern.test(name));
  if (word) return say(word[1], word[2], word[3]);
  if (/\/monster\//.test(path)) return standing(name);
  if (/\/title\/[\u4e00-\u9fff]+$/.test(path)) return onPlaque(name);
  // The assertion rests on the last pattern, /./, which fits any ordinary path. An empty path
  // would fit nothing and throw here.
  const [, ...picks] = choices.find(([where]) => where.test(path))!;
  return random.pick(picks);
}

/** What fills the screen, or most of its width, is stored at half its size. */
const isLarge = (path: string): boolean => /hejidonghua1|lianmeng|_wj\dxing/.test(path);

/**
 * The two belong together: the rectangles in the description are places on this very sheet.
 */
export interface ClipDrawing {
  readonly description: ClipDescription;
  readonly svg: string;
}

/** The frame animation for any path without extension: the same each time. */
export function drawClip(path: string): ClipDrawing {
  // This source serves the choice of effect first and the accent colour second, so swapping those
  // steps could change both for existing paths.
  const random = new NameRandom(path);
  const { frames, frameRate, draw } = chooseEffect(path, random);
  // Only the last segment counts, and again the first fit wins: a name ending in 5 becomes plum
  // unless red or amber fits earlier. The exception in the red pattern keeps names like huodetis9
  // from turning red for their "huo".
  const color = namedColors.find(([pattern]) => pattern.test(path.replace(/^.*\//, '')))?.[1] ?? random.pick(accents);
  const drawings: Record<string, Drawing> = {};
  for (let at = 0; at < frames; at++) {
    const pen = new Pen(0);
    // An unpainted dot at the origin gives every frame at least one shape, even at moments when
    // the effect shows next to nothing.
    pen.oval(0, 0, 1, 1, 'none');
    // The source is made anew for each frame, so every frame draws the same numbers and a spark
    // keeps its path. One shared source would scatter the pieces afresh each time. part stops
    // short of 1: ten frames give 0 to 0.9, so a loop does not show its first moment twice.
    draw(pen, at / frames, color, new NameRandom(path));
    drawings[at + 1] = pen.done();
  }
  const { atlas, pictures, svg } = drawSheet(drawings, 1);
  // Whole-number keys are listed in ascending order, so 10 comes after 9 and the frames play in
  // the order drawn.
  const numbers = Object.keys(drawings);
  return {
    svg,
    description: {
      mc: {
        play: {
          frameRate,
          frames: numbers.map((res) => ({ res, x: -Math.round(pictures[res][1]), y: -Math.round(pictures[res][2]) })),
        },
      },
      res: Object.fromEntries(
        numbers.map((res) => {
          // Keyed by the same names as the frames above, which is how a frame finds its rectangle.
          const [x, y, w, h] = atlas.regions[res];
          return [res, { x, y, w, h }];
        }),
      ),
      ...(isLarge(path) ? { scale: 50 } : {}),
    },
  };
}
