// `npm run look MailWin RoleWin 1 "level 30"`: signs a ready role in, opens each window, saves a picture of it in
// test-results/look/ and prints what is wrong. See `readWords` for what else can be said.
import { join, relative } from 'node:path';
import { listen } from '../../server/listen';
import { Looker } from './Looker';
import { account, makeReadyRole } from './readyRole';
import { readWords } from './wishes';

// npm takes "--gm" for its own "-g -m", and keeps what follows as a message.
const kept = process.env['npm_config_message'];
const { wishes, commands, isFresh } = readWords([...process.argv.slice(2), ...(kept ? [`${kept} `] : [])]);
if (!wishes.length) {
  console.error('Which window? For example: npm run look RoleWin 1 .btnUp "level 60"');
  process.exit(1);
}

const root = process.cwd();
const server = await listen({ port: 0, page: join(root, 'dist/dev-client'), masters: [account] });
const refusals = makeReadyRole(server.game, commands, isFresh);
for (const refusal of refusals) console.log(`The server refused a command: ${refusal}`);
const looker = await Looker.start(`http://localhost:${server.port}/`, account);
let faults = refusals.length;
try {
  for (const wish of wishes) {
    for (const { title, picture, faults: found } of await looker.look(wish)) {
      console.log(picture ? `\n${title}: ${relative(root, picture)}` : `\n${title}`);
      for (const fault of found) console.log(`  ! ${fault}`);
      faults += found.length;
    }
  }
} finally {
  await looker.close();
  await server.close();
}
process.exitCode = faults ? 1 : 0;
