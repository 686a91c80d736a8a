import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule, headStart, isRunning } from './events.ts';
import { claimOnce } from './stages.ts';

interface Signs {
  signed: number;
  claimed: number[];
  /** In cents. */
  today: number;
  isSigned: boolean;
}

const days = [1, 2, 3, 4, 5, 6, 7];
/** What a day takes, in cents. */
const money = 600;
const rewardOf = (day: number): Amount[] => [
  [Resources.coin, 50 * day],
  [Items.recruitToken, day],
  [Items.heroBook2, Math.ceil(day / 2)],
];

export const rechargeSign: EventModule<Signs> = eventModule({
  event: {
    id: ActivityIds.RECHARGESIGN_ACT,
    claims: () => ({ RECHARGESIGN_REWARD_REQ: days.map((day) => ({ day })) }),
    conf: (lord) => ({
      conf: days.map((day) => ({
        day,
        money: moneyFor(lord, money),
        reward: rewardOf(day).map(([k, v]) => ({ k, v })),
      })),
    }),
    live(lord) {
      const { signed: day, today: c, isSigned, claimed: aw } = lord.of(rechargeSign);
      return { day, c: moneyFor(lord, c), sign: Number(isSigned), aw };
    },
  },

  state: (lord) => ({
    signed: headStart(lord, rechargeSign, 2, 3),
    claimed: headStart(lord, rechargeSign, 1, 0) ? [1] : [],
    today: 0,
    isSigned: false,
  }),

  requests: {
    RECHARGESIGN_REWARD_REQ(lord, { day }) {
      const { signed, claimed } = lord.of(rechargeSign);
      if (!days.includes(day)) refuse(Reason.unknown);
      claimOnce(claimed, day, day <= signed);
      return answer(lord, rechargeSign, { ob: lord.gain(rewardOf(day)) });
    },
  },

  bought(lord, { price }) {
    const signs = lord.of(rechargeSign);
    if (!isRunning(lord, rechargeSign)) return [];
    signs.today += Number(price);
    if (!signs.isSigned && signs.today >= money) Object.assign(signs, { isSigned: true, signed: signs.signed + 1 });
    return [];
  },

  newDay: (lord) => void Object.assign(lord.of(rechargeSign), { today: 0, isSigned: false }),
});
