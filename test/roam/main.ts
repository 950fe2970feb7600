// `npm run roam [minutes] [MailWin] ["level 30"] [-- --seed 7]`: lets a player tap everything by itself and prints what
// is wrong. With a window's name it stays in that window and what opens from there; `ActivityGroupWin:0,2` opens it with
// numbers. Words with a space are commands of the game masters, carried out before. `--new` begins as a new player,
// `--switch unRecharge` turns a launch switch on, `--each` opens every window by itself for a few taps, `--impatient` taps
// everything twice. The same seed gives the same run.
import { parseArgs } from 'node:util';
import type { WindowName } from '../../src/ui/framework/windows';
import { Roamer } from './Roamer';
import { describe } from './report';

/** Without a given time the run ends when so many taps found nothing new. */
const enough = 300;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    seed: { type: 'string' },
    gm: { type: 'string', multiple: true },
    from: { type: 'string' },
    new: { type: 'boolean' },
    each: { type: 'boolean' },
    impatient: { type: 'boolean' },
    switch: { type: 'string', multiple: true },
  },
});
const minutes = Number(positionals.find((word) => Number(word)) ?? 0);
const window = values.from ?? positionals.find((word) => /^[a-z]\w+(:[\d,]+)?$/i.test(word));
const [from, args] = window?.split(':') ?? [];
const commands = [...positionals.filter((word) => word.includes(' ')), ...(values.gm ?? [])];

const { log } = console;
const where = values.each ? 'every window by itself' : (from ?? 'the whole game');
const untilOld = minutes || values.each ? '' : `, until ${enough} taps in a row find nothing new`;
log(`Tapping through ${where} for at most ${minutes || 10} minutes${untilOld}`);
const end = performance.now() + (minutes || 10) * 60_000;
const roamer = await Roamer.start({
  seed: Number(values.seed ?? 1),
  isNew: values.new,
  isImpatient: values.impatient,
  commands,
  from: from as WindowName | undefined,
  args: args?.split(',').map(Number),
  switches: Object.fromEntries((values.switch ?? []).map((name) => [name, true])),
});
const between = 10_000;
let next = performance.now() + between;
/** Whoever waits hears now and then how far it is. */
const hasTime = () => {
  const now = performance.now();
  if (now > next) {
    next = now + between;
    log(`  ${roamer.taps} taps, the last ${roamer.tapsWithoutNews} without anything new`);
  }
  return now < end;
};
if (values.each) await roamer.visitAll(hasTime);
else while (hasTime() && (minutes || roamer.tapsWithoutNews < enough)) await roamer.step();
log(describe(roamer, !from));
process.exit(roamer.watch.errors.names.length ? 1 : 0);
