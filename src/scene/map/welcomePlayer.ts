import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { FightGuideConfig } from '../FightGuideConfig';

/** A server may greet new players; those who begin with a battle, after it. */
export function welcomePlayer(): void {
  if (!GG.GameLogic.isOpenWclcome || FightGuideConfig.IsGuide) return;
  if (LocationProperty.IsWecome()) GG.ViewManager.open('WelComeLandingPanel');
  else GG.GameLogic.SendWelcome();
}
