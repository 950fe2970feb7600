import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { FightGuideLv } from '../../fight/model/constants/kinds';
import { hasWindow } from '../../ui/framework/windowClasses';
import { feature } from '../../ui/navigation/features';

/** A server may greet new players; those who begin with a battle, after it. */
export function welcomePlayer(): void {
  const guide = feature('FightGuideConfig');
  if (!GG.GameLogic.isOpenWclcome || (guide && guide.GuideLv !== FightGuideLv.Done)) return;
  if (LocationProperty.IsWecome() && hasWindow('WelComeLandingPanel')) GG.ViewManager.open('WelComeLandingPanel');
  else GG.GameLogic.SendWelcome();
}
