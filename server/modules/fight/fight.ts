import { FightType } from '#modules/fight/fight/FightConst.ts';
import { chief, enemy, heroAsEnemy, heroId } from '#resource/tables/src/ids/index.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { fight } from './battle/fight.ts';
import { madeUpArmy } from './battle/lineUps.ts';

const lineUp = (ids: readonly number[]) => ids.map((id, at) => `${at + 1}:${id}`).join(';');

/** The tutorial's words (`guide_start`) are written for these heroes, and for Lü Bu at position 5. */
const coalition = lineUp(['guanYu', 'zhaoYun', 'zhangFei', 'huangZhong', 'zhugeLiang', 'caiYan'].map(heroId));
const [riders, archers] = [enemy('xiliang', 'cavalry'), enemy('xiliang', 'archers')];
const tyrant = lineUp([riders, chief('xiliang'), riders, archers, heroAsEnemy(heroId('luBu')), archers]);

/** The battles that belong to no mode. Every other module calls `battle/fight.ts` itself. */
export const battles: GameModule = {
  requests: handlers({
    GET_RPT_REQ({ realm, tables, record }, { as, ds }) {
      const level = Math.max(30, record.lv);
      return { rpt: fight(realm, madeUpArmy(tables, as, level), madeUpArmy(tables, ds, level)).report };
    },
    AVATAR_GUIDEFIGHT_REQ({ realm, tables, record }) {
      const own = madeUpArmy(tables, coalition, 60, { id: record.id, name: record.n, head: record.icon });
      // So that each one has his say before the battle is over.
      const units = own.units.map((unit) => ({ ...unit, anger: 50 }));
      const options = { type: FightType.Guide, seed: 1, isScripted: true };
      return { rpt: fight(realm, { ...own, units }, madeUpArmy(tables, tyrant, 66), options).report };
    },
  }),
};
