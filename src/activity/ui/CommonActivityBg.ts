/*
 * Adds an arrow at either end of a long row of tabs, each tap scrolling by one visible width. The
 * spacing is read from the tab bar's layout when the children are created; the length of the row,
 * the arrows' visibility and the furthest scroll position all follow from it. Visibility is worked
 * out again at each layout, so it also follows a glide or a drag that lays the bar out.
 */
import { Touch } from '../../engine/input/touch';
import { Button } from '../../engine/ui/Button';
import { LineLayout } from '../../engine/ui/lines';
import { type AnySkin, part } from '../../engine/ui/skin';
import { CommonWindowBg } from '../../ui/framework/CommonWindowBg';
import { LeftButtonSkin, RightButtonSkin } from '../../ui/widgets/lists/arrowButtons';
import { ActivityTabBarItem, tabWidth } from './ActivityTabBarItem';

const arrow = (look: AnySkin, place: object) =>
  Object.assign(new Button(), { skinName: look, width: 44, verticalCenter: 0, visible: false, ...place });

/** The frame of a full window with so many tabs that arrows lead along them. */
export class CommonActivityBg extends CommonWindowBg {
  paddingLeft = 0;
  paddingRight = 0;
  gap = 0;
  itemWidth = tabWidth;
  /** Whether the tabs glide. */
  animation = true;
  readonly leftBtn = arrow(LeftButtonSkin, { left: 2 });
  readonly rightBtn = arrow(RightButtonSkin, { right: 152 });

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { layout } = this.tabBar;
    if (layout instanceof LineLayout) {
      const { paddingLeft, paddingRight, gap } = layout;
      Object.assign(this, { paddingLeft, paddingRight, gap });
    }
    this.setTabItemSkin(ActivityTabBarItem);
    // Leaves room for the arrows: 2 + 44 = 46 on the left and 152 + 44 = 196 on the right.
    Object.assign(this.scrollTab, { left: 46, right: 196 });
    for (const button of [this.leftBtn, this.rightBtn]) {
      this.bottomGroup.addChild(button);
      button.addEventListener(Touch.TAP, this._turn, this);
    }
  }

  SetBgVisible(isVisible: boolean): void {
    this.setBgImgVisible(isVisible);
  }

  /** Of all tabs together. */
  get tabsWidth(): number {
    const count = this.viewStack.length;
    // There is one gap fewer than tabs: 9 tabs of 120 with gaps of 4 take 1080 + 32 = 1112. The
    // maximum keeps an empty row at 0 instead of minus one gap.
    return count * this.itemWidth + Math.max(0, count - 1) * this.gap;
  }

  /** Each arrow shows while there is more on its side. */
  protected override onLaidOut(): void {
    super.onLaidOut();
    const { itemWidth, paddingLeft, tabsWidth, scrollTab, tabBar } = this;
    const at = tabBar.scrollH - paddingLeft;
    const isLong = tabsWidth >= scrollTab.width;
    this.moreLeft.visible = this.moreRight.visible = false;
    // The left arrow waits until more than one whole tab is scrolled away.
    this.leftBtn.visible = isLong && at > itemWidth;
    this.rightBtn.visible = isLong && tabsWidth - itemWidth - at > scrollTab.width;
  }

  private _turn({ currentTarget }: { currentTarget: unknown }): void {
    const { scrollTab, tabBar, tabsWidth, paddingLeft, paddingRight } = this;
    const { width, touchScrollH } = scrollTab;
    const end = tabsWidth - (width - paddingLeft - paddingRight);
    const isBack = currentTarget === this.leftBtn;
    // Both ends are clamped, so the last step may be shorter than a full width.
    const next = isBack ? Math.max(0, tabBar.scrollH - width) : Math.min(end, tabBar.scrollH + width);
    // Ends a glide that is still running, which would otherwise compete with the new target.
    touchScrollH.stop();
    if (this.animation) touchScrollH.throwTo(next);
    else tabBar.scrollH = next;
  }
}

export const commonActivityBg = part(CommonActivityBg);
