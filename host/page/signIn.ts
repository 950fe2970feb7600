/*
 * Waits for the launch data, lists its servers as radio buttons and then leaves the form open
 * until a sign-in succeeds. Each submission checks the name, asks the server for a session and
 * joins the answer with the chosen server to resolve the promise. The settings store carries the
 * last account, the last server and the recently played pairs from one visit to the next.
 */
import type { ConnectServerData } from '../../src/core/host/launcher';
import { askServer } from './askServer';
import { part } from './phase';
import { recall, remember } from './settings';

/** What the page learns from its server before anyone signs in. */
export interface LaunchData {
  servers: ConnectServerData[];
  /** Stands in front of every resource address. */
  resources: string;
  /** The version that every resource has without one of its own. */
  version: number;
}

export interface Session {
  account: string;
  token: string;
  lid: string;
  gmLevel: number;
}

export interface Choice extends Session {
  server: ConnectServerData;
  /** Whether the account played here lately. */
  hasRecent: boolean;
}

function showServers(servers: ConnectServerData[]): void {
  const last = recall('server', 0);
  const proposed = servers.find(({ id }) => id === last) ?? servers[0];
  part('servers').replaceChildren(
    ...servers.map((server) => {
      const label = document.createElement('label');
      const choice = document.createElement('input');
      choice.type = 'radio';
      choice.name = 'server';
      choice.value = String(server.id);
      choice.checked = server === proposed;
      label.append(choice, server.name);
      return label;
    }),
  );
}

/** Lets the player name an account and choose a server. The page never signs in by itself. */
export async function signIn(launch: Promise<LaunchData>): Promise<Choice> {
  const form = part<HTMLFormElement>('sign-in');
  const account = part<HTMLInputElement>('account');
  const button = part<HTMLButtonElement>('enter');
  // Text already in the field wins over the remembered account.
  account.value ||= recall('account', '');
  const { servers } = await launch;
  showServers(servers);
  return new Promise((resolve) => {
    form.addEventListener('submit', async (event) => {
      event.preventDefault();
      const name = account.value.trim();
      part('refusal').textContent = name ? '' : account.placeholder;
      if (!name) return account.focus();
      // Blocks a second submission while the request runs; a failure enables the button again,
      // whereas success leaves it disabled because the promise is settled.
      button.disabled = true;
      try {
        const chosen = Number(new FormData(form).get('server'));
        const server = servers.find(({ id }) => id === chosen) ?? servers[0];
        const session = await askServer<Session>('/launcher/sign-in', { account: name }, server.ip);
        // Read before the list is written below; otherwise `hasRecent` would be true for a first
        // visit too.
        const played = recall<string[]>('played', []);
        const key = `${name}@${server.id}`;
        remember('account', name);
        remember('server', server.id);
        // The current pair goes first and the Set drops its older copy, so playing b with [a, b]
        // stored gives [b, a]; past fifty the oldest falls out.
        remember('played', [...new Set([key, ...played])].slice(0, 50));
        resolve({ ...session, server, hasRecent: played.includes(key) });
      } catch (error) {
        part('refusal').textContent = `登录失败：${(error as Error).message}`;
        button.disabled = false;
      }
    });
    button.disabled = false;
    if (document.activeElement !== account) (account.value ? button : account).focus();
  });
}

export const fetchLaunchData = (): Promise<LaunchData> => askServer<LaunchData>('/launcher/start');
