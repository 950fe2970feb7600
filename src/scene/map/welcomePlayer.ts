import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { hasWindow } from '../../ui/framework/windowClasses';

/** A server may greet new players. */
export function welcomePlayer(): void {
  if (!GG.GameLogic.isOpenWclcome) return;
  if (LocationProperty.IsWecome() && hasWindow('WelComeLandingPanel')) GG.ViewManager.open('WelComeLandingPanel');
  else GG.GameLogic.SendWelcome();
}
