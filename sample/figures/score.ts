import type { Move, Trail } from './move';
import { between, type Numbers, type PoseKey, type Tempo } from './poses';

const trails: Record<string, (turn: number) => [Trail[1], number, boolean]> = {
  arc: (turn) => ['arc', turn, false],
  rise: (turn) => ['arc', turn, true],
  streak: (turn) => ['streak', turn, false],
};

/**
 * Reads moves that are written down line by line, as an animator would:
 *
 *     attack1_1
 *       5 out gather lean=-12 arm=196
 *       9 hit lunge lean=20 arm=62 blow arc=0
 *      20 flow stance
 *
 * Each line has a frame, how the body gets there, and what is different then: numbers of the pose or words for several
 * of them. `blow` marks a hit with all that belongs to it, `arc`, `rise` and `streak` leave a trail in the air, and
 * `tell` and `sound` name an event of their own.
 */
export function readMoves<P extends Numbers>(
  text: string,
  start: P,
  words: Record<string, Partial<P>>,
  delays?: Partial<P>,
): Record<string, Move<P>> {
  const moves: Record<string, Move<P>> = {};
  for (const part of text.trim().split(/\n+(?= *[a-z])/i)) {
    const [name, ...lines] = part.trim().split('\n');
    moves[name] = readMove(name, lines, start, words, delays);
  }
  return moves;
}

function readMove<P extends Numbers>(
  name: string,
  lines: readonly string[],
  start: P,
  words: Record<string, Partial<P>>,
  delays?: Partial<P>,
): Move<P> {
  const keys: PoseKey<P>[] = [];
  const events: NonNullable<Move<P>['events']> = [];
  const sounds: NonNullable<Move<P>['sounds']> = [];
  const shown: Trail[] = [];
  let blows = 0;
  for (const line of lines) {
    const [at, tempo, ...tokens] = line.trim().split(/\s+/);
    const frame = Number(at);
    let change: Numbers = {};
    for (const token of tokens) {
      const [word, value] = token.split('=');
      if (word === 'blow') {
        const number = ++blows;
        events.push([frame - 2, `effect${number}`], [frame - 1, `tohit${number}`], [frame, `trigger${number}`]);
        sounds.push([frame - 2, `soundeft${number}`]);
      } else if (word === 'tell') events.push([frame, value]);
      else if (word === 'sound') sounds.push([frame, value]);
      else if (word in trails) shown.push([frame, ...trails[word](Number(value))]);
      else if (value === undefined && word in words) change = { ...change, ...(words[word] as Numbers) };
      else if (word in start && value) change[word] = Number(value);
      else throw new Error(`${name}, frame ${at}: what is "${token}"?`);
    }
    keys.push([frame, change as Partial<P>, tempo as Tempo]);
  }
  const frames = keys[keys.length - 1][0];
  const pose = between(start, keys, delays);
  return { frames, times: 1, pose, events, sounds, trails: shown };
}
