import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { listen, type RunningServer } from './listen';
import { readSettings } from './settings';

/** The bundles of page and server lie beside each other: "client" and "server", or both with "dev-". */
const here = dirname(fileURLToPath(import.meta.url));

function explain(error: NodeJS.ErrnoException & { port?: number }): never {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${error.port} is in use: set PORT to another one.` : error.message);
  process.exit(1);
}

async function start(): Promise<RunningServer> {
  const page = here.replace(/server$/, 'client');
  return listen({ ...readSettings(process.env), page, firstBattle: true, timetable: true });
}

const server = await start().catch(explain);

console.log(`The game is at http://localhost:${server.port}/`);

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.once(signal, () => void server.close().then(() => process.exit(0)));
}
