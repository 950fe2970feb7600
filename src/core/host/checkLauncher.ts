/*
 * Stops start-up early with one message naming everything the launcher lacks, then checks the form
 * of the server address.
 */
import type { Launcher } from './launcher';

/** What the client cannot do without. */
const needed: { readonly [Part in 'Main' | 'WindowData' | 'Socket']: readonly (keyof Launcher[Part])[] } = {
  Main: ['UpdateLoadingUI', 'ShowGame', 'mConnectServerData', 'mToken'],
  WindowData: ['alert', 'Reload', '_GetPlatformId', '_GetResAddr'],
  Socket: ['ins', 'STATUS_CHECKING', 'STATUS_COMMUNICATION', 'STATUS_DISCONNECT'],
};

/** Fails with all that the page has not defined. */
export function checkLauncher(launcher: Partial<Launcher>): void {
  const missing = Object.entries(needed).flatMap(([part, names]) => {
    const object = launcher[part as keyof typeof needed] as unknown as Record<string, unknown> | undefined;
    // A missing object is reported by its name alone, such as `Socket`, a missing member as
    // `Main.mToken`.
    return object ? names.filter((name) => object[name] === undefined).map((name) => `${part}.${name}`) : part;
  });
  if (missing.length) throw new Error(`The page has not defined ${missing.join(', ')}.`);
  // The assertions hold because the throw above has ruled out missing parts.
  const address = launcher.Main!.mConnectServerData!.ip;
  // "game.example.com:443" passes; a scheme, a path or a missing port fails.
  if (!/^[^:/]+:\d+$/.test(address)) {
    throw new Error(
      `Main.mConnectServerData.ip must be a host and a port such as "game.example.com:443", not "${address}".`,
    );
  }
}
