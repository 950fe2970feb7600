import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { FightGuideConfig } from '../FightGuideConfig';

/** Some servers greet new players. Those who begin with a battle are greeted after it. */
export function welcomePlayer(): void {
  if (!GG.GameLogic.isOpenWclcome || FightGuideConfig.IsGuide) return;
  if (LocationProperty.IsWecome()) GG.ViewManager.open('WelComeLandingPanel');
  else GG.GameLogic.SendWelcome();
}
