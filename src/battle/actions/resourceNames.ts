/** Adds names to a list, but for those that were seen already. */
export function addNew(names: Iterable<string>, list: string[], seen?: Set<string>): void {
  for (const name of names) {
    if (seen?.has(name)) continue;
    seen?.add(name);
    list.push(name);
  }
}
