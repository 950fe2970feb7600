/** Asks the page's own server; a refusal becomes an error with its reason. */
export async function askServer<T>(path: string, body?: object): Promise<T> {
  const answer = await fetch(path, body && { method: 'POST', body: JSON.stringify(body) });
  const data = (await answer.json()) as T & { error?: string };
  if (!answer.ok) throw new Error(data.error ?? `${answer.status}`);
  return data;
}
