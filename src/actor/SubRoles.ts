/*
 * Keeps the one `Role` of the player and hands pushes about growth systems to the model registered
 * for their type. The role comes into being with the first `sub_roles` push; until then
 * `changeRole` drops what it is given. Growth models put themselves into `mTemplate`, which has to
 * happen before their pushes arrive, or these are only logged.
 */
import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { Role } from './Role';
import './tables';

type TemplatePush = Sproto['sc_template_init_data_request'];

/** The messages that a growth system handles. */
export interface GrowthLine {
  _DoInitData(push: TemplatePush): void;
  _DoUpdateData(push: TemplatePush): void;
}

/** Holds the player's fighter, and passes messages about growth systems to their models. */
export class SubRoles extends BaseSystem {
  /** Growth systems by template type; each registers itself. */
  readonly mTemplate = new Map<number, GrowthLine>();
  private _role: Role | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sub_roles, this._takeRole);
    this.regNetMsg(S2cProtocol.sc_template_init_data, (push) => this._lineOf(push)?._DoInitData(push));
    this.regNetMsg(S2cProtocol.sc_template_update_data, (push) => this._lineOf(push)?._DoUpdateData(push));
  }

  /** Nothing before the server has told. */
  GetRoleData(): Role | undefined {
    return this._role;
  }

  /** For other models, which the server tells of his equipment. */
  changeRole(change: (role: Role) => void): void {
    if (!this._role) return;
    change(this._role);
    noteChange(this);
  }

  doSubRoleAtt({ attributeData, power = 0 }: Sproto['sub_role_att_change_request']): void {
    // Without `attributeData` the attributes stay as they are, whereas a missing `power` counts as
    // 0.
    if (attributeData) this.changeRole((role) => role.parserAtt(attributeData));
    GG.actorModel.SetPower(power);
  }

  protected override Init(): void {
    const { FashionSkinConfig, TitleConf } = GG.Config;
    for (const fashion of rowsOf(FashionSkinConfig)) {
      // The first row of a fashion names the item that is watched.
      const item = rowsOf(fashion)[0]?.itemid?.[0]?.id;
      if (item) GG.UserBag.AddListenerItem(item, MessageDef.BAG_USER_SKIN_COUNT_UPDATE);
    }
    for (const { itemid } of rowsOf(TitleConf)) {
      if (itemid?.id) GG.UserBag.AddListenerItem(itemid.id, MessageDef.BAG_USER_TITLE_COUNT_UPDATE);
    }
  }

  private _takeRole({ roleList = {} }: Sproto['sub_roles_request']): void {
    // Later pushes refill the same object, so references to the role stay valid.
    const role = (this._role ??= new Role());
    role.parser(roleList);
    const { job, sex, name } = GG.actorModel;
    // These come from `actorModel`, not from the push. They have to be set before `checkHaveCan`,
    // which picks equipment by `role.job`.
    Object.assign(role, { job, sex, entityName: name });
    GG.MessageCenter.dispatch(MessageDef.SUB_ROLE_CHANGE);
    GG.UserRole.checkHaveCan();
  }

  private _lineOf({ templateType = 0 }: TemplatePush): GrowthLine | undefined {
    const line = this.mTemplate.get(templateType);
    if (!line) console.error('not impl type => ', templateType);
    return line;
  }
}
