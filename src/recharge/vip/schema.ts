import { action, bool, type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  /** `state`: 0 until the level's reward was taken; `vipBuyGiftState`: a bit for each level whose gift was bought. */
  sc_vip_update_data_request: {
    lv: int(0),
    exp: int(1),
    state: int(2),
    otherreward: int(3),
    vipBuyGiftState: int(4),
  },
  cs_vip_get_awards_request: action({}),
  cs_vip_get_other_awards_request: action({ lv: int(0) }, 'lv'),
  cs_vip_get_other_awards_response: { ret: bool(0), rewardflag: int(1) },
  cs_vip_buy_gifts_request: action({ vipLv: int(0) }, 'vipLv'),
  cs_vip_spec_gift_buy_request: action({ id: int(0) }, 'id'),
  cs_vip_spec_gift_set_sweepui_request: action({}),
  cs_vip_spec_gift_set_sweepui_response: { ret: bool(0) },
  /** `rewardflag` is 1 once today's gift was taken. */
  sc_vip_spec_gift_init_request: { list: list('vip_spec_gift', 0), rewardflag: int(1), sweepui: int(2) },
  sc_vip_spec_gift_update_request: { data: one('vip_spec_gift', 0) },
  /** A gift that brings privileges until `time`, in server seconds; -1 for good. */
  vip_spec_gift: { id: int(0), time: int(1) },

  sc_artifact_info_request: { list: list('vip_target_type', 0) },
  sc_artifact_target_update_request: { type: int(0), targets: list('vip_target', 1) },
  sc_artifact_active_update_request: { type: int(0), active: bool(1) },
  vip_target_type: { type: int(0), active: bool(1), targets: list('vip_target', 2) },
  vip_target: { id: int(0), progress: int(1), status: int(2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
