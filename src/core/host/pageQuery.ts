/** The parameters of a page address, not decoded. Of equal names the first counts; pieces without "=" are skipped. */
export function parseQuery(href: string): Map<string, string> {
  const parameters = new Map<string, string>();
  const query = href.split('#', 1)[0];
  if (!query.includes('?')) return parameters;
  for (const piece of query.slice(query.indexOf('?') + 1).split('&')) {
    const at = piece.indexOf('=');
    if (at > 0 && !parameters.has(piece.slice(0, at))) parameters.set(piece.slice(0, at), piece.slice(at + 1));
  }
  return parameters;
}
