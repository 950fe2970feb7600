// The shared parts of windows with their pictures, the code that makes them, and a search through all of it. They stand
// in the real client, which has signed in as a player of its own.
import type { RunningGame } from '../../src/app/main';
import type { Launcher } from '../../src/core/host/launcher';
import { image } from '../../src/engine/ui/parts';
import { skin, skinned } from '../../src/engine/ui/skin';
import { validator } from '../../src/engine/ui/validator';
import { Component } from '../../src/ui/framework/Component';
import { askServer } from '../page/askServer';
import { Socket } from '../page/Socket';
import { fetchLaunchData, type Session } from '../page/signIn';
import type { Example } from './example';
import code from './examples.ts?raw';
import './gallery.css';
import ready from './ready.md?raw';

const account = 'gallery';
/** Around a part, for what reaches beyond it. */
const margin = 12;
/** Of the game's size. */
const shrink = 0.7;
/** Milliseconds from one picture to the next. */
const pause = 20;

const element = (tag: string, className = '', ...content: (Node | string)[]): HTMLElement => {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...content);
  return made;
};

/** Text in which `code` stands between such marks. */
const marked = (text: string) => text.split('`').map((part, at) => (at % 2 ? element('code', '', part) : part));

/** What stands within each `show(...)` behind its title, in the order of the file. */
const codes = code
  .split(/^ {4}show\(/m)
  .slice(1)
  .map((call) => {
    const inner = call.replace(/^ {2}\][\s\S]*/m, '').replace(/,?\s*\),\s*$/, '');
    const text = inner.replace(/^\s*'.*?',\s*/, '');
    const indents = [...text.matchAll(/\n( *)/g)].map(([, spaces]) => spaces!.length);
    const shallow = text.replace(new RegExp(`\n {${Math.min(...indents, 6)}}`, 'g'), '\n');
    return shallow.replace(/,\s+\(win\) =>\s+/, ',\n(win) => ');
  });

/** The files of what an example uses, but for what every skin has. */
const imports = [...code.matchAll(/^import (?:type )?\{(.+?)\} from '..\/..\/src\/(.+)'/gm)]
  .filter(([, , path]) => !/^core|Group$|parts$|ArrayCollection$/.test(path!))
  .map(([, names, path]) => ({ names: names!.split(',').map((name) => name.trim()), path: path! }));
const filesOf = (text: string) =>
  imports.filter(({ names }) => names.some((name) => new RegExp(`\\b${name}\\b`).test(text))).map(({ path }) => path);

const GroundSkin = skin(
  'GalleryGroundSkin',
  { left: 0, right: 0, top: 0, bottom: 0 },
  // Without its ornaments, which lie along the edges.
  image({ source: 'tyzy_Bg1', left: -200, right: -200, top: -200, bottom: -200 }),
);

/** A canvas in the page that shows what the game draws of one part. */
class Picture {
  readonly canvas = document.createElement('canvas');
  isSeen = false;
  private _win: Component | undefined;

  constructor(private readonly _example: Example) {}

  draw({ stage, renderer, canvas }: RunningGame, ground: Component): void {
    this._win ??= ground.addChild(Object.assign(this._example.build(), { x: margin, y: margin }));
    const win = this._win;
    win.visible = true;
    validator.validate();
    renderer.render(stage, true);
    win.visible = false;
    const scale = canvas.width / stage.stageWidth;
    const width = win.width + 2 * margin;
    this.canvas.width = width * scale;
    this.canvas.height = (win.height + 2 * margin) * scale;
    this.canvas.style.width = `${width * shrink}px`;
    this.canvas.getContext('2d')!.drawImage(canvas, 0, 0);
  }
}

async function enterGame(): Promise<RunningGame> {
  const [launch, session] = await Promise.all([
    fetchLaunchData(),
    askServer<Session>('/launcher/sign-in', { account }),
  ]);
  const shown = new Promise<void>((resolve) => {
    const launcher: Launcher = {
      Main: {
        UpdateLoadingUI() {},
        ShowGame: resolve,
        mConnectServerData: launch.servers[0]!,
        mToken: session.token,
        lid: session.lid,
        UserName: account,
        mCreateRoleData: { crn: `画廊${Date.now() % 10_000}`, crji: 0 },
      },
      WindowData: {
        alert: (text) => console.warn(text),
        Reload() {},
        _GetPlatformId: () => 1,
        _GetResAddr: () => launch.resources,
      },
      Socket,
    };
    const page = { __CONFIG__: { __CLIENT_CONFIG_PARAM__: {} }, verData: { __base_ver__: launch.version } };
    Object.assign(globalThis, page, launcher);
  });
  const { startGame } = await import('../../src/app/main');
  const game = await startGame(document.body.appendChild(element('div', 'stage')));
  await shown;
  return game;
}

/** The headings of ready.md with their lines, each for a need. */
const groups = ready
  .split(/^## /m)
  .slice(1)
  .map((text) => {
    const [title = '', ...lines] = text.trim().split('\n');
    return { title, lines: lines.flatMap((line) => [...line.matchAll(/^- \*\*(.+?)\*\* (.+)$/g)]) };
  });

function addSearch(field: HTMLInputElement): void {
  field.addEventListener('input', () => {
    const words = field.value.toLowerCase().split(/\s+/);
    for (const section of document.querySelectorAll('section')) {
      const entries = [...section.querySelectorAll<HTMLElement>('.entry')];
      for (const entry of entries) {
        const text = `${section.id} ${entry.textContent}`.toLowerCase();
        entry.hidden = !words.every((word) => text.includes(word));
      }
      section.hidden = entries.every((entry) => entry.hidden);
    }
  });
  field.focus();
}

export async function openGallery(root: HTMLElement): Promise<void> {
  root.className = 'gallery';
  const entering = enterGame();
  const { examples, fillArmy } = await import('./examples');
  const pictures = new Map<Element, Picture>();
  const texts = codes.values();
  const cardOf = (example: Example) => {
    const picture = new Picture(example);
    const text = texts.next().value!;
    const card = element(
      'figure',
      'entry',
      picture.canvas,
      element('figcaption', '', ...marked(example.title)),
      element('pre', '', text),
      element('small', '', filesOf(text).join(' · ')),
    );
    pictures.set(card, picture);
    return card;
  };
  // The texts come in the order of the examples, whatever that of the headings is.
  const cards = new Map(Object.entries(examples).map(([title, list]) => [title, list.map(cardOf)]));
  const search = Object.assign(document.createElement('input'), { type: 'search', placeholder: 'Search' });
  const links = groups.map(({ title }) => Object.assign(element('a', '', title), { href: `#${title}` }));
  const sections = groups.map(({ title, lines }) => {
    const rows = lines.map(([, need, take]) => element('p', 'entry', element('b', '', need!), ...marked(take!)));
    const shown = element('div', 'cards', ...(cards.get(title) ?? []));
    return Object.assign(element('section', '', element('h2', '', title), shown, ...rows), { id: title });
  });
  root.append(element('nav', '', search, ...links), element('article', '', ...sections));
  addSearch(search);

  const observer = new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) pictures.get(target)!.isSeen = isIntersecting;
  });
  for (const card of pictures.keys()) observer.observe(card);
  const game = await entering;
  fillArmy();
  const ground = game.stage.addChild(new (class extends skinned(Component, GroundSkin) {})());
  Object.assign(ground, { width: game.stage.stageWidth, height: game.stage.stageHeight });
  let turn = 0;
  // One at a time, so that the page can be scrolled meanwhile.
  setInterval(() => {
    for (const child of game.stage.children) child.visible = child === ground;
    const seen = [...pictures.values()].filter(({ isSeen }) => isSeen);
    seen[turn++ % seen.length]?.draw(game, ground);
  }, pause);
}
