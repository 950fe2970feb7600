import { GG } from '../../core/registry/GG';
import type { BookRow } from './tables';

/** Those that the player owns come first, the best before the others. */
function weightOf({ id, sort, quality }: BookRow): number {
  return (sort || id) - (GG.NewDunShuModel.GetNewDSInfo(id) ? 1000 * quality : 0);
}

/** Sorts the list itself, which all pages share. */
export const sortBooks = (books: BookRow[]): BookRow[] => books.sort((one, other) => weightOf(one) - weightOf(other));
