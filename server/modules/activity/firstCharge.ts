import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { FirstChargeBody } from '#modules/activity/firstCharge/messages.ts';
import { cents } from '#resource/tables/src/economy.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { drawDrop } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { sumOf } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { answer, type EventModule, eventModule, postClaims } from './events.ts';
import { amountsOf } from './stages.ts';

/** Money for the three chapters, and their drops, in which nothing is left to chance. */
const prices = [6, 68, 328] as const;
const firstDrop = 210_011;
/** Comes with the first chapter for whoever claims it before his palace has reached that level. */
const early = {
  k: 15,
  v: [
    { k: Resources.coin, v: 300 },
    { k: Items.goldenChest, v: 2 },
  ],
};

const chapters = (lord: Lord) =>
  prices.map((price, place) => ({
    id: place + 1,
    sec: place + 1,
    price: cents(price),
    reward: drawDrop(lord.tables, firstDrop + place, lord.realm.chance).map(([k, v]) => ({ k, v })),
    ...(place === 0 && { award: early }),
  }));

/** Until then the client advertises it to whoever comes back on a new day. */
export const hasToppedUp = ({ record }: Lord): boolean => record.r >= cents(prices[0]);

interface Gifts {
  aw: number[];
  /** He can claim the first chapter, and his palace was still low enough for all that comes with it when that was last looked at. */
  isEarly: boolean;
}

const isPalaceLow = (lord: Lord): boolean => levelOf(lord, BuildId.PALACE) < early.k;

export const firstCharge: EventModule<Gifts> = eventModule({
  event: {
    id: ActivityIds.FIRST_CHARGE,
    isPermanent: true,
    isFinished: (lord) => lord.of(firstCharge).aw.length === prices.length,
    conf: (lord): FirstChargeBody => ({
      confs: chapters(lord).map((chapter) => ({ ...chapter, price: moneyFor(lord, chapter.price) })),
    }),
    live: (lord): FirstChargeBody => ({ rc: moneyFor(lord, lord.record.r), aw: lord.of(firstCharge).aw }),
  },
  state: () => ({ aw: [], isEarly: false }),

  /** Who has topped up and raises his palace before he claims gets the gifts by letter: he has paid for them. */
  settle(lord) {
    const state = lord.of(firstCharge);
    if (state.isEarly && !isPalaceLow(lord)) postClaims(lord, firstCharge, { FIRSTPAY_GETAWARD_REQ: [{}] });
    state.isEarly = isPalaceLow(lord) && hasToppedUp(lord) && !state.aw.includes(1);
  },

  requests: handlers({
    /** The request names no chapter: all that are due come at once. */
    FIRSTPAY_GETAWARD_REQ(lord) {
      const state = lord.of(firstCharge);
      const due = chapters(lord).filter(({ id, price }) => lord.record.r >= price && !state.aw.includes(id));
      if (due.length === 0) refuse(Reason.notReached);
      state.aw = [...state.aw, ...due.map(({ id }) => id)];
      const things = due.flatMap(({ reward, award }) => [...reward, ...(award && state.isEarly ? award.v : [])]);
      return answer(lord, firstCharge, { ob: lord.gain(sumOf(amountsOf(things))) });
    },
  }),
});
