import { AttrIds } from '#framework/ids/AttrIds.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import type { FightInfluence } from '#modules/fight/fight/FightConst.ts';
import type { Walker } from '#modules/fight/fight/field/FightRelate.ts';
import { startPlaces } from '#modules/fight/fight/field/places.ts';
import { slotOf } from '#modules/fight/fight/field/slots.ts';
import type { Tables } from '../../../core/Tables.ts';
import type { Combatant } from './Army.ts';
import type { Charm } from './Charm.ts';
import { readCharm } from './charms.ts';
import { Does, type Part, readSkill, type Skill } from './skills.ts';

/** A part of a skill that lies on a fighter. */
export interface State {
  readonly part: Part;
  readonly from: Fighter;
  readonly until: number;
  /** What a shield can still take, or what a fire takes each second. */
  amount: number;
}

/** An attack from its start to its strike. */
export interface WindUp {
  readonly skill: Skill;
  readonly until: number;
  readonly targets: ReadonlyMap<Part, readonly Fighter[]>;
}

/** A unit during a battle. */
export class Fighter implements Walker {
  readonly unit: Combatant;
  readonly influence: FightInfluence;
  readonly pos: number;
  readonly slot: number;
  readonly atkRange: number;
  readonly speed: number;
  readonly nature: number;
  /** The `HeroKind` of its troops. */
  readonly kind: number;
  readonly skills: readonly Skill[];
  readonly charms: readonly Charm[];
  x: number;
  y: number;
  hp: number;
  anger = 0;
  dealt = 0;
  taken = 0;
  healed = 0;
  states: State[] = [];
  windUp: WindUp | undefined;
  /** Until then its strike is shown, and it does not walk. */
  busyUntil = 0;
  nextAttack = 0;
  /** How many of its attacks have struck. */
  attacks = 0;
  /** Nobody comes back twice. */
  wasRevived = false;

  constructor(tables: Tables, unit: Combatant, influence: FightInfluence) {
    const [base, info] = unit.npc === 1 ? (['npc_base', 'npc_base'] as const) : (['hero_base', 'hero_info'] as const);
    this.unit = unit;
    this.influence = influence;
    this.pos = unit.pos;
    this.slot = slotOf(this);
    this.atkRange = tables.number(base, unit.hid, 'atkrange');
    this.speed = tables.number(base, unit.hid, 'speed');
    this.nature = tables.number(info, unit.hid, 'nature');
    this.kind = tables.number(info, unit.hid, 'kind');
    this.skills = Object.entries(unit.skills).map(([id, level]) => readSkill(tables, Number(id), level));
    this.charms = (unit.charms ?? []).map((charm) => readCharm(tables, charm));
    [this.x, this.y] = startPlaces[this.slot - 1];
    this.hp = unit.trp;
  }

  get alive(): boolean {
    return this.hp > 0;
  }

  get isStunned(): boolean {
    return this.states.some(({ part }) => part.does === Does.stun || part.does === Does.charmStun);
  }

  isSilencedFor({ type }: Skill): boolean {
    return this.states.some(({ part }) => part.does === Does.silence && part.about.includes(type));
  }

  /** The last one: an awakened skill has a higher id than the one that it replaces. */
  skillOfKind(kind: SkillKind): Skill | undefined {
    return this.skills.findLast((skill) => skill.kind === kind && !this.isSilencedFor(skill));
  }

  get lastingParts(): Part[] {
    return this.skills.flatMap(({ kind, parts }) => (kind === SkillKind.default ? parts : []));
  }

  /** An attribute as the fighter brought it into the battle. */
  own(attribute: number): number {
    return this.unit.attributes[attribute] ?? 0;
  }

  /** The share by which its gear and its states raise an attribute. */
  lift(attribute: number): number {
    let share = this.unit.lifts?.[attribute] ?? 0;
    for (const { part } of this.states) {
      if (part.does === Does.raise && part.about.includes(attribute)) share += part.value;
      if (part.does === Does.lower && part.about.includes(attribute)) share -= part.value;
    }
    return Math.max(-0.6, share);
  }

  now(attribute: number): number {
    return this.own(attribute) * (1 + this.lift(attribute));
  }

  /** 1 with all the troops that it can lead; a few do more than their number says. */
  get vigour(): number {
    return Math.sqrt(Math.min(1, this.hp / (this.own(AttrIds.TROOPS) || this.unit.trp)));
  }
}
