import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { LoginActBody } from '#modules/activity/loginAct/messages.ts';
import { drawDrop } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule, headStart } from './events.ts';

interface Logins {
  days: number;
  /** The latest of them, counted from 1970. */
  latest: number;
  taken: number[];
}

/** The drops of the seven days follow one another. */
const firstDrop = 210_001;
const days = [1, 2, 3, 4, 5, 6, 7];

export const loginAct: EventModule<Logins> = eventModule({
  event: {
    id: ActivityIds.LOGIN_ACT,
    isPermanent: true,
    conf: (lord): LoginActBody => ({ reward: Object.fromEntries(days.map((day) => [day, giftOf(lord, day)])) }),
    live(lord): LoginActBody {
      const { days: d, taken: t } = lord.of(loginAct);
      return { d, t, all: t.length < days.length ? 0 : 1 };
    },
  },

  /** Who has ruled for longer finds the gifts of some days waiting. */
  state: (lord) => ({ days: 1 + headStart(lord, loginAct, 2, 6, 1), latest: lord.day, taken: [] }),

  requests: handlers({
    LOGIN_ACT_TAKE_REQ(lord, { day }) {
      const state = lord.of(loginAct);
      if (state.taken.includes(day)) refuse(Reason.alreadyClaimed);
      if (!days.includes(day)) refuse(Reason.unknown);
      if (day > state.days) refuse(Reason.tooEarly);
      state.taken.push(day);
      return answer(lord, loginAct, { ob: lord.gain(giftOf(lord, day).map(({ k, v }) => [k, v])) });
    },
  }),

  playsToday(lord) {
    const state = lord.of(loginAct);
    if (state.latest === lord.day) return;
    assign(state, { days: state.days + 1, latest: lord.day });
  },
});

const giftOf = (lord: Lord, day: number) =>
  drawDrop(lord.tables, firstDrop + day - 1, () => 0).map(([k, v]) => ({ k, v }));
