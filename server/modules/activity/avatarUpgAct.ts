/*
 * Pays a reward once for each of twelve levels that the lord reaches: conf lists them for the
 * client, live tells his level and what he has claimed, and the request checks both before it
 * pays.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { AvatarUpgActBody } from '#modules/activity/avatarUpgAct/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { claimOnce } from './stages.ts';

const levels = [5, 10, 15, 20, 25, 30, 35, 40, 50, 60, 70, 80];

/**
 * Level 25 brings 100 coins, 3 recruit tokens (2.5 rounded up) and 25 books.
 */
const rewardOf = (level: number): Amount[] => [
  [Resources.coin, 4 * level],
  [Items.recruitToken, Math.ceil(level / 10)],
  [Items.heroBook1, level],
];

export const avatarUpgAct: EventModule<{ claimed: number[] }> = eventModule({
  event: {
    id: ActivityIds.AVATAR_UPG,
    isPermanent: true,
    conf: (): AvatarUpgActBody => ({
      confs: levels.map((t) => ({ t, rw: rewardOf(t).map(([k, v]) => ({ k, v })), isGet: 0 })),
    }),
    live: (lord): AvatarUpgActBody => ({ lv: lord.record.lv, hasGet: lord.of(avatarUpgAct).claimed }),
  },

  state: () => ({ claimed: [] }),

  requests: handlers({
    AVATARUP_GETREWARD_REQ(lord, { target }) {
      const { claimed } = lord.of(avatarUpgAct);
      // rewardOf works for any number, so without this check a level like 7 could be claimed, too.
      if (!levels.includes(target)) refuse(Reason.unknown);
      claimOnce(claimed, target, lord.record.lv >= target);
      return answer(lord, avatarUpgAct, { o: lord.gain(rewardOf(target)) });
    },
  }),
});
