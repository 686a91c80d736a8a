import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { help } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { KingBattleUtils } from '../KingBattleUtils.ts';
import { Duel } from './Duel.ts';

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface EmbattleRecord {
    readonly kingBattleData?: Positions;
  }
}

const isSent = (): boolean => !!modelOf(ControllerConst.KingBattle)?.isHadArray;

addVersusKinds({
  [EmbattleType.KINGBATTLE]: {
    label: 3295,
    hides: ['troops', 'presets'],
    tip: () => (isSent() ? App.tr('阵容已提交，等待开战') : help(69)()),
    lineUp: ({ kingBattleData = {} }) => ({ heroes: kingBattleData }),
    lentHero: (id) => KingBattleUtils.getBattleHero(id),
    isFixed: isSent,
    troops: (hero) => ({ troops: hero.getTroopsMax(), most: hero.getTroopsMax(), carry: 0 }),
    lead: (screen) => new Duel(screen),
    // `Duel` sends by its own button.
    send: () => false,
  },
});
