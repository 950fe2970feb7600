import { type HostPage, hostPage } from '../core/host/page';
import type { GameEvent } from '../engine/base/events';
import { type ItemFailure, ResourceEvent, resources } from '../engine/res/ResourceManager';
import { clock } from '../engine/time/clock';
import { deliver } from './deliver';

/** Skins by class name, as plain data. */
export type SkinData = Record<string, { source?: unknown[] } | undefined>;

/** The host page's reader of skins that are kept as data. */
export interface SkinParser {
  readonly theme: unknown;
  skinData: SkinData;
  /** Makes one thing that a skin describes. */
  create(description: unknown): unknown;
  /** An object of the class that skins know by this name. */
  createObject(className: string): { source?: unknown[] };
  createDataProvider(className: string): unknown;
}

/** What the page may hold ready for the theme. */
export interface ThemePage extends HostPage {
  /** A theme that was built ahead of time. */
  __THEME__?: unknown;
  __SKIN_PARSER__?: SkinParser;
  /** Skin data that the page has loaded already. */
  __SKIN_DATA__?: SkinData;
}

const SKIN_DATA_URL = 'resource/default.skins.json';

type Success = (theme: unknown) => void;

/** Brings the theme of the UI components: built ahead of time, as skin data, or from the theme's file. */
export class ThemeAdapter {
  private setFun = false;

  getTheme(url: string, success: Success, failure: () => void, owner?: unknown): void {
    const page = hostPage() as ThemePage;
    if (page.__THEME__) clock.onNextFrame(() => success.call(owner, page.__THEME__));
    else if (page.__SKIN_PARSER__) this._useSkinData(page, page.__SKIN_PARSER__, success, failure, owner);
    else this._loadTheme(url, success, failure, owner);
  }

  private _useSkinData(
    page: ThemePage,
    parser: SkinParser,
    success: Success,
    failure: () => void,
    owner: unknown,
  ): void {
    this._replaceFactory(parser);
    const use = (data: SkinData) => {
      parser.skinData = data;
      clock.onNextFrame(() => success.call(owner, parser.theme));
    };
    const ready = page.__SKIN_DATA__;
    page.__SKIN_DATA__ = undefined;
    if (ready) use(ready);
    else
      deliver(resources.loadUrl(SKIN_DATA_URL, 'json'), (data) => {
        if (data) use(data as SkinData);
        else failure.call(owner);
      });
  }

  /** Lists in skins get their entries from the skin data. */
  private _replaceFactory(parser: SkinParser): void {
    if (this.setFun) return;
    this.setFun = true;
    parser.createDataProvider = (className) => {
      if (!className) return undefined;
      const entries = Object.hasOwn(parser.skinData, className) ? parser.skinData[className]?.source : undefined;
      const provider = parser.createObject(className);
      provider.source = (entries ?? []).map((entry) => parser.create(entry));
      return provider;
    };
  }

  private _loadTheme(url: string, success: Success, failure: () => void, owner: unknown): void {
    const onError = ({ data }: GameEvent<ItemFailure>) => {
      if (data!.item.url !== url) return;
      stop();
      failure.call(owner);
    };
    const stop = () => resources.removeEventListener(ResourceEvent.ITEM_LOAD_ERROR, onError);
    resources.addEventListener(ResourceEvent.ITEM_LOAD_ERROR, onError);
    deliver(resources.loadUrl(url, 'text'), (text) => {
      stop();
      if (text !== undefined) success.call(owner, text);
    });
  }
}
