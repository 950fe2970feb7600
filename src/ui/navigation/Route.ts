import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';
import type { PageIn, PanelName, WindowArgs, WindowName } from '../framework/windows';
import type { ViewIndexDef } from './constants/ViewIndexDef';

/** A window to open, or what to do where that is not enough. */
export type Route = WindowRoute | ((param: unknown) => unknown);

interface WindowRoute {
  window: WindowName;
  /** The window's own rules decide whether it opens with these arguments. */
  isPlain: boolean;
  /** The page whose tab is chosen. */
  page: PanelName | undefined;
  args: readonly unknown[];
}

/** A route returns it so that the chat stays open. */
export const STOP = Symbol('stop');

export const open = <Name extends WindowName>(window: Name, ...args: WindowArgs<Name>): WindowRoute => ({
  window,
  isPlain: true,
  page: undefined,
  args,
});

/** Opens a window on the tab of a page. */
export const show = <Name extends WindowName, Page extends PanelName>(
  window: Name,
  page?: Page & PageIn<Name, Page>,
  ...args: WindowArgs<Name>
): WindowRoute => ({
  window,
  isPlain: false,
  page,
  args,
});

/** Hands what comes with the go-to id to the window. */
export const showParam = <Name extends WindowName, Page extends PanelName>(
  window: Name,
  page: Page & PageIn<Name, Page>,
): Route => {
  return (param) => follow({ window, isPlain: false, page, args: [param] });
};

/** Where another go-to id leads. */
export const go = (id: ViewIndexDef): Route => {
  return (param) => GG.ViewManager.Guide(id, param);
};

export const toast = (text: string): Route => {
  return () => GG.UserTips.showTips(text);
};

/** Says what is missing while the function is locked. */
export const unlocked = (functionId: number, route: Route): Route => {
  return (param) => Deblocking.Check(functionId) && follow(route, param);
};

export const inOrder = (...routes: Route[]): Route => {
  return (param) => {
    for (const route of routes) follow(route, param);
  };
};

export const nothing: Route = () => {};

export function follow(route: Route, param?: unknown): unknown {
  if (typeof route === 'function') return route(param);
  const { window, isPlain, page, args } = route;
  return isPlain ? GG.ViewManager.open(window, ...args) : GG.ViewManager.openUI(window, page, ...args);
}
