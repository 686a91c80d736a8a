/*
 * Turns experience, VIP points, merit and edicts into levels, and levels into strength for the
 * lord and his heroes. Gains arrive through `holds` and change the record at once, but the
 * military rank and the stamina maximum are worked out anew in `settle`. `heroGear` and `power`
 * then read the record and the tables, so they follow a new rank only after settling.
 */
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { roomFor } from '#modules/avatar/profile/LevelRules.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { personOf } from '../chat/people.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { strengthOf, troopsAtHome } from '../world/armies/troops.ts';
import { militaryRankOf } from './military.ts';

const { experience, merit, stamina, vipPoint } = Resources;

/** Levels, VIP, military rank and prestige, and what they and a flourishing city make of the heroes. */
export const growth: GameModule = {
  goals: {
    lordLevel: ({ record }) => record.lv,
    power: ({ record }) => record.s,
    prestige: ({ record }) => record.pre,
  },

  requests: handlers({
    /** Every try has its own chance. Those that the lord's level leaves without one cost nothing. */
    AVATAR_PRESTIGE_UP_REQ(lord, { times }) {
      const { record, tables } = lord;
      checkCount(times);
      const next = () => tables.row('avatar_prestige', record.pre + 1);
      if ((next() ?? refuse(Reason.highestLevel)).limitlv > record.lv) refuse(Reason.lordLevel);
      const [[edict = 0] = []] = tables.pairs('avatar_prestige', record.pre, 'item');
      // He must own enough for all the tries he asks for, though below he pays only for those
      // made.
      lord.checkPrice([[edict, times]]);
      const before = record.pre;
      let tries = 0;
      // Above the highest prestige there is no row, and `Number(undefined)` is NaN, which fails
      // the comparison and ends the loop.
      for (; tries < times && Number(next()?.limitlv) <= record.lv; tries += 1) {
        const chance = Number(next()?.showpro) + tables.number('avatar_vip', record.v, 'prestigeprob');
        if (lord.realm.chance() < chance) record.pre += 1;
      }
      lord.pay([[edict, tries]]);
      return { ...lord.tell('pre'), suc: record.pre > before ? 1 : 0 };
    },

    AVATAR_MILITARYGET_REQ(lord, { lv }) {
      const { record, tables } = lord;
      if (lv > record.mlv) refuse(Reason.notReached);
      if (record.mlgs.includes(lv)) refuse(Reason.alreadyClaimed);
      // A rank without a reward in the tables is refused here, before it is noted as claimed.
      const ob = lord.gain(tables.text('avatar_rank', lv, 'reward') || refuse(Reason.unknown));
      record.mlgs = [...record.mlgs, lv];
      return { hasG: record.mlgs, ob };
    },
  }),

  holds: [
    { ids: [experience, experience], gain: (lord, _id, amount) => gainExperience(lord, amount) },
    { ids: [vipPoint, vipPoint], gain: (lord, _id, amount) => gainVipPoints(lord, amount) },
    {
      ids: [merit, merit],
      gain(lord, _id, amount) {
        const { record } = lord;
        // Merit can also be taken away; that lowers both counts but is no deed.
        if (amount > 0) lord.did('merit', amount);
        record.mExpl += amount;
        record.dMexpl += amount;
      },
    },
  ],

  settle(lord) {
    const { record, tables } = lord;
    record.em = tables.number('avatar_levelup', record.lv, 'powermax');
    const rank = militaryRankOf(lord, personOf(lord));
    // Must come before the rank is overwritten, as claims above `mlv` are refused from then on.
    // Falling from 5 to 3 hands over ranks 4 and 5.
    if (rank < record.mlv) {
      const lost = Array.from({ length: record.mlv - rank }, (_, at) => ({ lv: rank + at + 1 }));
      postUnclaimed(lord, 'Military Rank', { AVATAR_MILITARYGET_REQ: lost });
    }
    record.mlv = rank;
  },

  newDay({ record }) {
    record.dMexpl = 0;
  },

  heroGear: ({ record, tables }) => ({
    bonuses: [
      ...tables.pairs('avatar_rank', record.mlv, 'rankattrs'),
      ...tables.pairs('avatar_prestige', record.pre, 'presattrs'),
      [AttrIds.TROOPS, tables.number('avatar_prosperity', record.plv, 'troops')] as const,
    ].map(([attr, value]) => ({ attr, type: AttrType.VAL, value })),
  }),

  power(lord) {
    const { record, tables } = lord;
    return (
      tables.number('avatar_levelup', record.lv, 'strength') +
      tables.number('avatar_rank', record.mlv, 'strength') +
      tables.number('avatar_prestige', record.pre, 'strength') +
      strengthOf(lord, troopsAtHome(lord))
    );
  },
};

/** How much more of a resource brings the lord anything. */
export const roomOf = ({ record, tables }: Lord, resource: number): number =>
  roomFor(resource, record, {
    highest: tables.setting('avatar_init', 'teamlvMax'),
    stepFrom: (level) => tables.number('avatar_levelup', level, 'exp'),
    vipPoints: Number(tables.rows('avatar_vip').at(-1)?.exp),
  });

function gainExperience(lord: Lord, amount: number): void {
  const { record, tables } = lord;
  const highest = tables.setting('avatar_init', 'teamlvMax');
  let level = record.lv;
  let gift = 0;
  record.exp += amount;
  // One gain can bring several levels. If level 1 needs 100 and level 2 needs 200, then 350 lead
  // to level 3 with 50 left over, and the stamina gifts of levels 2 and 3 are added up.
  while (level < highest && record.exp >= tables.number('avatar_levelup', level, 'exp')) {
    record.exp -= tables.number('avatar_levelup', level, 'exp');
    level += 1;
    gift += tables.number('avatar_levelup', level, 'getpower');
  }
  // There is nothing to gain beyond a full bar of the highest level.
  if (level === highest) record.exp = Math.min(record.exp, tables.number('avatar_levelup', level, 'exp'));
  if (level === record.lv) return;
  // The celebration compares the record as it was with the new level: stamina comes before it, the level with it.
  record.e += gift;
  lord.push('AVATAR_LVUP_PUSH', { lv: level, ob: [{ k: stamina, v: gift }] });
  record.lv = level;
}

function gainVipPoints({ record, tables }: Lord, amount: number): void {
  record.vp += amount;
  // VIP points are never used up, unlike experience: each row's `exp` is compared with the total.
  // The loop ends at the first level not reached, or when the table has no further row.
  for (let next = tables.row('avatar_vip', record.v + 1); next; next = tables.row('avatar_vip', record.v + 1)) {
    if (record.vp < next.exp) return;
    record.v += 1;
    // Each level passed gets its own entry, even when one gain skips over several.
    record.vipT = [...record.vipT, { k: record.v, v: 0 }];
  }
}
