import { askPrice } from '#common/alerts/askPrice.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';
import type { CentralPlainsArmyVo } from '../CentralPlainsArmyVo.ts';
import { CentralPlainsConfig } from '../CentralPlainsConfig.ts';
import { CentralPlainsArmyState, CentralPlainsConst, CentralPlainsPoint } from '../CentralPlainsConst.ts';
import { CentralPlainsArmySelect } from './CentralPlainsArmySelect.ts';

const { wait, shou, death } = CentralPlainsArmyState;
const { up, mid, down, home } = CentralPlainsPoint;

/** Where armies can go from each point. */
const ways: Readonly<Record<number, readonly number[]>> = {
  [home]: [up, mid, down],
  [mid]: [up, down],
  [up]: [mid],
  [down]: [mid],
};

const CentralPlainsArmyDetailSkin = skin(
  { width: 524, height: 152 },
  rowPanel({}),
  heroIcon('headIcon', { at: [12, 12, 84, 84], touchEnabled: false }),
  label('titleLb', { at: [108, 10, 180, 30], look: 'b' }),
  label('powerLb', { at: [292, 10, 216, 30], look: 's muted r' }),
  progressBar('troopsBar', { at: [108, 44, 270, 24], colour: 'lake', slideDuration: 0 }),
  label('stateLb', { at: [108, 72, 270, 28], look: 's' }),
  image('breakImg', { source: 'v1_img_cz_gongji_png', at: [336, 70, 36, 36], visible: false }),
  iconLabel('priceLb', { at: [392, 64, 120, 28], icon: 'icon/coin', iconSize: 24, align: 'center', look: 's b' }),
  button('detailBtn', { colour: 'blue', label: tr(3119), at: [12, 100, 120, 44] }),
  button('goBtn', { colour: 'jade', at: [392, 94, 120, 50] }),
);

/** One of the player's armies at a place: how it is, and what it can do now. */
export class CentralPlainsArmyDetail extends rowOf(CentralPlainsArmyDetailSkin)<number> {
  private readonly seconds = new SecondTick(this, () => this.showRest());

  protected override childrenCreated(): void {
    this.detailBtn.on('tap', () => App.ViewManager.open(ViewConst.ArmyDetail, { hm: this.army?.hm ?? {} }));
    this.goBtn.on('tap', this.act, this);
  }

  private get model() {
    return modelOf(ControllerConst.CentralPlains);
  }

  private get army(): CentralPlainsArmyVo | undefined {
    return this.model?.playerArmys[this.data];
  }

  /** Seconds until the army can fight again. */
  private get rest(): number {
    const { army, model } = this;
    return (army && model?.getCdByKey(army.cd, army.uid)) ?? 0;
  }

  protected override dataChanged(): void {
    const { army, model } = this;
    if (!army) return;
    const { s, sc, hm = {}, p } = army;
    const heroes = Object.values(hm);
    const [first] = heroes;
    if (first) this.headIcon.update({ id: first.i, star: first.s, level: first.l }, true);
    this.titleLb.text = App.tr(20803, this.data);
    this.powerLb.text = App.tr(20804, formatStock(sc));
    const troops = heroes.reduce((sum, { t }) => sum + t, 0);
    const left = troops - heroes.reduce((sum, { dt }) => sum + dt, 0);
    assign(this.troopsBar, { maximum: Math.max(1, troops), value: left, label: formatStock(left) });

    const isFree = s !== shou || !!model?.ktwObj[p];
    this.goBtn.enabled = s === death || s === wait || (s === shou && isFree);
    this.goBtn.label = App.tr(s === death ? 20834 : s === shou ? 20836 : 20835);
    this.breakImg.visible = s === shou && isFree;
    this.priceLb.visible = s === death;
    if (s === death) this.seconds.start();
    else {
      this.seconds.stop();
      this.stateLb.text = s === wait ? App.tr(20806) : s === shou ? App.tr(20808) : '';
    }
  }

  private showRest(): void {
    this.stateLb.markup = App.tr(20807, App.tr(1419, DateUtils.formatByType(1000 * this.rest, 3)));
    this.priceLb.text = CentralPlainsConfig.getReviveCost(this.rest);
    if (this.rest <= 0) this.seconds.stop();
  }

  private act(): void {
    const { army, data } = this;
    if (!army) return;
    if (army.s === death) this.revive();
    else {
      const dataList = (ways[army.p] ?? []).map((point) => [point, data] as const);
      App.ViewManager.close(ViewConst.CentralPlainsPopupView);
      App.ViewManager.open(ViewConst.CentralPlainsPopupView, {
        titleLab: App.tr(20809),
        render: CentralPlainsArmySelect,
        dataList,
      });
    }
  }

  private revive(): void {
    const price = { k: ResourceConst.COIN, v: CentralPlainsConfig.getReviveCost(this.rest) };
    const army = this.data;
    askPrice(price, 20832, () =>
      App.ControllerManager.applyFunc(ControllerConst.CentralPlains, CentralPlainsConst.PLAINS_RESURRECTION_REQ, army),
    );
  }
}
