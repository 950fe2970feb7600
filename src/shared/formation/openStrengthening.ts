import { GG } from '../../core/registry/GG';

const half = 5;

/** The window that strengthens what is worn on a place of the formation, from 0 to 9. */
export function openStrengthening(place: number): void {
  const [index, isAssistant] = [place % half, place >= half];
  GG.ViewManager.open('GeneralEquipWin', 0, index, isAssistant ? -1 : index, isAssistant ? index : -1);
}
