import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillList, listNode } from './listNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { joinRewards } from './rewards';

const CropsResultFailSkin = resultSkin('CropsResultFailSkin', 'ui_js_shibai', listNode('list', '获得奖励'));

/** Robbers of grain that were driven off, and what they got away with. */
export class CropsResultFailPanel extends skinned(ResultBasePanel, CropsResultFailSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void): void {
    fillList(this.list, joinRewards(rewards));
    this.begin(close, 5, false);
  }
}
