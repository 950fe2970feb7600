import { getAnswer, hookAnswers, hookCalls, hookListeners, hookNames, setAnswer } from './hooks';
import { part } from './phase';
import { setSwitch, switches, switchNames } from './switches';

function row(name: string, control: HTMLElement): HTMLElement {
  const label = document.createElement('label');
  label.className = 'row';
  label.append(name, control);
  return label;
}

function heading(text: string): HTMLElement {
  const head = document.createElement('h3');
  head.textContent = text;
  return head;
}

function hookRow(name: (typeof hookNames)[number]): HTMLElement {
  const select = document.createElement('select');
  for (const answer of ['', ...hookAnswers]) select.add(new Option(answer || 'not offered', answer));
  select.value = getAnswer(name) ?? '';
  select.onchange = () =>
    setAnswer(
      name,
      hookAnswers.find((answer) => answer === select.value),
    );
  return row(name, select);
}

function switchRow(name: string): HTMLElement {
  const box = document.createElement('input');
  box.type = 'checkbox';
  box.checked = Boolean(switches[name] ?? name === 'webcome');
  box.onchange = () => setSwitch(name, box.checked);
  return row(name, box);
}

function asText(value: unknown): string {
  try {
    return typeof value === 'function' ? 'callback' : JSON.stringify(value);
  } catch {
    return 'object';
  }
}

/** Leads a new player here, as if a friend had sent it. */
function invitation(query: string): HTMLElement {
  const link = document.createElement('a');
  Object.assign(link, { href: `?${query}`, target: '_blank', textContent: 'open the invitation' });
  return link;
}

function callList(): HTMLElement {
  const list = document.createElement('ol');
  const show = () => {
    list.replaceChildren(
      ...hookCalls.slice(0, 20).map(({ name, args }) => {
        const item = document.createElement('li');
        item.textContent = `${name}(${args.map(asText).join(', ')})`;
        if (name === '__shareAppMsg__') item.append(' ', invitation(args[0] as string));
        return item;
      }),
    );
  };
  hookListeners.push(show);
  show();
  return list;
}

interface RunningGame {
  open(name: string): void;
  windows(): string[];
  GG: {
    ViewManager: { Guide(way: number): void };
    GameLogic: { SendGM(command: string): void };
    Config: { ItemConfig: { Keys(): string[]; Get(id: string): { name: string } | undefined } };
  };
}

/** Absent until the game has started, which may be later than this panel was opened. */
const runningGame = () => (globalThis as { game?: RunningGame }).game;

/** Opens any window of the running game. */
function windowRow(): HTMLElement {
  const select = document.createElement('select');
  select.add(new Option('after the start', ''));
  select.onfocus = () => {
    const names = runningGame()?.windows() ?? [];
    if (names.length) select.replaceChildren(...['', ...names].map((name) => new Option(name)));
  };
  select.onchange = () => select.value && runningGame()?.open(select.value);
  return row('Open a window', select);
}

/** Follows a way of the running game by its number: 2009 leads into the main city, 1060 to the guild's map. */
function wayRow(): HTMLElement {
  const input = document.createElement('input');
  input.type = 'number';
  input.onchange = () => input.value && runningGame()?.GG.ViewManager.Guide(input.valueAsNumber);
  return row('Go to', input);
}

/** The server refuses the commands of whoever is no game master. */
const send = (command: string) => runningGame()?.GG.GameLogic.SendGM(command);

function entryRow(name: string, hint: string, take: (text: string) => void): HTMLElement {
  const input = document.createElement('input');
  input.placeholder = hint;
  input.onchange = () => {
    if (input.value) take(input.value);
    input.value = '';
  };
  return row(name, input);
}

/** Activities begin and end, and what is given each day comes anew. */
function timeRow(): HTMLElement {
  const buttons = document.createElement('span');
  for (const step of ['hour 1', 'day 1', 'day 7']) {
    const button = document.createElement('button');
    button.textContent = `+ ${step}`;
    button.onclick = () => send(step);
    buttons.append(button);
  }
  return row('Move the date', buttons);
}

/** Puts any item into the bag. Its number is found by a part of its name. */
function itemRow(): HTMLElement {
  const field = entryRow('Get an item', 'name or number', (id) => send(`item ${id}`));
  const list = document.createElement('datalist');
  list.id = 'all-items';
  const input = field.querySelector('input')!;
  input.setAttribute('list', list.id);
  input.onfocus = () => {
    const items = runningGame()?.GG.Config.ItemConfig;
    if (items && !list.childElementCount) {
      list.append(...items.Keys().map((id) => new Option(items.Get(id)?.name, id)));
    }
  };
  field.append(list);
  return field;
}

/**
 * Answers the client in place of a publishing platform: for developers and game masters only. Built when it is opened
 * for the first time.
 */
export function attachDeveloperPanel(): void {
  const panel = part<HTMLDetailsElement>('developer');
  if (!panel.hidden) return;
  panel.hidden = false;
  panel.addEventListener(
    'toggle',
    () => {
      panel.append(heading('Windows'), windowRow(), wayRow());
      panel.append(heading('Commands'), entryRow('Command', 'item 200012 5', send), itemRow(), timeRow());
      panel.append(heading('Platform hooks'), ...hookNames.map(hookRow));
      panel.append(heading('Launch switches (read at start)'), ...switchNames.map(switchRow));
      panel.append(heading('Calls'), callList());
    },
    { once: true },
  );
}
