import { GG } from '../../../../core/registry/GG';
import { BagFullTipsPanel } from '../../../../items/BagFullTipsPanel';
import { isBossReady } from '../../chapters';

const lastHelpedLevel = 69;

/** A wave is reported at once, so that a beginner sees where he stands. */
export function helpBeginner(): void {
  if (GG.actorModel.level <= lastHelpedLevel) GG.HangMapModel.requestRefHang();
}

/** Challenges the boss of the stage, if the bag has room and he has come. */
export function challengeBoss(): void {
  if (!BagFullTipsPanel.Open()) return;
  if (isBossReady()) GG.getFightModel()?.sendBoss();
  else GG.UserTips.InfoTip('击杀敌波数不足');
}
