import type { ArmyLook } from '#modules/world/world/messages.ts';
import { ArmyOrderKind, isOutward, TaskMovePushMt, TaskState } from '#modules/world/world/WorldEnums.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { heroOf, recordOf } from '../../hero/heroes.ts';
import { ofAlliance } from '../land/Place.ts';
import type { March } from '../March.ts';
import { worldOf } from '../surroundings.ts';
import { errands } from './armies.ts';

/** The share of the way that each item takes off. */
const speedUps: Readonly<Record<number, number | undefined>> = {
  [Items.marchSpeed25]: 0.25,
  [Items.marchSpeed50]: 0.5,
};

/** Takes one from the bag, or its price in coins. */
export function useOrBuy(lord: Lord, item: number, ifBuy: 0 | 1 = 0): void {
  lord.pay([ifBuy ? [Resources.coin, lord.tables.number('item_base', item, 'price')] : [item, 1]]);
}

/** Somebody else's army as the client looks into it. */
export const lookOf = (army?: Army): ArmyLook => ({
  heros: (army?.units ?? []).map(({ pos, hid, trp, lvl = 1 }) => ({
    k: pos,
    v: { id: hid, level: lvl, leapTrp: trp },
  })),
});

/** Orders to the lord's armies that are out, and looks into any march. */
export const orders: GameModule = {
  requests: handlers({
    TASK_INPUTORDER_REQ(lord, { taskUUID, orderNumber, costItem = 0, ifbuy }) {
      const army = worldOf(lord).armies.get(taskUUID) ?? refuse(Reason.armyHome);
      if (orderNumber === ArmyOrderKind.speedUp) {
        const share = speedUps[costItem] ?? refuse(Reason.unknown);
        const march = army.marchShown;
        if (march.left === 0) refuse(Reason.tooLate);
        if (army.state === TaskState.go) errands[army.order.type]?.checkArrival?.(lord, march.left * (1 - share));
        useOrBuy(lord, costItem, ifbuy);
        march.hasten(share);
        army.tell();
      } else if (orderNumber === ArmyOrderKind.recall) {
        if (army.state === TaskState.back) refuse(Reason.alreadyDone);
        if (isOutward(army.state)) useOrBuy(lord, Items.armyRecall, ifbuy);
        army.goHome();
      } else refuse(Reason.unknown);
    },

    WORLD_LOOK_HERO_REQ(lord, { mid }) {
      const own = [...worldOf(lord).armies.values()].find(({ march }) => march.id === mid);
      if (own) {
        const heros = own.army.units.map(({ pos, hid }) => ({ k: pos, v: recordOf(lord, heroOf(lord, hid)) }));
        return { heros, ttrp: own.record.ttrp ?? [] };
      }
      return lookOf(marchOf(lord, mid).army?.());
    },

    WORLD_LOOK_MARCHLINE_REQ(lord, { mid }) {
      const { record } = marchOf(lord, mid);
      const carriesHisGoods = record.mt === TaskMovePushMt.ldepot;
      const {
        n = '',
        lv = 0,
        ln,
      } = carriesHisGoods ? { ...lord.record, ...ofAlliance(worldOf(lord).alliance) } : record;
      return { tn: n, tlv: lv, ...(ln && { tln: ln }) };
    },
  }),
};

const marchOf = (lord: Lord, id: number): March => worldOf(lord).marches.get(id) ?? refuse(Reason.armyHome);
