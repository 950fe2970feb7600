// `npm run look MailWin RoleWin 2 "level 60"`: signs a ready role in, opens each window, saves its pictures in
// test-results/look/ and prints what is wrong. A number after a name is a tab, `all` stands for each of them; words
// with a space are commands of the game masters, carried out before.
import { join, relative } from 'node:path';
import { listen } from '../../server/listen';
import { Looker } from './Looker';
import { account, makeReadyRole } from './readyRole';

interface Wish {
  name: string;
  tab: number | 'all';
}

function readWords(words: readonly string[]): { wishes: Wish[]; commands: string[] } {
  const wishes: Wish[] = [];
  const commands: string[] = [];
  for (const word of words) {
    if (/\s/.test(word)) commands.push(word);
    else if (word === 'all' || /^\d+$/.test(word)) wishes.at(-1)!.tab = word === 'all' ? word : Number(word);
    else if (!word.startsWith('-')) wishes.push({ name: word, tab: 0 });
  }
  // npm takes "--gm" for its own "-g -m", and keeps what follows as a message.
  const kept = process.env['npm_config_message'];
  return { wishes, commands: kept ? [...commands, kept] : commands };
}

const { wishes, commands } = readWords(process.argv.slice(2));
if (!wishes.length) {
  console.error('Which window? For example: npm run look RoleWin 2 "level 60"');
  process.exit(1);
}

const root = process.cwd();
const server = await listen({ port: 0, page: join(root, 'dist/client'), masters: [account] });
const refusals = makeReadyRole(server.game, commands);
for (const refusal of refusals) console.log(`The server refused a command: ${refusal}`);
const looker = await Looker.start(`http://localhost:${server.port}/`, account);
let faults = refusals.length;
try {
  for (const { name, tab } of wishes) {
    for (const look of await looker.look(name, tab)) {
      console.log(`\n${look.title}`);
      for (const path of look.pictures) console.log(`  ${relative(root, path)}`);
      for (const fault of look.faults) console.log(`  ! ${fault}`);
      faults += look.faults.length;
    }
  }
} finally {
  await looker.close();
  await server.close();
}
process.exitCode = faults ? 1 : 0;
