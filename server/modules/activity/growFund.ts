/*
 * Sells a fund once to each lord and then pays him for levels of his own or of his palace. Boxes
 * open by the number of buyers, which is partly made up and shared by the whole realm. Targets,
 * boxes and product all come from a single table row. The purchase itself hands out nothing:
 * `bought` sets the flag that the later claims ask for.
 */
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { GrowFundBody } from '#modules/activity/growFund/messages.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { productFor } from '../../account/channels.ts';
import { dayOf } from '../../core/days.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { perRealm } from '../chat/people.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, isProductOf, partsOf, productIn } from './stages.ts';

interface Fund {
  isBought: boolean;
  claimed: number[];
  /**
   * Ids of boxes, which are their positions in the table from 1 on. Another order of the boxes
   * there would change which ones count as opened.
   */
  opened: number[];
}

/** Lords who have bought it when the first player comes. */
const atFirst = 236;
/** How many more do so each day. */
const eachDay = 9;
/** The day from which on they are counted, and the players among them. */
const sales = perRealm(() => ({ since: dayOf(clock.date() / 1000), players: 0 }));

/**
 * Ten days after the first one, with 4 players who have bought it, there are 236 + 9 * 10 + 4 =
 * 330 buyers. The number grows with each new day even if nobody buys.
 */
function buyersOf({ realm, now }: Lord): number {
  const { since, players } = sales(realm);
  return atFirst + eachDay * (dayOf(now) - since) + players;
}

const row = (lord: Lord) => lord.tables.row('activity_fund', 1);
/**
 * The `kind` of targets that ask for the palace's level; with any other kind the lord's own level
 * counts.
 */
const ofPalace = 1;
/**
 * The numbers of a part are id, kind and level: 3, 1, 12 is target 3, reached with the palace at
 * level 12. Without a row the list has to come out empty, so the row may be missing.
 */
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
    // Just the first pair of `condition` is told, or zeros if there is none.
    conf(lord): GrowFundBody {
      const [[k, v] = [0, 0]] = pairs(row(lord)?.condition);
      return {
        conf: {
          target: targets(lord).map(({ id, kind, level }) => ({ k: id, v: { k: kind, v: level } })),
          rw: targets(lord).map(({ id, rewards }) => ({ k: id, v: rewards })),
          rwa: boxes(lord).map(({ id, lords, rewards }) => ({ k: id, v: { k: lords, v: rewards } })),
          ctn: { k, v },
          pid: productFor(lord, productIn(row(lord)?.pid)),
        },
      };
    },
    live(lord): GrowFundBody {
      const { isBought, claimed, opened } = lord.of(growFund);
      return { buy: isBought, award: claimed, allAward: opened, hb: buyersOf(lord) };
    },
  },

  // A rich lord begins with the fund, without passing through `bought`, so he isn't among the
  // `players` of `sales`.
  state: ({ situation }) => ({ isBought: situation === 'rich', claimed: [], opened: [] }),

  requests: handlers({
    GROWTH_FUND_GETAWARD_REQ(lord, { taskId }) {
      const { isBought, claimed } = lord.of(growFund);
      const target = targets(lord).find(({ id }) => id === taskId);
      if (!target) return refuse(Reason.unknown);
      const level = target.kind === ofPalace ? levelOf(lord, Buildings.palace) : lord.record.lv;
      // Without the fund the target counts as not reached, however high the level is.
      claimOnce(claimed, taskId, isBought && level >= target.level);
      return answer(lord, growFund, { ob: lord.gain(amountsOf(target.rewards)) });
    },

    // Boxes depend on the number of buyers alone; whether this lord has bought the fund isn't
    // asked.
    GROWTH_FUND_GET_SEVER_AWARD_REQ(lord, { taskId }) {
      const { opened } = lord.of(growFund);
      const box = boxes(lord).find(({ id }) => id === taskId);
      if (!box) return refuse(Reason.unknown);
      claimOnce(opened, taskId, buyersOf(lord) >= box.lords);
      return answer(lord, growFund, { ob: lord.gain(amountsOf(box.rewards)) });
    },
  }),

  // Another product, or the fund a second time, changes nothing. Without that check one lord could
  // raise the count of the whole realm more than once.
  bought(lord, product) {
    const fund = lord.of(growFund);
    if (!isProductOf(row(lord)?.pid, product) || fund.isBought) return [];
    fund.isBought = true;
    sales(lord.realm).players += 1;
    return [];
  },

  isSoldOut: (lord, product) => lord.of(growFund).isBought && isProductOf(row(lord)?.pid, product),
});
