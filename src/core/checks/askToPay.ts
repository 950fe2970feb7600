import { ask, type Question } from '../registry/dialogs';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';

interface Offer extends Omit<Question, 'text' | 'onConfirm'> {
  /** What it costs when this is called; left out if that never changes. */
  price?: () => number;
  /** A function gives nothing once the offer is over. */
  text: string | ((price: number) => string | undefined);
  onConfirm: (price: number) => void;
}

/**
 * Asks before the player pays. If it has become dearer by the time he confirms, he is asked again. An offer that is over
 * costs him nothing, nor does one of yesterday, which would use up what the new day has for him.
 */
export function askToPay(offer: Offer): void {
  const { price = () => 0, text, onConfirm, ...others } = offer;
  const describe = typeof text === 'string' ? () => text : text;
  const { serverOpenDay: day } = GameServer;
  const shown = price();
  const question = describe(shown);
  if (question === undefined) return;
  const confirm = () => {
    const now = price();
    if (GameServer.serverOpenDay !== day || describe(now) === undefined) GG.UserTips.InfoTip('内容已变更，请重新操作');
    else if (now > shown) askToPay(offer);
    else onConfirm(now);
  };
  ask({ ...others, text: question, onConfirm: confirm });
}
