import { GG } from '../../../../core/registry/GG';
import { BagFullTipsPanel } from '../../../../shared/items/BagFullTipsPanel';
import { isBossReady } from '../../chapters';

const lastHelpedLevel = 69;

/** Reports each wave at once for beginners, so that their progress is up to date. */
export function helpBeginner(): void {
  if (GG.actorModel.level <= lastHelpedLevel) GG.HangMapModel.requestRefHang();
}

/** Challenges the boss of the stage, if the bag has room and he has come. */
export function challengeBoss(): void {
  if (!BagFullTipsPanel.Open()) return;
  if (isBossReady()) GG.getFightModel()?.sendBoss();
  else GG.UserTips.InfoTip('击杀敌波数不足');
}
