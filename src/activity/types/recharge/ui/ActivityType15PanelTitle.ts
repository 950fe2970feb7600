/*
 * Draws one tab of a tab bar: a caption, a background that changes with the choice, and a red
 * point while something waits behind the tab.
 */
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';

/**
 * The panel builds these anew at each update, so they hold no state of their own.
 */
export interface RechargeTab {
  name: string;
  hasReward: boolean;
}

const BtnTab3Skin = skin(
  'BtnTab3Skin',
  { width: 150, height: 60 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('labelDisplay', { look: 'button', size: 20, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 0, top: -4 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** The tab of a sum to recharge. */
export class ActivityType15PanelTitle extends skinned(ItemRenderer<RechargeTab>, BtnTab3Skin) {
  /**
   * Both parts are written at each change, so a tab that is given other data keeps neither the old
   * caption nor the old red point.
   */
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data.name;
    this.redPoint.visible = this.data.hasReward;
  }
}
