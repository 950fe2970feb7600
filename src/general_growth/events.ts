/*
 * Ties two messages to the arguments they carry, for the type checker only, by merging into the
 * shared `EventArgs`.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { GeneralGemItemData } from './gem/GeneralGemItemData';
import type { JxVO } from './star/JxVO';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.GENERAL_GEM_STAR_CHOOSE]: [gem: GeneralGemItemData];
    [MessageDef.JIANG_XING_CHOOSE_DATA]: [choice: { type: number; info: JxVO }];
  }
}
