import type { GameServer } from '../../server/game/GameServer';
import { TestClient } from '../../server/testing';

/** The account that looks; it may use commands. */
export const account = 'look';

/** What every look begins with: all functions are open, and there is enough of everything. */
const preparations = ['level 80', 'money 1 12345678', 'money 2 234567', 'money 3 34567', 'items 30'];

/** A role that has played for long. Answers what the server refused of the further commands. */
export function makeReadyRole(server: GameServer, commands: readonly string[]): string[] {
  const client = TestClient.enter(server, account);
  for (const cmd of preparations) client.request('cs_sene_gm_command', { cmd });
  client.pushes.length = 0;
  for (const cmd of commands) client.request('cs_sene_gm_command', { cmd });
  client.close();
  return client.pushes.flatMap(({ name, body }) =>
    name === 'sc_error_code' ? ((body as { msg?: string }).msg ?? name) : [],
  );
}
