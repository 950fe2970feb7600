import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { createTestServer, TestClient } from '../testing';

it('loses nothing in a restart, and keeps no token in its file', () => {
  const folder = mkdtempSync(join(tmpdir(), 'world-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'data', 'world.json');
  const before = createTestServer({ file });
  const { actorid } = TestClient.enter(before, 'keeper').last('sc_actor_base')!;
  const token = before.signIn('keeper');
  before.tick();
  expect(readFileSync(file, 'utf8')).not.toContain(token);

  const after = new TestClient(createTestServer({ file }));
  expect(after.request('checkAccount', { token, serverid: 1 })).toMatchObject({ result: 0, actorid });
});
