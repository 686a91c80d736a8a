import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, partsOf, sells, usualProduct } from './stages.ts';

interface Fund {
  isBought: boolean;
  claimed: number[];
  opened: number[];
  /** Lords who have bought it. */
  buyers: number;
}

const row = (lord: Lord) => lord.tables.row('activity_fund', 1);
const ofPalace = 1;
const targets = (lord: Lord) =>
  partsOf(row(lord)?.target).map(({ numbers: [id = 0, kind = 0, level = 0], rewards }) => ({
    id,
    kind,
    level,
    rewards,
  }));
const boxes = (lord: Lord) =>
  partsOf(row(lord)?.boxes).map(({ numbers: [lords = 0], rewards }, at) => ({ id: at + 1, lords, rewards }));

export const growFund: EventModule<Fund> = eventModule({
  event: {
    id: ActivityIds.GROW_FUND,
    isPermanent: true,
    whenOver: ['GROWTH_FUND_GETAWARD_REQ', 'GROWTH_FUND_GET_SEVER_AWARD_REQ'],
    conf(lord) {
      const [[k, v] = [0, 0]] = pairs(row(lord)?.condition);
      return {
        conf: {
          target: targets(lord).map(({ id, kind, level }) => ({ k: id, v: { k: kind, v: level } })),
          rw: targets(lord).map(({ id, rewards }) => ({ k: id, v: rewards })),
          rwa: boxes(lord).map(({ id, lords, rewards }) => ({ k: id, v: { k: lords, v: rewards } })),
          ctn: { k, v },
          pid: usualProduct(row(lord)?.pid),
        },
      };
    },
    live(lord) {
      const { isBought, claimed, opened, buyers } = lord.of(growFund);
      return { buy: isBought, award: claimed, allAward: opened, hb: buyers };
    },
  },

  state: ({ situation }) => ({ isBought: situation === 'rich', claimed: [], opened: [], buyers: 236 }),

  requests: {
    GROWTH_FUND_GETAWARD_REQ(lord, { taskId }) {
      const { isBought, claimed } = lord.of(growFund);
      const target = targets(lord).find(({ id }) => id === taskId);
      if (!target) return refuse(Reason.unknown);
      const level = target.kind === ofPalace ? levelOf(lord, Buildings.palace) : lord.record.lv;
      claimOnce(claimed, taskId, isBought && level >= target.level);
      return answer(lord, growFund, { ob: lord.gain(amountsOf(target.rewards)) });
    },

    GROWTH_FUND_GET_SEVER_AWARD_REQ(lord, { taskId }) {
      const { opened, buyers } = lord.of(growFund);
      const box = boxes(lord).find(({ id }) => id === taskId);
      if (!box) return refuse(Reason.unknown);
      claimOnce(opened, taskId, buyers >= box.lords);
      return answer(lord, growFund, { ob: lord.gain(amountsOf(box.rewards)) });
    },
  },

  bought(lord, product) {
    const fund = lord.of(growFund);
    if (sells(row(lord)?.pid, product) && !fund.isBought)
      Object.assign(fund, { isBought: true, buyers: fund.buyers + 1 });
    return [];
  },

  isSoldOut: (lord, product) => lord.of(growFund).isBought && sells(row(lord)?.pid, product),
});
