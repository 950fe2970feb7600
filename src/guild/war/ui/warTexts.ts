import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import type { TextRun } from '../../../engine/text/run';
import { Color } from '../../../ui/widgets/Color';

/** Names are separate text runs, never part of markup, since players choose them. */
export const inColor = (text: string | number, color: number): TextRun => ({ text: String(text), style: { color } });
export const inGreen = (text: string | number): TextRun => inColor(text, Color.Green);

/** A player or guild that may come from another server. */
export const fromServer = (serverid = 0, name = ''): string => `[s${serverid}]${name}`;

const sunday = 7;

/** The days of the week on which the war is. */
export const warDays = (): string =>
  GG.GuildWarModel.openDay.map((day) => `周${day === sunday ? '日' : CommonUtils.Int2String(day)}`).join('、');

/** The hours of its battles. */
export function warHours(): string {
  const [, begin = '', end = ''] = GG.GuildWarModel.openTime;
  return `${begin}-${end}`;
}

/** Fights that the player has left, of all. */
export const fightsLeft = (): string => {
  const { surpBattleTime, sumChallengeTime } = GG.GuildWarModel;
  return `${surpBattleTime}/${sumChallengeTime}`;
};
