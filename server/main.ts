import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { listen } from './listen';

/** The bundles of page and server lie beside each other: "client" and "server", or both with "dev-". */
const here = dirname(fileURLToPath(import.meta.url));
const { DATA_DIR = '.data', GAME_SERVER, MASTERS, PORT, RESOURCES, RESOURCE_VERSION } = process.env;

const server = await listen({
  port: Number(PORT ?? 8080),
  page: here.replace(/server$/, 'client'),
  file: join(DATA_DIR, 'world.json'),
  firstBattle: true,
  timetable: true,
  ...(MASTERS && { masters: MASTERS.split(',') }),
  ...(GAME_SERVER && { gameServer: GAME_SERVER }),
  ...(RESOURCES && { resources: RESOURCES }),
  ...(RESOURCE_VERSION && { resourceVersion: Number(RESOURCE_VERSION) }),
}).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});

console.log(`The game is at http://localhost:${server.port}/`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void server.close().then(() => process.exit(0)));
}
