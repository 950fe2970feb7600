import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { BaseEuiView } from '../../ui/framework/BaseEuiView';
import type { BaseView, PanelClass } from '../../ui/framework/BaseView';
import { classNamed, panelNameOf } from '../../ui/framework/windowClasses';
import type { PanelName } from '../../ui/framework/windows';
import { guidedPanels } from './guidedPanels';

/** A view that tells guides where its controls are, by position. It may bring the asked one into sight first. */
interface Guided {
  GetGuideTarget(position: number): Readonly<Record<number, DisplayObject | undefined>>;
  /** Whether what the player has begun there still goes on: who leaves meanwhile ends it, or misses what it brings. */
  readonly isBusy?: boolean;
}

export interface GuideTarget {
  view: BaseView;
  control: DisplayObject | undefined;
}

/** Positions of the buttons that every window's frame has. */
const position = { back: 100, help: 101 } as const;
/** How many parents are searched for a page's window. */
const searchDepth = 10;

const isOnScreen = (view: DisplayObject | undefined) => !view || (view.stage !== null && view.visible);

/** Finds the controls to which guides point. */
export class GuideConst {
  /** The window and the view of the last search. */
  static parentView: BaseEuiView | undefined;
  static nowView: BaseView | undefined;
  /** The hand has been hidden since that search. */
  static isClose = false;

  static GetTarget(panelId: number, at: number): GuideTarget | undefined {
    GuideConst.isClose = false;
    const [window, page] = guidedPanels[panelId] ?? [];
    if (!window) {
      console.error(`not def panelId => ${panelId}`);
      return undefined;
    }
    const parent = GG.ViewManager.getView(window);
    GuideConst.parentView = parent?.stage ? parent : undefined;
    GuideConst.nowView = GuideConst.parentView && pageOf(GuideConst.parentView, page);
    const view = GuideConst.nowView;
    if (view) return at < position.back ? askView(view, at) : findFrameButton(view, at);
    console.warn(`not open view => ${window}`);
    return undefined;
  }

  /** Whether the view of the last search is at work: the hand waits until the player has seen what comes of it. */
  static get isBusy(): boolean {
    return (GuideConst.nowView as Partial<Guided> | undefined)?.isBusy ?? false;
  }

  /** The class of a panel's window. Ids without a panel have none. */
  static GetViewByIdPanelId(panelId: number): PanelClass | undefined {
    const [window] = guidedPanels[panelId] ?? [];
    return window && classNamed(window);
  }

  /** A window has opened: the hand must not point at what is gone. */
  static isHideGuideByOpne(): void {
    if (GuideConst.isClose || GG.ViewManager.isShow('PlayFunView')) return;
    if (isOnScreen(GuideConst.parentView) && isOnScreen(GuideConst.nowView)) return;
    GuideConst.isClose = true;
    GG.GuideUtil.HideGuideHand();
  }
}

function pageOf(window: BaseEuiView, name: PanelName | undefined): BaseView | undefined {
  if (!name) return window;
  const frame = window.commonWindowBg ?? window.commonDialog ?? (window.mTabView && window);
  if (!frame) return window;
  return frame.GetViewByClassType(classNamed(name));
}

function askView(view: BaseView, at: number): GuideTarget | undefined {
  const guided = view as BaseView & Partial<Guided>;
  if (!guided.GetGuideTarget) {
    console.error(`not GetGuideTarget func => ${panelNameOf(view)}`);
    return undefined;
  }
  const control = guided.GetGuideTarget(at)[at];
  if (!control) console.error(`not find target => ${panelNameOf(view)}; targetId => ${at}`);
  return { view, control };
}

/** The way back and the help lie in the frame; a popup has its cross, and may have a help button of its own. */
function findFrameButton(view: BaseView, at: number): GuideTarget | undefined {
  let window: DisplayObject | null = view;
  for (let depth = 0; depth < searchDepth && window && !('isWindow' in window); depth++) window = window.parent;
  const { commonWindowBg: frame, commonDialog: popup } = (window ?? {}) as Partial<BaseEuiView>;
  const isBack = at === position.back;
  const own = isBack ? frame?.returnBtn : frame?.helpBtn;
  const cross = isBack ? popup?.closeBtn : undefined;
  const control = frame ? own : (cross ?? (view as BaseView & { btnHelp?: DisplayObject }).btnHelp);
  if (control) return { view: frame ? (window as BaseEuiView) : view, control };
  console.warn(`view not target btn => ${panelNameOf(view)}`);
  return undefined;
}
