import type { TitleRow } from '../tables';

const groups = [1, 2, 3] as const;

export interface TitleGroup {
  type: (typeof groups)[number];
  titles: TitleRow[];
  /** The chosen title, if it is in this group, which is then unfolded. */
  chosen: TitleRow | undefined;
}

interface State {
  isOwned(title: TitleRow): boolean;
  /** Whether the player has at least one of what activates it. */
  hasItem(title: TitleRow): boolean;
}

/** Sorts the listed titles into their groups: first what waits for its activation, then what the player owns. */
export function groupTitles(titles: readonly TitleRow[], state: State, chosen?: TitleRow): TitleGroup[] {
  const rank = (title: TitleRow) => (state.isOwned(title) ? 1 : state.hasItem(title) ? 0 : 2);
  const sorted = titles.filter(({ show }) => show === 1).sort((a, b) => rank(a) - rank(b) || a.skinid - b.skinid);
  return groups.flatMap((type) => {
    const own = sorted.filter((title) => title.type === type);
    const ofGroup = own.find(({ skinid }) => skinid === chosen?.skinid);
    return own.length ? { type, titles: own, chosen: ofGroup } : [];
  });
}
