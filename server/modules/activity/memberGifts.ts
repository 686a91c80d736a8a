import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { QQKJEverydayGiftBody, QQKJGiftBody, QQKJUpgradeGiftBody } from '#modules/activity/qqkjGift/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { answer, bodyOf, type EventModule, eventModule } from './events.ts';

/** Membership of the Qzone, as the client has forwarded it: level of the member, and whether he is one, also by the year. */
interface Member {
  lv: number;
  yv: number;
  yyv: number;
}
const members: GameModule<Member> = { state: () => ({ lv: 0, yv: 0, yyv: 0 }) };

/** Connections on which a client of the Qzone has told of its player. Only there one can become a member. */
const ofQzone = new WeakSet<object>();
const isFor = ({ send }: Lord): boolean => !!send && ofQzone.has(send);

function note(lord: Lord, yuv: string): void {
  try {
    const { lv = 0, yv = 0, yyv = 0 } = JSON.parse(yuv);
    assign(lord.of(members), { lv: Number(lv), yv: Number(yv), yyv: Number(yyv) });
  } catch {
    refuse(Reason.unknown);
  }
  if (!lord.send || isFor(lord)) return;
  ofQzone.add(lord.send);
  for (const module of [memberGift, memberGrowth, memberDailyGift])
    lord.push('ACTIVITY_START_PUSH', bodyOf(lord, module.event));
}

const listed = (gift: readonly Amount[]) => gift.map(([k, v]) => ({ k, v }));

const pack: readonly Amount[] = [
  [Items.grandRecruitToken, 1],
  [Resources.coin, 300],
  [speedUp('any', 60), 3],
];
const ofTheDay: readonly Amount[] = [
  [Resources.coin, 50],
  [Items.stamina10, 2],
  [Items.recruitToken, 1],
];
export const packs = {
  nob: listed(pack),
  np: 'bg_member_welcome_jpg',
  nt1: 'A welcome for members',
  nt2: 'Once, and at once',
  dob: listed(ofTheDay),
  dp: 'bg_member_daily_jpg',
  dt1: 'For members by the year',
  dt2: 'Every day anew',
};

export const memberGift: EventModule<{ yGet: number; dayGet: number }> = eventModule({
  event: {
    id: ActivityIds.QQKJ_GIFT,
    isPermanent: true,
    isFor,
    conf: (): QQKJGiftBody => packs,
    live(lord): QQKJGiftBody {
      const { yGet, dayGet } = lord.of(memberGift);
      return { yGet, dayGet, yhas: lord.of(members).yv };
    },
  },
  state: () => ({ yGet: 0, dayGet: 0 }),
  requests: handlers({
    YELLOW_USER_REQ(lord, { yuv }) {
      note(lord, yuv);
      return answer(lord, memberGift, {});
    },
    YELLOW_REWARD_REQ(lord, { type }) {
      const state = lord.of(memberGift);
      const { yv, yyv } = lord.of(members);
      const key = type === 1 ? 'yGet' : 'dayGet';
      if ((type === 1 ? yv : yyv) !== 1) refuse(Reason.notAMember);
      if (state[key] === 1) refuse(Reason.alreadyClaimed);
      state[key] = 1;
      return answer(lord, memberGift, { ob: lord.gain(type === 1 ? pack : ofTheDay) });
    },
  }),
  newDay: (lord) => void assign(lord.of(memberGift), { dayGet: 0 }),
});

const levels = [10, 20, 30, 40, 50, 60];
const forLevel = (level: number): Amount[] => [
  [Resources.coin, 10 * level],
  [Items.recruitToken, Math.ceil(level / 10)],
];
export const levelGifts = { confs: levels.map((t) => ({ t, rw: listed(forLevel(t)) })) };

export const memberGrowth: EventModule<{ hasGet: number[] }> = eventModule({
  event: {
    id: ActivityIds.QQKJ_UPGRADE_GIFT,
    isPermanent: true,
    isFor,
    conf: (): QQKJUpgradeGiftBody => levelGifts,
    live: (lord): QQKJUpgradeGiftBody => ({ hasGet: lord.of(memberGrowth).hasGet, lv: lord.record.lv }),
  },
  state: () => ({ hasGet: [] }),
  requests: handlers({
    YELLOWAVAUP_USER_REQ(lord, { yuv }) {
      note(lord, yuv);
      return answer(lord, memberGrowth, {});
    },
    YELLOWAVAUP_REWARD_REQ(lord, { target }) {
      const { hasGet } = lord.of(memberGrowth);
      if (!levels.includes(target)) refuse(Reason.unknown);
      if (lord.of(members).yv !== 1) refuse(Reason.notAMember);
      if (hasGet.includes(target)) refuse(Reason.alreadyClaimed);
      if (lord.record.lv < target) refuse(Reason.lordLevel);
      hasGet.push(target);
      return answer(lord, memberGrowth, { o: lord.gain(forLevel(target)) });
    },
  }),
});

const memberLevels = [1, 2, 3, 4, 5, 6, 7, 8];
const forMember = (level: number): Amount[] => [
  [Resources.coin, 20 * level],
  [Items.stamina10, level],
  [speedUp('any', 60), Math.ceil(level / 3)],
];
export const dailyGifts = {
  confs: memberLevels.map((t) => ({ t, rw: listed(forMember(t)) })),
  op: memberLevels.map((level) => 500 * level).join(';'),
};

export const memberDailyGift: EventModule<{ dayGet: number }> = eventModule({
  event: {
    id: ActivityIds.QQKJ_EVERYDAY_GIFT,
    isPermanent: true,
    isFor,
    conf: (): QQKJEverydayGiftBody => dailyGifts,
    live: (lord): QQKJEverydayGiftBody => ({ dayGet: lord.of(memberDailyGift).dayGet }),
  },
  state: () => ({ dayGet: 0 }),
  requests: handlers({
    YELLOWDAYLV_USER_REQ: (lord, { yuv }) => note(lord, yuv),
    YELLOWDAYLV_REWARD_REQ(lord) {
      const state = lord.of(memberDailyGift);
      const { lv, yv } = lord.of(members);
      if (yv !== 1 || !memberLevels.includes(lv)) refuse(Reason.notAMember);
      if (state.dayGet === 1) refuse(Reason.alreadyClaimed);
      state.dayGet = 1;
      return answer(lord, memberDailyGift, { ob: lord.gain(forMember(lv)) });
    },
  }),
  newDay: (lord) => void assign(lord.of(memberDailyGift), { dayGet: 0 }),
});
