import { HelpType } from '../../src/ui/framework/HelpType';
import type { Sample } from '../types';

/** The rules of pages, as rich text. */
export const HelpInfoConfig: Sample<'HelpInfoConfig'> = {
  [HelpType.FbLayer]: {
    text: '1、每个副本每日可免费进入数次，VIP等级越高，额外次数越多。\n2、通关一个难度后可直接扫荡，并开启下一难度。\n3、额外次数消耗元宝，当日使用越多，价格越高。\n4、次数每日刷新。',
  },
  [HelpType.BZSC]: {
    text: '1、赤壁之战共四关，每关三路，攻下据点可获得荒野之魂。\n2、攻下任意一路的全部据点后，本关宝箱开启，首次领取免费。\n3、领取宝箱后可前往下一关。\n4、战败后，对手不会恢复已损失的生命。\n5、次数每日刷新，重置后从第一关重新开始。',
  },
  [HelpType.ExpFb]: {
    text: '1、击退每一波敌军均可获得经验，波数越多，经验越多。\n2、战斗中可花费铜钱或元宝提升经验倍率，仅对本次副本有效。\n3、持有月卡每日可多进入一次。\n4、演武令可增加当日次数。',
  },
  [HelpType.NIGHTATTACK]: {
    text: '1、加入联盟后方可参与夜袭乌巢，活动每日分为挑战与抢夺两个阶段。\n2、挑战阶段攻打乌巢守将，造成的伤害越高，获得的积分越多。\n3、抢夺阶段可击败其他联盟的玩家，夺取对方的积分。\n4、活动按联盟总积分与个人积分分别排名，并发放奖励。',
  },
  [HelpType.JiangStar]: {
    text: '1、观星可获得将星，星宿越高，将星品质越好。\n2、每次观星后星宿会升高或回到绿星。\n3、观星令或元宝可直达红星。\n4、将星佩戴于阵位，阵位上的武将即可获得属性。\n5、分解将星可返还升级所耗的星辰沙。',
  },
  [HelpType.NEWDUNSHUTQ]: {
    text: '1、激活特权后，遁书寻踪永久享受特权。\n2、激活时立即获得特权奖励。\n3、特权仅可购买一次。',
  },
  [HelpType.KSSD]: {
    text: '1、每次快速扫荡可立即获得4小时的挂机收益。\n2、每日首次扫荡免费，之后消耗元宝，次数每日刷新。\n3、持有扫荡令时优先消耗扫荡令，不占用每日次数。\n4、激活扫荡特权可增加次数与经验。',
  },
  [HelpType.HeroDispatch]: {
    text: '1、派遣武将巡察四方，可获得丰厚奖励。\n2、接取任务消耗情报，情报可通过挂机与快速扫荡获得。\n3、任务对武将的星级与阵营有要求，执行任务期间武将仍可上阵。\n4、每日可免费刷新3次，之后消耗巡察令或元宝。\n5、花费元宝可立即完成任务。',
  },
  [HelpType.DispatchPrivil]: {
    text: '|C:0xffd84a&T:特权一|：每日首次刷新必定出现橙色以上的任务。\n|C:0xffd84a&T:特权二|：刷新出高品质任务的概率提升。',
  },
  [HelpType.MAGICWEAPON]: {
    text: '1、每位紫色及以上品质的武将都有一件神兵，激活武将后即可培养。\n2、习练可提升神兵的等阶，等阶越高，可强化的等级与资质上限越高。\n3、五行各自强化，武将的兵刃会显现其中最强一行的光芒。\n4、升星可增强神兵技能，神锻可为五行注入真火。\n5、领悟资质后需保存方可生效。',
  },
  [HelpType.GENERAL_YOKE]: {
    text: '1、拥有羁绊中的武将，并提升他们的星级，即可获得羁绊加成。\n2、任意两名武将达到相同星级，激活该星级的第一组加成。\n3、羁绊中的全部武将达到相同星级，再激活第二组加成。\n4、同名武将取最高星级，武将无需上阵。',
  },
};

/** The plays of the day. Those that count their tries are listed while some are left. */
export const HelperTaskConfig: Sample<'HelperTaskConfig'> = {
  1: { id: 1, funcopenid: 35, name: '材料副本', gainWay: 4011 },
  3: { id: 3, funcopenid: 1087, name: '经验副本', gainWay: 80006 },
  5: { id: 5, funcopenid: 44, name: '野外首领', gainWay: 1030 },
  7: { id: 7, funcopenid: 42, name: '竞技场', gainWay: 1033 },
  12: { id: 12, funcopenid: 35, name: '征战关卡', gainWay: 4028 },
};
