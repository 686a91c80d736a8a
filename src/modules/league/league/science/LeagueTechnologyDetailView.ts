import { askPrice } from '#common/alerts/askPrice.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { product } from '#common/text/decimals.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';
import { contributionFor } from './donationRules.ts';
import { LeagueTechnologyDetailSkin } from './LeagueTechnologyDetailSkin.ts';

const [withResource, withCoins] = [0, 1] as const;
/** Milliseconds between two donations of a resource. */
const pause = 500;

/** One study, to which the player gives a resource or coins. */
export class LeagueTechnologyDetailView extends viewOf(LeagueTechnologyDetailSkin)<LeagueController> {
  private scienceId = 0;
  private donatedAt = Number.NEGATIVE_INFINITY;
  /** Reply and push both tell of a lucky donation: it is celebrated once. */
  private isCelebrated = false;
  private readonly recovery = new Ticker(this, (left) => {
    this.recoverLb.text = left > 0 ? App.tr(5062, DateUtils.formatByType(1000 * left, 1)) : '';
  });

  protected override childrenCreated(): void {
    this.dlg.setCloseNewGudie('league_tnolydetail_close_btn');
    fingerWaitsAt(this.donateBtn, 'league_donate_btn');
    this.goldBtn.on('tap', this.giveCoins, this);
    this.donateBtn.on('tap', this.giveResource, this);
    this.gainLb.icon = ItemConfig.getItemIcon(ResourceConst.LC) ?? '';
  }

  private get science(): LeagueScienceVo | undefined {
    return LeagueConfig.getLeagueScienceById(this.scienceId);
  }

  override open({ id }: LeagueScienceVo): void {
    super.open();
    this.scienceId = id;
    this.isCelebrated = false;
    this.critGp.visible = false;
    this.drawReturn();
    this.draw();
  }

  override close(): void {
    Tween.remove(this.critGp);
    this.recovery.stop();
    super.close();
  }

  override dataReloaded(): void {
    this.draw();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model !== this.controller.model) this.drawReturn();
    else if (notice === ProtoType.LEAGUE_SCIENCE_UPDATE_PUSH || notice === ProtoType.LEAGUE_SCIENCE_RECOVERDNT_RES) {
      this.draw();
      this.celebrate(this.controller.model.technologyData?.crit ?? 1);
    }
  }

  private drawReturn(): void {
    const event = modelOf(ControllerConst.DonateReturn);
    const record = event?.openState ? event.actData : undefined;
    this.returnLb.visible = record?.actState === ActState.running;
    if (record) this.returnLb.text = App.tr(1456, product(record.backNum, 100));
  }

  private draw(): void {
    const { science } = this;
    const data = this.controller.model.technologyData;
    if (!science || !data) return;
    if (science.getIsMaxLevel()) {
      App.ViewManager.open(ViewConst.LeagueTechMaxLvDetail, science);
      App.ViewManager.closeView(this);
      return;
    }
    this.dlg.title = science.name;
    this.head.show(science);
    const isOpen = LeagueConfig.isOpenGoldDonate();
    this.goldBtn.enabled = this.goldCost.visible = isOpen;
    this.lockLb.text = isOpen ? '' : App.tr(5061, LeagueConfig.getInitValue('goldOpen'));
    this.goldCost.show(ResourceConst.COIN, data.getMoneyCost());
    this.goldBtn.does = data.getMoneyCost();
    const { dntCostNum, getDonation } = LeagueConfig.getDonateInfo();
    this.cost.show(science.costType, dntCostNum);
    const more = LeagueConfig.getActive(this.controller.model.getLeagueActLv())?.donation;
    this.gainLb.text = `+${App.tr(5313, contributionFor(getDonation, more))}`;
    this.timesLb.text = App.tr(5060, data.leftDonateTimes, data.donateLimit);
    this.donateBtn.enabled = data.leftDonateTimes > 0;
    this.recovery.start(new Countdown(data.getRecoverDonateCd()));
  }

  private celebrate(multiplier: number): void {
    if (multiplier <= 1 || this.isCelebrated || !this.isShow()) return;
    this.isCelebrated = true;
    this.critLb.text = `×${multiplier}`;
    Tween.remove(this.critGp);
    assign(this.critGp, { visible: true, y: 82, alpha: 1, scale: 0.35 });
    Tween.get(this.critGp)
      .to({ scale: 1.2 }, 150)
      .to({ scale: 1 }, 100)
      .to({ y: 77 }, 400)
      .to({ alpha: 0, y: 72 }, 450);
  }

  // ---- donations ----

  private donate(type: 0 | 1): void {
    this.isCelebrated = false;
    this.applyFunc(LeagueConst.LEAGUE_SCIENCE_DONATE_REQ, this.scienceId, type);
  }

  private giveCoins(): void {
    const price = () => ({ k: ItemIds.COIN, v: this.controller.model.technologyData?.getMoneyCost() ?? 0 });
    askPrice(price, 5065, () => this.donate(withCoins));
  }

  private giveResource(): void {
    const { science } = this;
    if (!science || clock.now() - this.donatedAt < pause) return;
    this.donatedAt = clock.now();
    fingerTapped('league_donate_btn');
    if (getItemCount(science.costType) >= LeagueConfig.getDonateInfo().dntCostNum) this.donate(withResource);
    else App.ViewManager.open(ViewConst.GetResource, science.costType);
  }
}
