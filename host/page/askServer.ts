import { LONGEST_SIGN, useUpDeadLines } from '../../src/engine/res/deadLines';

/** Milliseconds for an answer. */
const PATIENCE = 10_000;

function endAfter(delay: number): AbortSignal {
  const control = new AbortController();
  setTimeout(() => control.abort(), delay);
  return control.signal;
}

async function ask(address: string, body?: object): Promise<{ isOk: boolean; data: { error?: string } }> {
  const request = body && { method: 'POST', body: JSON.stringify(body) };
  const answer = await fetch(address, { ...request, signal: endAfter(PATIENCE) });
  return { isOk: answer.ok, data: await answer.json() };
}

/** Asks the page's own server, or the game server at `address`; a refusal becomes an error with its reason. */
export async function askServer<T>(path: string, body?: object, address?: string): Promise<T> {
  const origin = address ? `${location.protocol}//${address}` : '';
  const { isOk, data } = await ask(origin + path, body).catch(async () => {
    // The next try must not wait for nothing, too.
    await useUpDeadLines(`${origin}/`, endAfter(LONGEST_SIGN));
    throw new Error('服务器没有回应');
  });
  if (!isOk) throw new Error(data.error ?? '服务器忙');
  return data as T;
}
