import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { FunctionId } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BossConst } from '#modules/activity/boss/BossConst.ts';
import type { Positions } from '../data/lineUps.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { BattleKind, BattleKinds, Order } from './BattleKind.ts';
import { words } from './BattleKind.ts';
import { worldBoss } from './enemies.ts';

const boss = () => modelOf(ControllerConst.Boss);

const attack = (request: FunctionId<(hids: string) => void>, { hids }: Order): true => {
  App.ControllerManager.applyFunc(ControllerConst.Boss, request, hids);
  return true;
};

/** The screen stays until the player has agreed to pay for skipping the wait. */
function attackForPrice(request: FunctionId<(hids: string) => void>, order: Order): false {
  const { costId = 0, costNum = 0 } = boss() ?? {};
  askPrice({ k: costId, v: costNum }, App.tr(5914, `${formatCount(costNum)} ${ItemConfig.getItemName(costId)}`), () => {
    order.close();
    attack(request, order);
  });
  return false;
}

const kind = (send: BattleKind['send']): BattleKind => ({
  label: 5906,
  hides: ['troops'],
  target: words(5915),
  lineUp() {
    const heroes: Positions = boss()?.hs ?? {};
    return Object.keys(heroes).length > 0 ? { heroes } : undefined;
  },
  enemy: () => worldBoss(boss()?.bid, boss()?.b, boss()?.addon?.fea),
  send,
});

const { BOSS_FIGHT_BOSS_REQ, BOSS_FIGHT_CD_REQ, BOSS_FIGHT_MULTI_REQ } = BossConst;

export const bossAttacks: BattleKinds = {
  [EmbattleType.BOSS]: kind((order) => (boss()?.getAtCdLeft() ?? 0) > 0 || attack(BOSS_FIGHT_BOSS_REQ, order)),
  [EmbattleType.NOWBOSS]: kind((order) => attackForPrice(BOSS_FIGHT_CD_REQ, order)),
  [EmbattleType.MULITBOSS]: kind((order) =>
    ((boss()?.getMuCdLeft() ?? 0) > 0 ? attackForPrice : attack)(BOSS_FIGHT_MULTI_REQ, order),
  ),
};
