import { askPrice } from '#common/alerts/askPrice.ts';
import { nameInText } from '#common/items/nameInText.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { FunctionId } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { BattleKind, Enemy, Order } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { words } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { nobody } from '#modules/fight/embattle/kinds/enemies.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { BossConst } from './BossConst.ts';
import { checkAttack } from './checkAttack.ts';

const boss = () => modelOf(ControllerConst.Boss);

const attack = (request: FunctionId<(hids: string) => void>, { hids }: Order): true => {
  App.ControllerManager.applyFunc(ControllerConst.Boss, request, hids);
  return true;
};

/** The screen stays until the player has agreed to pay for skipping the wait. */
function attackForPrice(request: FunctionId<(hids: string) => void>, order: Order): false {
  const { costId = 0, costNum = 0 } = boss() ?? {};
  askPrice({ k: costId, v: costNum }, App.tr(5914, `${formatCount(costNum)} ${nameInText(costId)}`), () => {
    order.close();
    attack(request, order);
  });
  return false;
}

/** The boss stands alone, in the middle of the front row. */
function worldBoss(groupId: number | undefined, troops = 0, wing?: number): Enemy {
  const group = groupId ? NpcConfig.getGroup(groupId) : undefined;
  if (!group) return nobody;
  const id = Number.parseInt(String(group.front), 10);
  return { units: { 2: { id, isNpc: true, wing, level: group.level, troops, isLarge: true } }, power: 0 };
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

addVersusKinds({
  [EmbattleType.BOSS]: kind(
    (order) => checkAttack(boss(), boss()?.getAtCdLeft()) && attack(BOSS_FIGHT_BOSS_REQ, order),
  ),
  [EmbattleType.NOWBOSS]: kind((order) => checkAttack(boss()) && attackForPrice(BOSS_FIGHT_CD_REQ, order)),
  [EmbattleType.MULITBOSS]: kind(
    (order) =>
      checkAttack(boss()) && ((boss()?.getMuCdLeft() ?? 0) > 0 ? attackForPrice : attack)(BOSS_FIGHT_MULTI_REQ, order),
  ),
});
