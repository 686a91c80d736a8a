import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { LoginActBody } from '#modules/activity/loginAct/messages.ts';
import { drawDrop } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule, giftDaysIn } from './events.ts';

/** The drops of the seven days follow one another. */
const firstDrop = 210_001;
const days = [1, 2, 3, 4, 5, 6, 7];

export const loginAct: EventModule<{ taken: number[] }> = eventModule({
  event: {
    id: ActivityIds.LOGIN_ACT,
    isPermanent: true,
    conf: (lord): LoginActBody => ({ reward: Object.fromEntries(days.map((day) => [day, giftOf(lord, day)])) }),
    live(lord): LoginActBody {
      const { taken: t } = lord.of(loginAct);
      return { d: giftDaysIn(lord, loginAct), t, all: t.length < days.length ? 0 : 1 };
    },
  },

  state: () => ({ taken: [] }),

  requests: handlers({
    LOGIN_ACT_TAKE_REQ(lord, { day }) {
      const { taken } = lord.of(loginAct);
      if (taken.includes(day)) refuse(Reason.alreadyClaimed);
      if (!days.includes(day)) refuse(Reason.unknown);
      if (day > giftDaysIn(lord, loginAct)) refuse(Reason.tooEarly);
      taken.push(day);
      return answer(lord, loginAct, { ob: lord.gain(giftOf(lord, day).map(({ k, v }) => [k, v])) });
    },
  }),
});

const giftOf = (lord: Lord, day: number) =>
  drawDrop(lord.tables, firstDrop + day - 1, () => 0).map(([k, v]) => ({ k, v }));
