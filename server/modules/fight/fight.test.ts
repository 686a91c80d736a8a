/*
 * Checks battles made from random armies and the requests that start battles on the server. Sixty
 * outcomes are fought once while the module loads, and several tests read them, so they must stay
 * unchanged. `replay` walks through the acts of a report and keeps the troops of each slot, which
 * lets a test look at the state just before an act. The armies draw from one shared chance, so
 * their make-up depends on the order of the calls.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { SubSkillType } from '#framework/ids/SubSkillType.ts';
import { FightAct, FightType } from '#modules/fight/fight/FightConst.ts';
import type { BattleReport, ReportAct } from '#modules/fight/fight/messages.ts';
import { loadTables } from '#resource/tables/load.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { chanceFrom, sample } from '../../core/drops.ts';
import { Reason, Refusal } from '../../core/refuse.ts';
import { Tables } from '../../core/Tables.ts';
import { allHeroes } from '../hero/heroes.ts';
import { fight } from './battle/fight.ts';
import { madeUpArmy } from './battle/lineUps.ts';
import { lordArmy } from './battle/lordArmy.ts';
import { monsterArmy } from './battle/monsters.ts';

const tables = new Tables(await loadTables());
/**
 * The fixed seed repeats the same armies in every run. One more draw anywhere shifts all that come
 * after it.
 */
const realm = { tables, chance: chanceFrom(1) };
const charms = tables.rows('skill_effect').map(({ id }) => ({ id, level: 3 }));

function anyArmy(level = 30) {
  const pick = (kinds: number[]) => {
    const heroes = tables.rows('hero_info').filter(({ kind }) => kinds.includes(kind));
    return sample(heroes, 3, realm.chance);
  };
  // Heroes of kinds 1 and 2 take the places 1 to 3, those of kinds 3 and 4 the places 4 to 6.
  const hids = [...pick([1, 2]), ...pick([3, 4])].map(({ id }, at) => `${at + 1}:${id}`);
  const army = madeUpArmy(tables, hids.join(';'), level);
  return { ...army, units: army.units.map((unit) => ({ ...unit, charms: sample(charms, 1, realm.chance) })) };
}
const outcomes = Array.from({ length: 60 }, () => fight(realm, anyArmy(), anyArmy()));

/** Follows the troops of every slot as a viewer does. */
function replay({ ous = [], dus = [], acts = [] }: BattleReport, see?: (act: ReportAct, before: number) => void) {
  // Attackers keep their positions as slots, and defenders are moved on by six: a defender on 2 is
  // slot 8. The troops at the start are also the most that healing can restore.
  const full = new Map([
    ...ous.map(({ pos, trp }) => [pos, trp] as const),
    ...dus.map(({ pos, trp }) => [pos + 6, trp] as const),
  ]);
  const troops = new Map(full);
  for (const act of acts) {
    const before = troops.get(act.p) as number;
    see?.(act, before);
    // Gains come first and stop at the full number, then losses stop at zero: 900 of 1000 with 200
    // back and 300 lost leaves 700. The lower bound is needed because an act names the whole blow,
    // even if fewer troops were left.
    troops.set(act.p, Math.max(0, Math.min(full.get(act.p) as number, before + (act.c ?? 0)) - (act.d ?? 0)));
  }
  return troops;
}

describe('the generator of reports', () => {
  test('the same armies and seed give the same battle, another seed another', () => {
    const [a, b] = [anyArmy(), anyArmy()];
    expect(fight(realm, a, b, { seed: 5 })).toEqual(fight(realm, a, b, { seed: 5 }));
    expect(fight(realm, a, b, { seed: 6 }).report.acts).not.toEqual(fight(realm, a, b, { seed: 5 }).report.acts);
  });

  test('the acts add up to the outcome, in order and in time, and the dead do not strike', () => {
    for (const { report, attacker, defender, won } of outcomes) {
      const times = report.acts?.map(({ t }) => t) ?? [];
      expect(times).toEqual(times.toSorted((a, b) => a - b));
      expect(times.at(-1)).toBeLessThan(report.top as number);
      const troops = replay(report, ({ a, y = 0 }, before) => {
        if (a === FightAct.SKILL) expect(before > 0 && y > 0).toBe(true);
      });
      // A map keeps the order in which its slots were first set, attackers before defenders, so
      // the values line up with the joined units.
      expect([...troops.values()]).toEqual([...attacker.units, ...defender.units].map(({ left }) => left));
      // The losing side has no troops left, so none of these battles was decided by time.
      expect((won ? defender : attacker).left).toBe(0);
    }
  });

  test('every kind of act and every flag occurs, revival too', () => {
    const seen = new Set<string | number>();
    for (const { report } of outcomes) {
      replay(report, (act, before) => {
        // Marks are the act's number, the names of the fields it has, and its `per`, so one set
        // covers acts and flags.
        for (const mark of [act.a, ...Object.keys(act), `per ${act.per}`]) seen.add(mark);
        // Troops given to a slot that stood at zero are a revival, told apart by whether a skill
        // or a charm caused it.
        if (before === 0 && act.c) seen.add(`revival by ${act.per}`);
      });
    }
    const marks = ['dod', 'bok', 'crt', 'clr', 'per 0', 'per 1', 'revival by 0', 'revival by 1'];
    expect([...seen]).toEqual(expect.arrayContaining([...Object.values(FightAct), ...marks]));
  });

  test('who is silenced strikes only plain blows', () => {
    // `per` tells which table `e` belongs to: 0 is a part of a skill, anything else a charm.
    const isSilence = ({ e, per = 0, es }: ReportAct) =>
      es === 1 && tables.number(per ? 'skill_effect' : 'skill_subskill', e ?? 0, 'type') === SubSkillType.SILENT;
    const kinds: number[] = [];
    for (const { report } of outcomes) {
      /** By slot: the silences that lie on it. */
      const silenced = new Map<number, (number | undefined)[]>();
      replay(report, (act, before) => {
        // A slot without troops loses its silences, so a revived fighter starts with none.
        const lying = before > 0 ? (silenced.get(act.p) ?? []) : [];
        // The skill is checked against the silences from before this act, as its own changes are
        // applied only afterwards.
        if (act.s && lying.length > 0) kinds.push(tables.number('skill_base', act.s, 'kind'));
        const left = lying.filter((id) => !act.clr?.includes(id ?? 0));
        silenced.set(act.p, isSilence(act) ? [...left, act.e] : left);
      });
    }
    // More than ten such strikes are demanded, or the rule could pass without having been tried.
    expect([kinds.length > 10, new Set(kinds)]).toEqual([true, new Set([SkillKind.normal])]);
  });

  test('power and troops decide', () => {
    // Takes a function and not an army, so that each of the 20 battles draws a new attacker
    // against a new army of level 30.
    const wins = (attacker: () => ReturnType<typeof anyArmy>) =>
      Array.from({ length: 20 }, () => fight(realm, attacker(), anyArmy(30))).filter(({ won }) => won).length;
    // Keeps the attributes of level 40 and cuts the troops to a fifth, which shows that power
    // alone does not win.
    const thin = () => {
      const army = anyArmy(40);
      return { ...army, units: army.units.map((unit) => ({ ...unit, trp: Math.round(unit.trp / 5) })) };
    };
    expect(wins(() => anyArmy(40))).toBeGreaterThan(17);
    expect(wins(() => anyArmy(20))).toBeLessThan(3);
    expect(wins(thin)).toBeLessThan(3);
  });

  test('when the time runs out, the defender wins', () => {
    // The limit stops the battle before a guard has fallen. The defender wins although he has lost
    // troops.
    const { won, report, defender } = fight(realm, anyArmy(150), monsterArmy(tables, 1), { limit: 9000 });
    expect([won, report.w, defender.fallen]).toEqual([false, 0, 0]);
    expect(defender.lost).toBeGreaterThan(0);
    expect(report.acts?.at(-1)?.t).toBeLessThan(9000);
  });
});

describe('requests', () => {
  let player: Player;
  beforeEach(async () => {
    player = await Player.enter(server, 'mid');
  });

  // In order: no hero at all, a place beyond six, one place taken twice, an unknown hero, and text
  // that is no pair.
  test.each(['', '7:20001', '1:20001;1:20002', '1:99', 'x'])('the line-up "%s" is refused', (as) => {
    expect(player.ask('GET_RPT_REQ', { as, ds: '1:20002' }).state).toBe(Reason.unknown);
  });

  test('a lord’s heroes lead what he gives them, at most what they can, and must be his', () => {
    const { lord } = server;
    const [a, b, c] = allHeroes(lord).map(({ id }) => id);
    const hids = `1:${a};2:${b};5:${c}`;
    const full = lordArmy(lord, hids).units.map(({ trp }) => trp);
    expect(Math.min(...full)).toBeGreaterThan(100);
    // The first gets the 100 named for him, the second is cut to what he can lead, and the third,
    // whom the text leaves out, gets 0.
    expect(lordArmy(lord, hids, `${a}:100;${b}:99999999`).units.map(({ trp }) => trp)).toEqual([100, full[1], 0]);
    expect(fight(realm, lordArmy(lord, hids), anyArmy(5)).won).toBe(true);
    for (const wrong of [`1:${a};2:${a}`, '1:20999']) expect(() => lordArmy(lord, wrong)).toThrow(Refusal);
  });

  test('the tutorial’s battle is won, and gives every word of its script its cue', () => {
    const { rpt } = player.ask('AVATAR_GUIDEFIGHT_REQ', {}).body;
    // Slots up to 6 are the attackers. Each of their anger skills becomes a cue of `3:` and the
    // hero's id, the form that the script's conditions have.
    const furious = rpt.acts
      ?.filter(({ s = 0, p }) => p <= 6 && tables.number('skill_base', s, 'kind') === SkillKind.anger)
      .map(({ p }) => `3:${rpt.ous?.[p - 1].hid}`);
    const cues = tables.rows('guide_start').map(({ condition }) => condition);
    expect([rpt.t, rpt.w]).toEqual([FightType.Guide, 1]);
    // Only cues that begin with 3 are compared, and the battle may give more of them than the
    // script uses.
    expect(furious).toEqual(expect.arrayContaining(cues.filter((cue) => cue.startsWith('3'))));
  });
});
