import { capabilities } from '../../engine/base/capabilities';
import { setErrorReporter } from '../../engine/base/report';
import { sendHttp } from '../../engine/res/http';
import { clock } from '../../engine/time/clock';
import { GG } from '../registry/GG';
import { ccode } from './ccode';
import { LocationProperty } from './LocationProperty';
import { launcher } from './launcher';
import { hostPage } from './page';
import { settings, toHttps } from './settings';

/** Least milliseconds between two reports. */
const pause = 5000;

/** What cannot be sent must not fill the memory: from here on nothing more is noted. */
const mostText = 50_000;

/** Where the client's own scripts lie: their folder while developing, else the file that holds this one. */
const ownScripts = import.meta.url.replace(/^file:\/\/|core\/host\/ErrorReporter.*$/g, '');

const append = (text: string): void => {
  const page = hostPage();
  if ((page.errorstr?.length ?? 0) > mostText) return;
  page.errorstr = page.errorstr ? `${page.errorstr}^^^${text}` : text;
};

/** Notes a failure once and sends what is noted, if the last report is long enough ago. */
export function collectFailure(failure: unknown): void {
  const page = hostPage();
  const stack = (failure as Error | undefined)?.stack ?? '';
  if (!page.errorstr?.includes(stack)) append(stack);
  if (clock.now - (page.submitTime ?? 0) > pause) page.submitError?.();
}

/** Failures of the page's own scripts are not the client's to report. */
export function isOwnFailure(failure: unknown): boolean {
  return Boolean((failure as Error | undefined)?.stack?.includes(ownScripts));
}

function describePlayer(): string {
  const { Main, WindowData } = launcher();
  const actor = GG.actorModel;
  return [
    WindowData._GetPlatformId(),
    Main.UserName ?? '',
    actor?.actorID || 0,
    actor?.name || '',
    Main.mConnectServerData?.id ?? '',
  ].join('|');
}

/** Sends what is collected. If that fails, it stays for the next attempt. */
export function SubmitError(): void {
  try {
    const page = hostPage();
    const url = page.__CONFIG__?.__ERROR_UP_URL__ || (settings.errorServer && `${settings.errorServer}/sdk/into_log`);
    if (!page.errorstr || !url) return;
    // Half a pair of surrogates cannot be encoded.
    const text = `${describePlayer()}||${page.errorstr}`.replace(/[\ud800-\udfff]/gu, '\ufffd');
    const platform = encodeURIComponent(launcher().WindowData._GetPlatformId());
    const content = ccode.encrypt(encodeURI(text), settings.errorKey);
    const game = encodeURIComponent(LocationProperty.VerPlat);
    sendHttp({
      url: toHttps(url),
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: `gameid=${game}&platformid=${platform}&title=error&content=${content}`,
    });
    page.submitTime = clock.now;
    page.errorstr = '';
  } catch (error) {
    console.error(error);
  }
}

/** Before anything else of the client, so that nothing fails unseen. */
export function installErrorReporter(): void {
  const page = hostPage();
  if (page.closeError) return;
  page.submitError ??= SubmitError;
  page.submitTime = 0;
  page.errorstr = '';
  const previous = setErrorReporter((error, where) => {
    previous(error, where);
    collectFailure(error);
  });
  if (typeof addEventListener !== 'function') return;
  addEventListener('error', ({ error }) => {
    if (isOwnFailure(error)) collectFailure(error);
  });
  addEventListener('unhandledrejection', ({ reason }) => {
    if (isOwnFailure(reason)) collectFailure(reason);
  });
}

/** Reports at once, and once, that the graphics card does not draw. */
export function reportRenderMode(): void {
  const page = hostPage();
  const note = `Game renderMode is ${capabilities.renderMode}`;
  if (capabilities.renderMode === 'webgl' || page.errorstr === undefined || page.errorstr.includes(note)) return;
  append(note);
  page.submitError?.();
}
