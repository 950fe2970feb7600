/** Things of one kind that were noticed, each with the shortest road that led there. */
export class Findings {
  private readonly _roads = new Map<string, readonly string[]>();

  add(what: string, road: readonly string[]): void {
    const known = this._roads.get(what);
    if (!known || road.length < known.length) this._roads.set(what, road);
  }

  delete(what: string): void {
    this._roads.delete(what);
  }

  clear(): void {
    this._roads.clear();
  }

  get names(): string[] {
    return [...this._roads.keys()];
  }

  /** One entry for each road. What is nearest to the main screen comes first, since most players meet it. */
  lines(): string[] {
    const byRoad = new Map<string, Set<string>>();
    for (const [name, road] of [...this._roads].sort(([, a], [, b]) => a.length - b.length)) {
      const key = road.join(' > ') || 'main screen';
      byRoad.set(key, (byRoad.get(key) ?? new Set()).add(name.replace(/\[\d+\]/g, '[]')));
    }
    return [...byRoad].map(([road, names]) => `${road}\n    ${[...names].join(', ')}`);
  }
}
