/*
 * Describes how a line-up for a PASSGENERAL battle is filled, checked and sent. The record brings
 * `passGeneralData`; its last line-up is offered again without the fallen, and its foes become
 * units with a total power. Losses carry over from stage to stage, so troops are read as what is
 * left and not as a full army. Sending ends in a request with the chosen heroes.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { heroById } from '#modules/fight/embattle/data/army.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { Enemy } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { help } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { total, unitsBy } from '#modules/fight/embattle/kinds/enemies.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { checkTroops } from '#modules/fight/embattle/troops/barracks.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { PassGeneralConst } from './PassGeneralConst.ts';

export interface Foe {
  readonly id: number;
  readonly isNpc: number;
  readonly lv: number;
  /** Troops that are left, and those at the start. */
  readonly b: number;
  readonly mb: number;
  /** Score. */
  readonly s: number;
  /** The wings that he wears. */
  readonly addon?: { readonly fea?: number | undefined } | undefined;
}

/**
 * Keyed by position; a position without a foe gives no unit.
 */
type Foes = Readonly<Record<number, Foe | undefined>>;

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface EmbattleRecord {
    /** The stage's enemies by position, and the player's last line-up. */
    readonly passGeneralData?: { readonly enemyMap: Foes; readonly myWJMap: Positions };
  }
}

/** Who has fallen in an earlier stage would only be refused. */
const stillStanding = (heroes: Positions = {}): Positions =>
  Object.fromEntries(Object.entries(heroes).filter(([, id]) => (heroById(id)?.bloodPer ?? 0) > 0));

/** The foes of a stage. Beaten ones still count towards the power. */
const stageOf = (foes: Foes): Enemy => ({
  units: unitsBy((position) => {
    // A beaten foe keeps his place: with `b` 0, `mb` 3000 and `s` 4000 he is a unit with
    // `isBeaten` set, and his 4000 still goes into the power.
    const foe = foes[position];
    if (!foe) return undefined;
    const { id, isNpc, addon, lv: level, b: troops, mb: most } = foe;
    return { id, isNpc: isNpc === 1, wing: addon?.fea, level, troops, most, isBeaten: troops <= 0, isSilent: true };
  }),
  power: total(Object.values(foes).map((foe) => foe?.s)),
});

addVersusKinds({
  [EmbattleType.PASSGENERAL]: {
    label: 3247,
    hides: ['troops'],
    tip: help(47),
    target: () => App.tr(3243, App.tr(1213)),
    // Without a last line-up this is empty. A hero that `heroById` does not find counts as fallen
    // and is left out too.
    lineUp: ({ passGeneralData }) => ({ heroes: stillStanding(passGeneralData?.myWJMap) }),
    picker: ViewConst.PassGeneralSelectHeroView,
    // Strictly zero, so a hero with no `bloodPer` at all is not spent.
    isSpent: ({ bloodPer }) => bloodPer === 0,
    // Compared with `false`, so that a model that is absent gives no message instead of the one
    // for no living heroes.
    noFill: () => (modelOf(ControllerConst.PassKillGeneral)?.getHasAliveHero() === false ? 3297 : undefined),
    troops(hero, position) {
      const most = hero.getTroopsMaxInArmor(position);
      // The load follows from the most troops he can lead, not from those he has left.
      return { troops: hero.getLeftBloodInArmor(position), most, carry: HeroUtils.getHeroCarry(hero, most) };
    },
    enemy: ({ passGeneralData }) => stageOf(passGeneralData?.enemyMap ?? {}),
    // The tap is noted before the troops are checked, and a `false` from either sends nothing.
    // `true` means that the request was handed on, not that it was answered.
    send(order) {
      if (!order.noteTap()) return false;
      if (!checkTroops(order)) return false;
      App.ControllerManager.applyFunc(
        ControllerConst.PassKillGeneral,
        PassGeneralConst.EXPEDITE_CHALLENGE_REQ,
        order.hids,
      );
      return true;
    },
  },
});
