/** Asks the page's own server, or the game server at `address`; a refusal becomes an error with its reason. */
export async function askServer<T>(path: string, body?: object, address?: string): Promise<T> {
  const origin = address ? `${location.protocol}//${address}` : '';
  const answer = await fetch(origin + path, body && { method: 'POST', body: JSON.stringify(body) });
  const data = (await answer.json()) as T & { error?: string };
  if (!answer.ok) throw new Error(data.error ?? `${answer.status}`);
  return data;
}
