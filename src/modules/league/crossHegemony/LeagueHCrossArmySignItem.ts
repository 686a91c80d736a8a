import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { NumberToChinese } from '#common/text/numerals.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LeagueHState } from '../hegemony/LeagueHConst.ts';
import { LeagueHCrossConst } from './LeagueHCrossConst.ts';

const LeagueHCrossArmySignItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  image({ source: 'icon/army', at: [14, 16, 64] }),
  highTitle('nameLb', { left: 90, width: 170, leastScale: 0.8 }),
  highLine('powerLb', { left: 90, width: 170 }),
  button('withdrawBtn', { colour: 'red', label: tr(4214), at: [262, 23, 120, 50] }),
  button('armyBtn', { colour: 'blue', at: [392, 23, 120, 50] }),
);

/** One army. While lords sign up it can be changed and withdrawn, later only looked at. */
export class LeagueHCrossArmySignItem extends rowOf(LeagueHCrossArmySignItemSkin)<1 | 2> {
  protected override childrenCreated(): void {
    this.armyBtn.on('tap', this.showArmy, this);
    this.withdrawBtn.on('tap', () =>
      App.ControllerManager.applyFunc(
        ControllerConst.LeagueHCross,
        LeagueHCrossConst.COSSUPREMACY_CANCELARMY_REQ,
        this.data,
      ),
    );
  }

  private get war() {
    return modelOf(ControllerConst.LeagueHCross);
  }

  private get canSign(): boolean {
    return this.war?.s === LeagueHState.SignStart;
  }

  protected override dataChanged(): void {
    const { data: army, war, canSign } = this;
    const isSigned = !!war?.isSign(army);
    const power = (army === 1 ? war?.as1 : war?.as2) ?? 0;
    this.nameLb.text = App.tr(isSigned ? 4210 : 4211, App.tr(NumberToChinese(army)));
    this.powerLb.text = App.tr(4212, isSigned ? formatStock(power) : 0);
    this.armyBtn.label = App.tr(!canSign ? 4217 : isSigned ? 4215 : 4213);
    this.armyBtn.enabled = canSign || isSigned;
    this.withdrawBtn.visible = canSign && isSigned;
    this.nameLb.width = this.withdrawBtn.visible ? 170 : 290;
  }

  private showArmy(): void {
    const { data: army, war } = this;
    if (this.canSign)
      App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
        battleType: EmbattleType.CROSSLEAGUEHEGEMONY,
        crossLeagueType: army,
      });
    else App.ViewManager.open(ViewConst.ArmyDetail, (army === 1 ? war?.hs1 : war?.hs2) ?? []);
  }
}
