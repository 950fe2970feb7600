/** A window to look at. */
export interface Wish {
  name: string;
  tab: number | 'all';
  /** What happens in it before the picture is taken. */
  steps: string[];
}

/**
 * Sorts the words behind `npm run look`: names of windows, and for the last one its tab, `.btnUp` to be tapped and
 * code such as `win.setData(1)`. Words with a space that are no code are commands of the game masters.
 */
export function readWords(words: readonly string[]): { wishes: Wish[]; commands: string[] } {
  const wishes: Wish[] = [];
  const commands: string[] = [];
  for (const word of words) {
    const last = wishes.at(-1);
    if (last && /^(all|\d+)$/.test(word)) last.tab = word === 'all' ? word : Number(word);
    else if (last && /^\.|[(=]/.test(word)) last.steps.push(word);
    else if (/\s/.test(word)) commands.push(word);
    else if (!word.startsWith('-')) wishes.push({ name: word, tab: 0, steps: [] });
  }
  return { wishes, commands };
}
