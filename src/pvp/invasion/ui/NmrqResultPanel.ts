/*
 * Shows how a battle against invaders ended: the damage dealt, the waves beaten and the rewards.
 * The result comes in as the argument of opening, and nothing is asked from the server for it.
 * Leaving the battle is handed to the base panel as a callback.
 */
import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { ResultBasePanel } from '../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../fight/result/resultSkin';
import { toItems } from '../../../fight/result/rewards';
import type { Sproto } from '../../../net/schema';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

const NmrqResultWinSkin = resultSkin(
  'NmrqResultWinSkin',
  'ui_js_zhandoujieshu',
  label('lbHarm', { look: 'heading' }),
  label('lbWave', { look: 'heading' }),
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
);

/**
 * Takes numbers as well as text, so both results can be passed in as they are.
 */
const green = (value: number | string): string => StringUtils.addColor(value, Color.GreenColor1);

/** The end of a battle against invaders, won or not. */
export class NmrqResultPanel extends skinned(ResultBasePanel, NmrqResultWinSkin) {
  /**
   * Every field of the message is optional, so missing numbers count as 0. Opened without a
   * result, the panel shows 0 damage and 0 waves.
   */
  override OnOpen(result: Sproto['sc_nanminvade_reward_settlement_request'] = {}): void {
    const { clearround = 0, damagevalue = 0, fightreward } = result;
    this.closeOnTap();
    this.lbHarm.textFlow = TextFlowMaker.generateTextFlow(`造成伤害: ${green(damagevalue)}`);
    this.lbWave.textFlow = TextFlowMaker.generateTextFlow(`清缴敌军: ${green(clearround)}波`);
    this.list.dataProvider = toItems(toRewards(fightreward));
    // The request to leave the battle sits in this callback; without it, nothing in this class
    // would send the player out.
    this.begin(() => GG.UserFb.sendExitFb(), 5, true);
  }
}
