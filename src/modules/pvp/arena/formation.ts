import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { Enemy } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { help } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { unitsBy } from '#modules/fight/embattle/kinds/enemies.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { ArenaConst } from './ArenaConst.ts';

interface Rival {
  readonly rank: number;
  readonly aid: number;
  readonly name: string;
  readonly level: number;
  readonly score: number;
  isNpc(): boolean;
  getFightHeroByPos(position: number): (Fighter & ({ readonly troop: number } | HeroData)) | undefined;
}

interface Fighter {
  readonly id: number;
  readonly level: number;
  /** The wings that he wears. */
  readonly addon?: { readonly fea?: number | undefined } | undefined;
}

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface EmbattleRecord {
    /** The player's arena line-up, and whom he challenges. */
    readonly arenaData?: { readonly myba: Positions; readonly target?: Rival | undefined };
  }
}

const teamOf = (rival: Rival | undefined): Enemy => ({
  units: unitsBy((position) => {
    const fighter = rival?.getFightHeroByPos(position);
    if (!fighter) return undefined;
    const troops = 'getTroopsMax' in fighter ? fighter.getTroopsMax() : Math.floor(fighter.troop);
    return {
      id: fighter.id,
      isNpc: !!rival?.isNpc(),
      wing: fighter.addon?.fea,
      level: fighter.level,
      troops,
      isSilent: true,
    };
  }),
  power: rival?.score ?? 0,
});

addSingleKinds({
  [EmbattleType.ARENAEMBATTLE]: {
    label: 10414,
    hides: ['troops'],
    target: () => App.tr(10412, App.tr(10413)),
    tip: help(48),
    lineUp: ({ arenaData }) => ({ heroes: arenaData?.myba ?? {} }),
    button: () => ({ dot: !!modelOf(ControllerConst.Arena)?.getHasHigherScore() }),
    send({ hids }) {
      App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_SET_BATTLEARRAY_REQ, hids);
      return true;
    },
  },
});

addVersusKinds({
  [EmbattleType.ARENAFIGHT]: {
    label: 10401,
    hides: ['troops'],
    tip: help(48),
    target: ({ arenaData }) =>
      arenaData?.target
        ? App.tr(10412, App.tr(10421, escapeMarkup(arenaData.target.name), arenaData.target.level))
        : '',
    lineUp: ({ arenaData }) => ({ heroes: arenaData?.myba ?? {} }),
    enemy: ({ arenaData }) => teamOf(arenaData?.target),
    send({ record, hids }) {
      const rival = record.arenaData?.target;
      if (rival)
        App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_FIGHT_REQ, rival.rank, rival.aid, hids);
      return true;
    },
  },
});
