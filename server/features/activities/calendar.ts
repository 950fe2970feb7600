import type { GameServer } from '../../game/GameServer';
import { perServer, perWorld } from '../../game/Player';
import { midnightOf } from '../../game/times';
import type { ActivityKind, Sample } from './kind';

const hour = 3600;

/** Each file holds a list of kinds. */
const files = import.meta.glob('./kinds/*.ts', { eager: true, import: 'kinds' }) as Record<
  string,
  readonly ActivityKind[]
>;
const samples = Object.values(files)
  .flat()
  .flatMap((kind) => kind.samples.map((sample) => ({ kind, sample })));
for (const [at, { sample }] of samples.entries()) {
  if (samples.findIndex((other) => other.sample.id === sample.id) !== at)
    throw new Error(`two activities ${sample.id}`);
}

/** An activity with its times in server seconds; 0 for no end. */
export interface Run {
  id: number;
  kind: ActivityKind;
  sample: Sample;
  startTime: number;
  endTime: number;
}

/** Activities that game masters have put on once more. Clients know them by other numbers than the first ones. */
const repeats = perWorld('activities', (): { id: number; sample: number; startTime: number; endTime: number }[] => []);
const numbersApart = 100000;

function timesOf({ world }: GameServer, { begins, days }: Sample) {
  const startTime = world.saved.openedAt + (begins === undefined ? -1 : begins * hour);
  return { startTime, endTime: days ? midnightOf(startTime, days) : 0 };
}

const find = (id: number) => samples.find(({ sample }) => sample.id === id);

const calendar = perServer((server) => {
  const first = samples.map(({ kind, sample }): Run => ({ id: sample.id, kind, sample, ...timesOf(server, sample) }));
  const again = repeats(server).flatMap(({ sample: of, ...run }) => {
    const found = find(of);
    return found ? [{ ...run, ...found }] : [];
  });
  return new Map([...first, ...again].map((run) => [run.id, run]));
});

/** All activities, also those to come and those that are over, by their ids. */
export const runs = (server: GameServer): ReadonlyMap<number, Run> => calendar(server);

export const hasBegun = ({ time }: Pick<GameServer, 'time'>, { startTime }: Run): boolean => startTime < time;
export const isOver = ({ time }: Pick<GameServer, 'time'>, { endTime }: Run): boolean =>
  endTime !== 0 && endTime <= time;

export function isRunning(server: GameServer, id: number): boolean {
  const run = calendar(server).get(id);
  return run !== undefined && hasBegun(server, run) && !isOver(server, run);
}

/** Puts an activity on once more; nothing for an id that there is not. */
export function repeat(server: GameServer, id: number, startTime: number, endTime: number): Run | undefined {
  const found = find(id);
  if (!found) return undefined;
  const again = { id: id + numbersApart * (repeats(server).length + 1), startTime, endTime };
  repeats(server).push({ ...again, sample: id });
  const run = { ...again, ...found };
  calendar(server).set(run.id, run);
  return run;
}
