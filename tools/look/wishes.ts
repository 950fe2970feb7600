/** A window to look at. */
export interface Wish {
  name: string;
  /** Numbers that the window is opened with. */
  args: number[];
  tab: number | 'all';
  /** What happens in it before the picture is taken. */
  steps: string[];
}

interface Wishes {
  wishes: Wish[];
  commands: string[];
  /** Asks for somebody who has just begun, in place of the veteran. */
  isFresh: boolean;
}

/**
 * Sorts the words behind `npm run look`: names of windows, with numbers for `OnOpen` as
 * in `ActivityGroupWin:0,2`, and for the last one its tab, `.btnUp` to be tapped and
 * code such as `win.setData(1)`. Words with a space that are no code are commands of the game masters, and `fresh`
 * looks at what a new player sees.
 */
export function readWords(words: readonly string[]): Wishes {
  const wishes: Wish[] = [];
  const commands: string[] = [];
  for (const word of words) {
    const last = wishes.at(-1);
    if (word === 'fresh') continue;
    if (last && /^(all|\d+)$/.test(word)) last.tab = word === 'all' ? word : Number(word);
    else if (last && /^\.|[(=]/.test(word)) last.steps.push(word);
    else if (/\s/.test(word)) commands.push(word);
    else if (!word.startsWith('-')) {
      const [name = '', args] = word.split(':');
      wishes.push({ name, args: args?.split(',').map(Number) ?? [], tab: 0, steps: [] });
    }
  }
  return { wishes, commands, isFresh: words.includes('fresh') };
}
