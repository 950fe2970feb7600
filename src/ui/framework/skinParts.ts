import type { Image } from '../../engine/ui/Image';
import { image, label } from '../../engine/ui/parts';
import type { Props } from '../../engine/ui/skin';

/** What skins say again and again. */

/** Fills the container. */
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** Neither seen nor given any room, until `UIHelper.SetVisible` or a state of the skin shows it. */
export const away = { visible: false, includeInLayout: false } as const;
/** Where the player is told what has opened: above the middle, where his gains pass by. */
export const newsPlace = { horizontalCenter: 0, verticalCenter: -320 } as const;
/** Beneath the news, and above the fighters. */
export const newsHint = () =>
  label({ text: '点击任意处继续', look: 'note', horizontalCenter: 0, verticalCenter: newsPlace.verticalCenter + 184 });

/** The red dot of a control: `registerTag(TagType.Mail, this.btnMail.redPoint)`, or `UIHelper.ShowRedPoint`. */
export const redPoint = (place: Props<Image>) => image('redPoint', { source: 'tyzy_red', visible: false, ...place });

/** Darkens everything behind a window, beyond the edges of the game too. */
export const shade = (alpha: number, touchEnabled = false) =>
  image({ source: 'ui_tyzy_hd', alpha, touchEnabled, left: -1000, right: -1000, top: -1000, bottom: -1000 });

/** So dark that no words of a page shine through those that stand upon it. */
export const night = (touchEnabled = false) => shade(0.92, touchEnabled);
