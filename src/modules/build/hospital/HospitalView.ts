import { getMore } from '#common/items/getMore.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import type { Cost } from '../build/tables/prices.ts';
import { bedsOf, cureCost, cureTime } from './curing.ts';
import { HospitalConst } from './HospitalConst.ts';
import type { HospitalController } from './HospitalController.ts';
import { HospitalMainSkin } from './HospitalMainSkin.ts';
import type { HospitalVo } from './HospitalVo.ts';

/** Milliseconds between two looks at what the player owns. */
const costPace = 200;
/** From one row of the wounded to the next. */
const rowPitch = 104;
const rowGap = 8;
/** What stands below the rows. */
const belowRows = 94;
/** How many kinds of troops there are. */
const kinds = 4;
/** What healing can cost. */
const resources = [ResourceConst.WOOD, ResourceConst.STONE, ResourceConst.IRON, ResourceConst.FOOD] as const;

/** Heals as many of the wounded as the player wants. */
export class HospitalView extends viewOf(HospitalMainSkin)<HospitalController> {
  /** How many of each kind shall be healed. */
  private selMap = new Map<number, number>();
  private isAll = false;
  /** The resource that is missing, and whether the player can pay to have them at once. */
  private missing: number | undefined;
  private price: Cost = { id: 0, c: 0 };
  private shownCost = '';
  /** The wounded whom the list shows. */
  private listed = '';

  protected override childrenCreated(): void {
    this.btnSel.on('tap', () => this.changeSel(!this.isAll));
    this.btnHeal.on('tap', this.heal, this);
    this.btnFinish.on('tap', this.goldFinish, this);
  }

  private get hospital(): HospitalVo {
    return modelOfCity().getBuildDataById(BuildId.HOSPITAL) as HospitalVo;
  }

  private get wounded(): (readonly [id: number, count: number])[] {
    const { hi, hc, har, had } = this.hospital;
    const { INFANTRY, SOWAR, ARCHER, ADVISER } = ResourceConst;
    const all = [
      [INFANTRY, hi],
      [SOWAR, hc],
      [ARCHER, har],
      [ADVISER, had],
    ] as const;
    return all.filter(([, count]) => count > 0);
  }

  /** Who comes here mostly has wounded: their rows are made even if there are none yet. */
  override *drawAhead(): Generator<void> {
    this.changeSel(true);
    yield;
    this.content.refreshDataSource();
    yield;
    yield* this.content.makeRowsAhead(kinds - this.wounded.length);
  }

  override open(): void {
    super.open();
    this.changeSel(true);
    App.TimerManager.doTimer(costPace, 0, this.refreshCostData, this);
  }

  override updateByModel(model: BaseModel, message?: Notice): void {
    if (model !== this.controller.model) return;
    const isTold = message === HospitalConst.WOUNDED_SOLDIER_REFRESH;
    // After a lost connection the same wounded are told again.
    if (isTold && `${this.wounded}` === this.listed) this.refreshData();
    else if (isTold || message === ProtoType.BUILD_HEAL_RES) this.changeSel(false);
  }

  /** Chooses all of the wounded, or none. */
  private changeSel(isAll: boolean): void {
    this.isAll = isAll;
    this.selMap = new Map(isAll ? this.wounded : []);
    this.btnSel.label = App.tr(isAll ? 9004 : 9001);
    this.refreshData();
  }

  private refreshData(): void {
    const { wounded, hospital } = this;
    this.listed = `${wounded}`;
    const choose = (id: number, count: number) => {
      this.selMap.set(id, count);
      this.refreshCostData();
    };
    this.content.refreshList(wounded.map(([id, count]) => ({ id, count, selNum: this.selMap.get(id) ?? 0, choose })));
    const total = wounded.reduce((sum, [, count]) => sum + count, 0);
    const beds = bedsOf(hospital);
    const isFull = total >= beds;
    this.lbCount.textFlow = StringUtils.formatTextFlow(App.tr(isFull ? 9016 : 9005, formatCount(total)));
    this.lbBeds.text = isFull ? App.tr('{0}床位已满', formatCount(beds)) : App.tr('共{0}床位', formatCount(beds));
    this.emptyGrp.visible = wounded.length === 0;
    this.btnSel.enabled = wounded.length > 0;
    const rows = Math.max(1, wounded.length);
    this.content.height = rows * rowPitch - rowGap;
    this.countGrp.bottom = belowRows + rows * rowPitch;
    this.refreshCostData();
  }

  /** What the player owns changes all the time. Only what differs is drawn anew. */
  private refreshCostData(): void {
    const sums = cureCost(this.selMap);
    const costs = resources.map((id) => [id, Math.trunc(sums.get(id) ?? 0)] as const);
    const count = [...this.selMap.values()].reduce((sum, each) => sum + each, 0);
    const time = cureTime(this.hospital, count);
    this.price = BuildConfig.getCostByTime(time);
    this.missing = costs.findLast(([id, amount]) => !ItemUtils.isItemEnough(id, amount))?.[0];
    const owned = [...resources, this.price.id].map((id) => ItemUtils.getItemCount(id));
    const shown = [time, ...costs.flat(), ...owned].join();
    if (shown === this.shownCost) return;
    this.shownCost = shown;
    // By all of the wounded: else panels would come and go with the sliders.
    const most = cureCost(new Map(this.wounded));
    this.costs.show(costs.filter(([id]) => most.get(id)));
    this.lbTime.visible = time > 0;
    this.lbTime.text = DateUtils.formatByType(1000 * time, 1);
    this.btnHeal.enabled = time > 0;
    this.btnHeal.label = count > 0 ? App.tr('治疗{0}', formatCount(count)) : App.tr(9003);
    this.finishGroup.visible = this.price.c > 0;
    this.btnFinish.enabled = this.price.c > 0;
    this.ybImg.source = ItemConfig.getItemIcon(this.price.id);
    this.lbyb.text = formatCount(this.price.c);
    this.lbyb.look = this.canPay ? 'night b gilt' : 'night b bad';
  }

  private get canPay(): boolean {
    return ItemUtils.isItemEnough(this.price.id, this.price.c);
  }

  private heal(): void {
    this.send(1);
  }

  private goldFinish(): void {
    if (this.canPay) this.send(2);
    else App.ViewManager.open(ViewConst.CurrencyConversion);
  }

  private send(kind: 1 | 2): void {
    if (this.missing !== undefined) {
      getMore(this.missing);
      say(9009, ItemConfig.getItemName(this.missing));
      return;
    }
    const chosen = [...this.selMap].filter(([, count]) => count > 0).sort(([a], [b]) => a - b);
    this.applyFunc(HospitalConst.BUILD_HEAL_REQ, chosen.map((pair) => `${pair.join(':')};`).join(''), kind);
  }

  override close(): void {
    super.close();
    this.selMap = new Map();
    this.shownCost = '';
    this.content.refreshList([]);
  }
}
