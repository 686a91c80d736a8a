import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BattleArrayType } from '#modules/hero/hero/HeroConst.ts';
import type { Formation } from '../data/Formation.ts';
import { pairsText } from '../data/lineUps.ts';
import { saveLineUp } from '../data/savedLineUps.ts';
import type { Order } from '../kinds/BattleKind.ts';

/** The send button's checks that all battles share. Those of each battle, and its request, are its `send` in `kinds/`. */
export class Sender {
  private lastClickTime = Number.NEGATIVE_INFINITY;

  constructor(private readonly closeScreen: () => void) {}

  send(formation: Formation, enemyPower: number): void {
    const { kind, placed, costFood = 0 } = formation;
    if (kind.refuses?.()) return;
    if (placed.length === 0) say(kind.noHeroes ?? 3256);
    else if (!ItemUtils.isItemEnough(ItemIds.GRASS, costFood)) {
      say(3241);
      App.ViewManager.open(ViewConst.GetResource, ResourceConst.FOOD);
    } else if (kind.send(this.orderOf(formation, enemyPower))) this.closeScreen();
  }

  private orderOf({ data, kind, record, placed, pairs, myPower }: Formation, enemyPower: number): Order {
    const { isMakeshift } = data;
    const slots = data.getGoHeroIdsStr();
    return {
      record,
      placed,
      pairs,
      myPower,
      enemyPower,
      hids: data.getGoHeroStr(),
      htrp: data.getFillTroopsStr(),
      chosenTrp: pairsText(data.getChosenTroops()),
      moveTime: kind.clock?.(record) ?? 0,
      saveCommonBattleArray: () => isMakeshift || saveLineUp(BattleArrayType.common, '', slots),
      close: this.closeScreen,
      noteTap: () => this.noteTap(),
    };
  }

  private noteTap(): boolean {
    if (clock.now() - this.lastClickTime < 1000) return false;
    this.lastClickTime = clock.now();
    return true;
  }
}
