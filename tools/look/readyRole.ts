import type { GameServer } from '../../server/game/GameServer';
import { TestClient } from '../../server/testing';

/** The account that looks; it may use commands. */
export const account = 'look';

/** A role that has played for long, or has just begun. Answers what the server refused of the commands. */
export function makeReadyRole(server: GameServer, commands: readonly string[], isFresh = false): string[] {
  const client = TestClient.enter(server, account);
  for (const cmd of [...(isFresh ? [] : ['day 30', 'veteran']), ...commands]) client.command(cmd);
  client.close();
  return client.pushes.flatMap(({ name, body }) =>
    name === 'sc_error_code' ? ((body as { msg?: string }).msg ?? name) : [],
  );
}
