import { bool, type Defined, define, int, list, text } from '../schema';

const records = define({
  CreateActor_request: { actorname: text(0), sex: int(1), job: int(2), icon: int(3), pf: text(4) },
  CreateActor_response: { result: int(0), actorid: int(1), time: int(2), actorname: text(3) },
  EnterGame_request: { actorid: int(0), mac: text(1) },
  EnterGame_response: { result: int(0), QQ: text(1) },
  QueryList_response: { code: bool(0), actorid: int(1), actorlist: list('actorlist', 2), level: int(4) },
  RandName_request: { sex: int(0) },
  RandName_response: { result: int(0), actorname: text(1) },
  checkAccount_request: {
    accountname: text(0),
    password: text(1),
    platformuid: text(2),
    token: text(3),
    serverid: int(4),
    lid: text(5),
  },
  checkAccount_response: {
    result: int(0),
    code: bool(1),
    actorid: int(2),
    actorlist: list('actorlist', 3),
    level: int(4),
  },
  actorlist: {
    dbid: int(0),
    serverid: int(1),
    actorname: text(2),
    job: int(3),
    sex: int(4),
    level: int(5),
    zhuansheng_lv: int(6),
    totalpower: int(7),
  },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
