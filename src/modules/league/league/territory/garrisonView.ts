import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { LeagueFortGrassionItem } from './LeagueFortGrassionItem.ts';
import type { SiteArmy } from './TroopList.ts';
import { troopsView } from './troopsView.ts';

/** How many armies may work on a building, or guard it. */
const getArmyNum = (): number =>
  Math.trunc(Number(LeagueConfig.getInitValue('buildNum'))) +
  (modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(EffectTypeIds.LeagueBuildPlayer) ?? 0);

interface Kind {
  /** The formation in which an army sets out for there. */
  readonly battleType: EmbattleType;
  /** Text ids of the button that sends it, and of the free places. */
  readonly send: number;
  readonly free: number;
  /** Armies of other alliances are listed, too, but take no place. */
  readonly hasFoes?: boolean;
}

/** The base of the windows of a building in its scaffold and of a fort, where a limited number of armies has room. */
export function garrisonView({ battleType, send, free, hasFoes = false }: Kind) {
  return class GarrisonView extends troopsView(LeagueFortGrassionItem, hasFoes) {
    private armyNum = 0;

    override open(dot: ViewDotMsg): void {
      this.armyNum = getArmyNum();
      super.open(dot);
      this.joinBtn.label = App.tr(send);
    }

    protected load(dot: ViewDotMsg): void {
      this.applyFunc(LeagueConst.LEAGUE_BUILD_LOOK_TROOP_REQ, dot.getAllianceId() ?? 0, dot.getLeagueBuildId() ?? 0);
    }

    private get armies(): readonly SiteArmy[] {
      return this.troops?.grassionTaskList ?? [];
    }

    private get currArmyNum(): number {
      return hasFoes ? this.armies.filter((army) => army.getIsMyLeague()).length : this.armies.length;
    }

    protected updateItemList(): void {
      const { armies, currArmyNum, armyNum } = this;
      const room = armyNum - currArmyNum;
      this.armyLb.text = App.tr(5186, currArmyNum, armyNum);
      this.joinBtn.grey = room <= 0;
      const places = room > 0 ? [{ free: room, words: App.tr(free, room) }] : [];
      this.showRows([...armies.map((army) => ({ army })), ...places]);
    }

    protected override join(dot: ViewDotMsg): void {
      if (this.currArmyNum >= this.armyNum) say(5214);
      else this.openFormation(battleType, dot);
    }
  };
}
