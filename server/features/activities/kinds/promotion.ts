/*
 * Describes two activities, one for the book tower and one for recruiting, purely as data: how
 * each is shown and where its button leads. They keep no state and handle no requests. Their ids
 * are imported from the tables of dungeon events and ladders, so both sides name an activity by
 * the same constant.
 */
import { luckyRecruiting } from '../../../../sample/dungeons/events';
import { bookTrial } from '../../../../sample/dungeons/ladders';
import { PromotionKind, type PromotionRow } from '../../../../src/activity/types/promotion/ActivityType8Data';
import { activityKind } from '../kind';

/**
 * Targets for the buttons in the rows below, passed on as `jumpid`.
 */
const [toRecruiting, toBookTower] = [1052, 3234];

/**
 * Both activities share these values, and so the same group and icon.
 */
const event = { actGroup: 4, mainIcon: 'ui_A_xstz' } as const;

/** These activities have no rules of their own: other features ask whether one runs, and make something easier. */
const promotion = activityKind<object, Partial<PromotionRow>>({
  type: 8,
  samples: [
    {
      id: bookTrial,
      show: {
        ...event,
        style: 2,
        openLV: 21,
        name: '遁书试炼',
        icon: 'ui_hd_dssl',
        img: 'ui_hd_bg_dssl',
        sortValue: 6,
      },
      rows: [
        {
          type: PromotionKind.BookTower,
          btnname: '前往通天塔',
          jumpid: toBookTower,
          effIds: ['zi', 'cheng', 'hong'].map((color) => `eff_ui_${color}_gy`),
        },
      ],
      days: 60,
    },
    {
      id: luckyRecruiting,
      show: { ...event, openLV: 10, name: '招贤纳士', icon: 'ui_hd_zxns', img: 'ui_hd_bg_zxns', sortValue: 5 },
      rows: [{ type: PromotionKind.Recruiting, btnname: '前往招募', jumpid: toRecruiting }],
      days: 60,
    },
  ],
});

export const kinds = [promotion];
