import { beforeEach, expect, test } from 'vitest';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { MessageDef } from '../events/MessageDef';
import { MoneyConst } from '../money/MoneyConst';
import { type Kernel, startKernel } from '../testing';
import { serverClock } from '../time/serverClock';
import { BaseClass } from './BaseClass';
import { BaseSystem } from './BaseSystem';
import { type GameParts, GG } from './GG';

let kernel: Kernel;

beforeEach(() => {
  kernel = startKernel();
});

test('every class has one object, its parent another', () => {
  class Parent extends BaseClass {
    constructor(readonly name = 'none') {
      super();
    }
  }
  class Child extends Parent {}
  const parent = new Parent('made');
  const child = Child.ins('given');
  expect([Parent.ins('ignored'), Child.ins(), child.name]).toEqual([parent, child, 'given']);
  const later = new Parent();
  expect(Parent.ins()).toBe(later);
  expect(Child.ins()).toBe(child);
});

test('signals reach every model in order, also those made meanwhile and those after a failure', () => {
  const told: string[] = [];
  class Model extends BaseSystem {
    constructor(readonly name: string) {
      super();
    }
    protected override Init(): void {
      told.push(this.name);
      if (this.name === 'a') new Model('c');
      if (this.name === 'b') throw new Error('spoilt');
    }
    override OnDayTimer(): void {
      told.push(`day ${this.name}`);
    }
  }
  new Model('a');
  new Model('b');
  GG.InitConfig();
  GG.InitConfig();
  expect(told.splice(0)).toEqual(['a', 'b', 'c']);
  expect(kernel.errors.splice(0)).toHaveLength(1);
  GG.OnDayTimer();
  expect(told).toEqual(['day a', 'day b', 'day c']);
});

test('messages reach the model that registered them', () => {
  class Model extends BaseSystem {
    readonly told: unknown[] = [];
    constructor() {
      super();
      this.regNetMsg(S2cProtocol.exp_change, this._hear);
      this.RegNetMsgs(S2cProtocol.player_guild_change, this._hear);
      this.Rpc(C2sProtocol.cs_send_heart_beat, undefined, this._hear);
    }
    private _hear(record: object): void {
      this.told.push(record);
    }
  }
  const models = [new Model(), new Model()] as const;
  kernel.server.push(S2cProtocol.exp_change, { level: 2 });
  kernel.server.push(S2cProtocol.player_guild_change, { guildID: 3 });
  kernel.server.reply(C2sProtocol.cs_send_heart_beat, { ret: true });
  expect(models.map(({ told }) => told)).toEqual([
    [{ guildID: 3 }, { ret: true }],
    [{ level: 2 }, { guildID: 3 }],
  ]);
});

test('a currency is found by the item that stands for it', () => {
  const config = { ItemConfig: { Get: (id: number) => id } };
  GG.initModule({ createModules: () => {}, createFightModel: () => {}, config } as unknown as GameParts);
  const ids = [MoneyConst.gold, MoneyConst.vlwsBi, MoneyConst.petBi, MoneyConst.GRAIN, MoneyConst.PetSkillPoint, 5001];
  expect(ids.map((id) => GG.GetItem(id) as unknown)).toEqual([101, 117, 129, 803, 4, 5001]);
});

test('what comes back is asked for once the server has it, too, also when that was told within the minute', () => {
  class Model extends BaseSystem {
    backAt = 0;
    constructor() {
      super();
      this.regNetMsg(S2cProtocol.sc_wild_update_count, ({ cooltime = 0 }) => {
        this.backAt = cooltime;
      });
      this.askWhenDue(() => this.backAt, this._ask);
    }
    private _ask(): void {
      this.Rpc(C2sProtocol.cs_wild_get_info);
    }
  }
  new Model();
  const tell = (cooltime: number) => kernel.server.push(S2cProtocol.sc_wild_update_count, { cooltime });
  const asked = () => kernel.server.requests(C2sProtocol.cs_wild_get_info).length;
  // The server tells 1000 when it is nearly 1001, and the client's next second begins at once.
  kernel.advance(990);
  serverClock.set(1000);
  tell(1020);
  kernel.advance(20_000);
  expect(asked()).toBe(0);
  kernel.advance(1100);
  expect(asked()).toBe(1);
  // An answer that names the same moment is not asked for without end.
  tell(1020);
  kernel.advance(10_000);
  expect(asked()).toBe(1);
  // The clock leaps past the next one.
  tell(1400);
  serverClock.set(1500);
  GG.MessageCenter.dispatch(MessageDef.NEW_MINUTE);
  kernel.advance(1100);
  expect(asked()).toBe(2);
});
