/*
 * Holds for each lord a set of options that are switched on and a pair of hours. Whoever loads
 * gets both, and each change answers with what it touched.
 */
import { SetOpt } from '#framework/ids/SetOpt.ts';
import { SetMessage } from '#modules/chat/settings/SetConst.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { Reason, refuse } from '../../core/refuse.ts';

export const settings: GameModule<{ on: Set<number>; hours: { k: number; v: number } }> = {
  state: () => ({
    on: new Set([SetOpt.BGM_MUSIC, SetOpt.BTN_EFFECT, ...Object.values(SetMessage)]),
    hours: { k: 22, v: 8 },
  }),

  requests: handlers({
    SETTING_LOAD_REQ: (lord) => ({ s: [...lord.of(settings).on], t: lord.of(settings).hours }),

    SETTING_SELECT_REQ(lord, { opt }) {
      const known: number[] = [SetOpt.MESSAGE_FREE, SetOpt.BGM_MUSIC, SetOpt.BTN_EFFECT, ...Object.values(SetMessage)];
      if (!known.includes(opt)) refuse(Reason.unknown);
      const { on } = lord.of(settings);
      // The request names no wanted state: sent twice, it restores the first.
      if (!on.delete(opt)) on.add(opt);
      return { opt };
    },

    SETTING_UPDATETIME_REQ(lord, { start, end }) {
      // Whole hours from 0 to 23; the start may be later than the end, as in 22 to 8.
      if (![start, end].every((hour) => Number.isInteger(hour) && hour >= 0 && hour < 24)) refuse(Reason.unknown);
      lord.of(settings).hours = { k: start, v: end };
      return { t: lord.of(settings).hours };
    },
  }),
};
