import { afterEach, expect, it, vi } from 'vitest';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { amountOf } from '../features/actor';
import { mailbox } from '../features/mail/box';
import { mondayNoon } from '../testing';
import { battleOf } from './hall';
import { arrive, begin, clock, hours, type Kind, kept, leave, starts, strike, type Trial } from './testing';

const { yuanbao } = MoneyConst;

/** Battles that begin no more when the day ends. */
const closedAtNight: readonly Kind[] = ['ArenaWorld', 'NightBoss', 'King', 'WorldBoss', 'JunTuan', 'Gcld', 'GuildWar'];

afterEach(() => vi.restoreAllMocks());

/**
 * What the features keep of the player, without the moments at which things happened, and all ingots that he has got:
 * rewards come by mail or at once.
 */
function outcome(trial: Trial): Map<string, unknown> {
  const notes = kept(trial);
  const mailed = mailbox(trial.player).mails.flatMap(({ rewards }) => rewards);
  const ingots = mailed.filter(({ type, id }) => type === 0 && id === yuanbao).map(({ count }) => count);
  for (const name of ['bag', 'character', 'mail']) notes.delete(name);
  const timeless = [...notes].map(([name, own]) => [name, own.replace(/\b1[78]\d{8}(\d{3})?\b/g, 'then')] as const);
  return new Map<string, unknown>([
    ...timeless,
    ['ingots', ingots.reduce((sum, one) => sum + one, amountOf(trial.player, yuanbao))],
  ]);
}

it.each(Object.keys(starts) as Kind[])('%s: what ends after midnight belongs to the day before', (kind) => {
  // The other ones end on the last day of a week.
  const isClosed = closedAtNight.includes(kind);
  clock.now = mondayNoon + (isClosed ? 5 : 6) * 86_400_000;
  const trials = [arrive(), arrive()] as const;
  const [late, early] = trials;
  vi.spyOn(Math, 'random').mockReturnValue(0.4);
  const tick = () => {
    for (const { server } of trials) server.tick();
  };
  const midnight = new Date(clock.now).setHours(24);
  clock.now = hours[kind]?.(late) ?? (isClosed ? clock.now : midnight - 30_000);
  tick();
  for (const trial of trials) {
    begin(trial, kind);
    strike(trial);
    battleOf(trial.player)!.kind.seconds = Infinity;
  }
  clock.now = midnight - 10_000;
  tick();
  battleOf(early.player)!.end(false);
  clock.now = midnight + 10_000;
  tick();
  battleOf(late.player)!.end(false);
  tick();
  for (const trial of trials) leave(trial);
  expect(outcome(late)).toEqual(outcome(early));
});
