/*
 * Keeps the talent pages of a lord: he spends points on talents, switches between pages, resets
 * them and uses the skills he has learned. `settle` derives his points from his level and opens
 * pages, and the requests then read and change that state. The first page starts active and a
 * switch leaves exactly one active, so `lasting` and `power` draw on that page alone. Points
 * already spent are not stored but counted anew from the learned levels, which is why a reset only
 * has to clear them.
 */
import type { TalentPage, TalentRest } from '#modules/avatar/profile/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { useSkill } from './talentSkills.ts';

interface Page {
  isActive: boolean;
  /** Level by talent. */
  readonly learned: Map<number, number>;
}
interface Talents {
  /** The pages that are open, by index. */
  readonly pages: Page[];
  /** When each skill was used, in seconds. */
  readonly used: Map<number, number>;
}

const hour = 3600;
/**
 * A skill used at second 1000 rests until second 29800, and can be used again from that second on.
 */
const rests = 8 * hour;

export const talents: GameModule<Talents> = {
  state: () => ({ pages: [], used: new Map() }),

  goals: { talent: 'counted' },

  requests: handlers({
    AVATAR_LOAD_TALENT_REQ(lord) {
      const { pages } = lord.of(talents);
      return { pages: pages.map((_, index) => told(lord, index)), cds: restsOf(lord) };
    },

    AVATAR_UPGRADE_TALENT_REQ(lord, { pIdx, code, isFull }) {
      const { learned, isActive } = pageOf(lord, pIdx);
      if (!isActive) refuse(Reason.notOpen);
      const reason = whyNot(lord, learned, code);
      if (reason) refuse(reason);
      // The first level was checked above, so it is learned in any case. With `isFull` more follow
      // until `whyNot` finds a reason; that reason only ends the loop and is not sent as a
      // refusal.
      do {
        learned.set(code, (learned.get(code) ?? 0) + 1);
        lord.did('talent');
      } while (isFull && !whyNot(lord, learned, code));
      return { pages: [told(lord, pIdx, code)] };
    },

    AVATAR_ACTIVITY_TALENTPAGE_REQ(lord, { pIdx }) {
      const page = pageOf(lord, pIdx);
      if (page.isActive) refuse(Reason.alreadyDone);
      // Paid before the switch: if the payment throws, the old page stays active.
      lord.pay(lord.tables.text('avatar_init', 'talentActivate', 'value'));
      const { pages } = lord.of(talents);
      for (const each of pages) each.isActive = each === page;
      return { pages: pages.map(({ isActive }, index) => ({ pIdx: index, ia: isActive ? 1 : 0 })) };
    },

    AVATAR_RESET_TALENTPAGE_REQ(lord, { pIdx }) {
      const { learned } = pageOf(lord, pIdx);
      if (learned.size === 0) refuse(Reason.alreadyDone);
      lord.pay(lord.tables.text('avatar_init', 'talentReset', 'value'));
      learned.clear();
      return { pages: [{ pIdx, un: [] }] };
    },

    AVATAR_TALENT_USE_REQ(lord, { tid, param }) {
      const { pages, used } = lord.of(talents);
      // Only the active page counts, and only a level of 1 or more.
      if (!pages.some(({ isActive, learned }) => isActive && learned.get(tid))) refuse(Reason.talentLocked);
      if ((used.get(tid) ?? 0) + rests > lord.now) refuse(Reason.skillRests);
      // The time of use is set after the skill has worked. If `useSkill` throws, no rest begins.
      const result = useSkill(lord, lord.tables.text('avatar_talentshow', tid, 'parm').split(':'), param);
      used.set(tid, lord.now);
      return { ...result, cds: restsOf(lord) };
    },
  }),

  settle(lord) {
    const { record, tables } = lord;
    const { pages } = lord.of(talents);
    // Two points for each level above 9: level 9 gives 0, level 16 gives 14. Set before pages
    // open, because `manyTalents` spends from it.
    record.t = Math.max(0, record.lv - 9) * 2;
    const open = tables.pairs('avatar_init', 'talentOpen', 'value').filter(([, level]) => record.lv >= level).length;
    // Pages are added and never taken away. Each one must be in the list before `told` looks it up
    // by its index.
    while (pages.length < open) {
      const isRich = lord.situation === 'rich' && pages.length === 0;
      pages.push({
        isActive: pages.length === 0,
        learned: new Map(isRich ? manyTalents(lord).filter(([, level]) => level > 0) : []),
      });
      lord.push('AVATAR_TALENT_PAGE_UNLOCK_PUSH', { pages: [told(lord, pages.length - 1)] });
    }
  },

  /** A new day wakes all skills. */
  newDay(lord) {
    const { used } = lord.of(talents);
    // Collected before `clear`, which would leave no skills to tell of.
    const cds = Object.fromEntries([...used.keys()].map((id) => [id, { e: 0, r: 0 }]));
    used.clear();
    if (Object.keys(cds).length > 0) lord.push('AVATAR_TALENT_PUSH', { cds });
  },

  lasting: (lord) => levelRows(lord).flatMap(({ buffid }) => (buffid ? [buffid] : [])),

  power: (lord) => levelRows(lord).reduce((sum, { strength }) => sum + strength, 0),
};

/** As much as the lord's points allow, one tree after the other. */
function manyTalents(lord: Lord): [number, number][] {
  // With 5 points and levels that cost 1, 2 and 3, two levels are taken; the 2 points left go on
  // to the next talent.
  let left = lord.record.t;
  return lord.tables.rows('avatar_talentshow').map(({ talentid: talent, maxlv }) => {
    let level = 0;
    for (; level < maxlv; level += 1) {
      const cost = Number(levelRow(lord, talent, level + 1)?.numcost);
      if (cost > left) break;
      left -= cost;
    }
    return [talent, level];
  });
}
const pageOf = (lord: Lord, index: number): Page => lord.of(talents).pages[index] ?? refuse(Reason.lordLevel);
/**
 * Level 3 of talent 101 is row 1013. Levels must stay below 10, or they would run into the rows of
 * talent 102; `told` builds its ids in the same way.
 */
const levelRow = (lord: Lord, talent: number, level: number) => lord.tables.row('avatar_talent', talent * 10 + level);

/** Rows of all that the active page has learned. */
function levelRows(lord: Lord): RowOf<'avatar_talent'>[] {
  const active = lord.of(talents).pages.find(({ isActive }) => isActive);
  return [...(active?.learned ?? [])]
    .map(([talent, level]) => levelRow(lord, talent, level))
    .filter((row) => row !== undefined);
}

/** Why the next level of a talent cannot be learned, if so. */
function whyNot(lord: Lord, learned: ReadonlyMap<number, number>, talent: number): number | undefined {
  const level = learned.get(talent) ?? 0;
  const next = levelRow(lord, talent, level + 1);
  if (!next) return Reason.highestLevel;
  // What a talent requires stands in the row of its first level, and is asked again for each
  // further level.
  const isOpen = pairs(levelRow(lord, talent, 1)?.unlock).every(
    ([other, needed]) => (learned.get(other) ?? 0) >= needed,
  );
  if (!isOpen) return Reason.talentLocked;
  let spent = 0;
  for (const [other, reached] of learned) {
    for (let each = 1; each <= reached; each += 1) spent += Number(levelRow(lord, other, each)?.numcost);
  }
  // With 3 points spent, a next level that costs 3 is allowed at 6 points and refused at 5.
  return spent + next.numcost > lord.record.t ? Reason.talentPoints : undefined;
}

function told(lord: Lord, index: number, only?: number): TalentPage {
  const { isActive, learned } = pageOf(lord, index);
  const entries = [...learned].filter(([talent]) => only === undefined || talent === only);
  return { pIdx: index, ia: isActive ? 1 : 0, un: entries.map(([c, level]) => ({ c, id: c * 10 + level })) };
}

function restsOf(lord: Lord): Record<string, TalentRest> {
  // All of them work at once.
  return Object.fromEntries(
    [...lord.of(talents).used].map(([id, since]) => [id, { e: 0, r: Math.max(0, since + rests - lord.now) }]),
  );
}
