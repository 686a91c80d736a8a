/*
 * Checks the skills of relics and wings against their own descriptions by fighting whole battles.
 * Each row of `skill_artifact` is spelled out at its first and last level, the scene named by its
 * `rule` measures the effect, and the results are compared one by one with the numbers in the
 * words. A `Trial` runs its battle inside the constructor, so the helpers read finished acts and
 * fighters. Draws are fixed instead of random, which lets a battle with the charm be compared blow
 * by blow with one without it.
 */
import { expect, test } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { FightAct, FightInfluence, SkillEffectType } from '#modules/fight/fight/FightConst.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import { loadTables } from '#resource/tables/load.ts';
import { heroId } from '#resource/tables/src/ids/index.ts';
import type { RelicSkill, WingSkill } from '#resource/tables/src/tables/gear/skills.ts';
import type { CharmLevel } from '../../../core/GameModule.ts';
import { Tables } from '../../../core/Tables.ts';
import { Battle } from './Battle.ts';
import { Fighter } from './Fighter.ts';
import { madeUpArmy } from './lineUps.ts';

const tables = new Tables(await loadTables());
const [footman, archer, tactician] = [heroId('liuBei'), heroId('huangZhong'), heroId('zhugeLiang')];
/** Luck of 0.05 or less would else let blows miss, or be blocked or critical. */
const steady = { [AttrIds.HITRATE]: 0.06, [AttrIds.SUNDER]: 0.06, [AttrIds.TENACITY]: 0.06 };

interface Setting {
  readonly foe?: number;
  /** What every draw gives in the first seconds, while all strike once. */
  readonly luck?: number;
  readonly seconds?: number;
  /** Troops of the bearer, of his friends, and of all foes but the first. */
  readonly troops?: readonly [bearer: number, friends?: number, foes?: number];
}

/** Four against four who make plain attacks only, each as strongly at the end as at first. The bearer stands second. */
class Trial {
  readonly fighters: readonly Fighter[];
  readonly acts: readonly ReportAct[];

  constructor(charms: readonly CharmLevel[] = [], { foe = footman, luck = 0.5, seconds = 90, troops }: Setting = {}) {
    // The callback reads `battle` itself, so nothing may draw before the constructor has returned.
    // From 4.5 seconds on every draw is 0.5 whatever `luck` says, so a rigged luck touches the
    // opening blows alone.
    const battle: Battle = new Battle(tables, () => (battle.now < 4500 ? luck : 0.5));
    const [bearer = 40_000, friends = 40_000, foes = 40_000] = troops ?? [];
    const muster = (hid: number, side: FightInfluence, trp: (pos: number) => number) =>
      madeUpArmy(tables, `1:${hid};2:${hid};3:${hid};5:${hid}`, 40).units.map(
        (unit) =>
          new Fighter(
            tables,
            {
              ...unit,
              trp: trp(unit.pos),
              attributes: { ...unit.attributes, [AttrIds.TROOPS]: 1 },
              lifts: steady,
              skills: Object.fromEntries(Object.entries(unit.skills).slice(0, 1)),
              charms: side === FightInfluence.LD && unit.pos === 2 ? charms : [],
            },
            side,
          ),
      );
    // Scenes pick fighters by their place in this array: 0 to 3 are positions 1, 2, 3 and 5 of the
    // bearer's side, which makes place 1 the bearer. The foes follow from place 4.
    this.fighters = [
      ...muster(footman, FightInfluence.LD, (pos) => (pos === 2 ? bearer : friends)),
      ...muster(foe, FightInfluence.RU, (pos) => (pos === 1 ? 40_000 : foes)),
    ];
    for (const fighter of this.fighters) battle.armies.add(fighter);
    battle.run(seconds * 1000);
    this.acts = battle.acts;
  }
}

/** Its own signs in a battle, with the act before each, its end in seconds, and what had fallen of that unit. */
function signs(charm: CharmLevel, setting?: Setting) {
  const { acts } = new Trial([charm], setting);
  return acts.flatMap((act, place) => {
    if (act.e !== charm.id || act.per !== SkillEffectType.Artifact) return [];
    const earlier = acts.slice(0, place);
    // Damage less troops given back, for the unit that shows the sign: losses of 700 and 500 with
    // 100 regained make 1100. `wine` and `warmth` promise a share of this.
    const fallen = earlier.reduce((sum, { p, d = 0, c = 0 }) => sum + (p === act.p ? d - c : 0), 0);
    const attacks = earlier.filter(({ a, p }) => a === FightAct.SKILL && p === 2).length;
    const end = acts.slice(place).find(({ clr }) => clr?.includes(charm.id))?.t ?? 0;
    // `blow` is the damage of the act directly before the sign, which holds for charms that answer
    // a blow at once, such as `mirror` and `sparrow`. `end` stays 0 when no later act clears the
    // charm.
    return [{ ...act, at: act.t / 1000, end: end / 1000, blow: earlier.at(-1)?.d ?? 0, fallen, attacks }];
  });
}
const sign = (charm: CharmLevel, setting?: Setting) => signs(charm, setting)[0] ?? fail();
const fail = (): never => {
  throw new Error('Nothing is seen of it');
};
/** By how much it changes the first damage that is otherwise than without it. */
function change(charm: CharmLevel, setting?: Setting): number {
  // Damage thrown back is left out, since an additional entry would shift the places at which the
  // two battles are compared.
  const hurts = ({ acts }: Trial) => acts.flatMap(({ d, a }) => (d && a !== FightAct.REFLEX ? d : []));
  const [within, without] = [hurts(new Trial([charm], setting)), hurts(new Trial([], setting))];
  // Both battles run alike until the charm matters, so the first differing damage shows its
  // effect: 1200 against 1000 gives 0.2, and a charm that weakens blows gives a negative number.
  // Without any difference the result is -1.
  const at = within.findIndex((d, place) => d !== without[place]);
  return (within[at] ?? 0) / (without[at] ?? 1) - 1;
}
/** What it adds from the start to attributes of the fighter at that place. */
const lifts = (charm: CharmLevel, place: number, ...attributes: number[]) =>
  attributes.map((attribute) => new Trial([charm], { seconds: 0 }).fighters[place]?.lift(attribute) ?? 0);
const part = ({ c = 0, d = 0 }, whole: number) => (c + d) / whole;
/** How bad luck may be, and for how long it holds. */
function odds(charm: CharmLevel): [odds: number, seconds: number] {
  // Lucks run from 0 to 0.198 in steps of 0.002. A chance holds for draws below it, so one of 0.05
  // shows itself with 25 of them, and 25 / 500 is 0.05 again. Nothing above 0.2 can be measured
  // this way.
  const lucks = Array.from({ length: 100 }, (_, place) => place / 500);
  const { at, end } = sign(charm, { luck: 0, seconds: 12 });
  return [lucks.filter((luck) => signs(charm, { luck, seconds: 5 }).length > 0).length / 500, end - at];
}
/** What comes again and again: when, how strong beside the attack, and whom it reaches. */
function storm(charm: CharmLevel): number[] {
  const [plain] = new Trial().fighters[1]?.skills ?? [];
  const all = signs(charm);
  const usual = new Trial().acts.find(({ d }) => d)?.d ?? 0;
  const reached = all.filter(({ at }) => at === all[0]?.at).length;
  // The skill's strength follows from the plain attack's: a sign of 1500 beside a usual blow of
  // 1000, with a plain value of 1, makes 1.5. Signs at the same moment as the first count the
  // targets.
  return [Math.floor(all[0]?.at ?? 0), ((all[0]?.d ?? 0) / usual) * (plain?.parts[0]?.value ?? 0), reached];
}

const [byArchers, byTacticians, thin] = [{ foe: archer }, { foe: tactician }, { troops: [2000] }] as const;
/** What is measured in the order of the numbers in its words. */
const scenes: Record<RelicSkill | WingSkill, (charm: CharmLevel) => readonly number[]> = {
  drum: (charm) => [...lifts(charm, 1, AttrIds.PHYATK), sign(charm).end],
  mirror: (charm) => [part(sign(charm, byTacticians), sign(charm, byTacticians).blow)],
  bell: (charm) => [-change(charm, thin)],
  whip: (charm) => lifts(charm, 1, AttrIds.ATKSPEED),
  ring: (charm) => [sign(charm).attacks, change(charm)],
  flute: odds,
  wine: (charm) => [part(sign(charm, thin), sign(charm, thin).fallen)],
  // Friends with 500 troops fall early, which is what sets this charm off; the bearer keeps enough
  // to strike on afterwards.
  oath: (charm) => [change(charm, { troops: [40_000, 500] })],
  tally: (charm) => lifts(charm, 0, AttrIds.PHYDEF),
  bells: (charm) => [change(charm)],
  saddle: (charm) => lifts(charm, 1, AttrIds.DUCK, AttrIds.ATKSPEED),
  gate: odds,
  straw: (charm) => [part(sign(charm, byArchers), sign(charm, byArchers).blow)],
  zither: (charm) => [-change(charm)],
  lamps: (charm) => [part(sign(charm, thin), 2000)],
  seal: (charm) => lifts(charm, 3, AttrIds.PHYATK, AttrIds.PHYDEF),
  satchel: (charm) => [sign(charm).at, part(sign(charm), new Trial().fighters[1]?.own(AttrIds.PHYATK) ?? 0)],
  dagger: (charm) => [change(charm)],
  bridle: (charm) => [new Trial([charm], { troops: [40_000, 40_000, 500] }).acts.filter(({ crt }) => crt).length],
  sparrow: (charm) => [part(sign(charm), sign(charm).blow)],
  peace: storm,
  gates: (charm) => odds(charm).slice(0, 1),
  // Two things have to hold: the state lasts as long as promised, and no damage reaches the bearer
  // before that. Taking the earlier time fails the test if either comes too soon.
  lift: (charm) => [
    Math.min(sign(charm).end, (new Trial([charm]).acts.find(({ p, d }) => p === 2 && d)?.t ?? 0) / 1000),
  ],
  wind: (charm) => lifts(charm, 1, AttrIds.ATKSPEED),
  gust: odds,
  feathers: (charm) => storm(charm).slice(0, 2),
  shade: (charm) => [-change(charm, byTacticians)],
  warmth: (charm) => [part(sign(charm, { seconds: 10 }), sign(charm, { seconds: 10 }).fallen)],
  ashes: (charm) => [part(sign(charm, thin), 2000)],
};

const spelled: Record<string, string> = { fourth: '4', three: '3' };
const rows = tables.rows('skill_artifact').flatMap(({ id, desc, descvalue }) => {
  const levels = descvalue.split(';');
  const rule = tables.text('skill_effect', id, 'rule') as keyof typeof scenes;
  // The set keeps a charm with a single level from being tested twice.
  return [...new Set([1, levels.length])].map((level) => {
    const values = levels[level - 1]?.split(',') ?? [];
    const words = desc.replace(/\{(\d)\}/g, (_, place) => values[place] ?? '');
    return { id, level, rule, words };
  });
});
test.each(rows)('$words ($rule)', ({ rule, words, ...charm }) => {
  // Numbers written as words become digits first, so that every promised number has its measured
  // one, in the same order.
  const promised = words.replace(/fourth|three/g, (word) => spelled[word] ?? '').match(/\d+(\.\d+)?/g) ?? [];
  const measured = scenes[rule](charm);
  // Seconds end with a tick.
  const isSo = (value: number, place: number) =>
    Math.abs(value - Number(promised[place])) < (value < 1 ? 0.006 : 0.031);
  // `measured` stands on both sides only to be printed when the test fails. The lists of booleans
  // must also be equally long, so a scene that measures too few or too many values fails.
  expect([measured, measured.map(isSo)]).toEqual([measured, promised.map(() => true)]);
});

test('of several skills that bring a hero back the strongest does, and only once', () => {
  const worn = ['ashes', 'lamps'].map((rule) => ({ id: rows.find((row) => row.rule === rule)?.id ?? 0, level: 7 }));
  const { acts } = new Trial(worn, thin);
  // 400 is a fifth of the bearer's 2000 troops. A second return, or the shares of both charms
  // added up, would change the list.
  expect(acts.flatMap(({ p, c }) => (p === 2 && c ? c : []))).toEqual([400]);
});
