import { askPrice } from '#common/alerts/askPrice.ts';
import { fingerAt } from '#common/guide.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import type { ButtonColour } from '#engine/controls/Button.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { LeagueTreasureTab } from '#framework/ids/LeagueTreasureTab.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { LeagueConfig } from '../league/LeagueConfig.ts';
import { LeagueTreasureConst } from './LeagueTreasureConst.ts';
import type { LeagueTreasureVo } from './LeagueTreasureVo.ts';
import { TreasureRenderSkin } from './TreasureRenderSkin.ts';
import { digCost, speedUpCost, statOf, TreasureStat } from './TreasureStat.ts';
import type { TreasureVo } from './TreasureVo.ts';

interface TreasureEntry {
  readonly tvo: TreasureVo;
  /** The tab that it stands in. */
  readonly type: LeagueTreasureTab;
}

const Stat = TreasureStat;

const buttons: Readonly<Partial<Record<TreasureStat, readonly [label: number, colour: ButtonColour]>>> = {
  [Stat.freeDig]: [20008, 'jade'],
  [Stat.costDig]: [20009, 'blue'],
  [Stat.askHelp]: [20013, 'jade'],
  [Stat.alradyAskHelp]: [20013, 'jade'],
  [Stat.notTake]: [20014, 'jade'],
  [Stat.canTake]: [20014, 'jade'],
  [Stat.speedUp]: [20016, 'blue'],
  [Stat.canHelp]: [20017, 'jade'],
};

/** The tutorial's finger at the first row's button. */
const fingers: Readonly<Record<LeagueTreasureTab, Finger>> = {
  [LeagueTreasureTab.lists]: 'league_dig_btn',
  [LeagueTreasureTab.mines]: 'leaguetreasure_askone_btn',
  [LeagueTreasureTab.helps]: 'leaguetreasure_helpone_btn',
};

const treasures = (): LeagueTreasureVo => modelOf(ControllerConst.LeagueTreasure)?.getVo() as LeagueTreasureVo;

/** The player pays for this very treasure, whatever the row shows by the time he has answered. */
const pay = (question: number, cost: () => number, handler: () => unknown): void =>
  askPrice(() => ({ k: ItemIds.COIN, v: cost() }), question, handler);

/** A treasure: what lies in it, whose it is, and what the player can do with it. */
export class TreasureRenderer extends rowOf(TreasureRenderSkin)<TreasureEntry> {
  private stat: TreasureStat = Stat.none;
  private readonly time = new Ticker(
    this,
    () => this.drawTip(),
    () => this.drawAction(),
  );

  protected override childrenCreated(): void {
    this.costLb.icon = ItemConfig.getItemIcon(ResourceConst.COIN) ?? '';
    this.actionBtn.on('tap', this.act, this);
  }

  protected override dataChanged(): void {
    const { tvo, type } = this.data;
    const row = LeagueConfig.treasure[tvo.tid];
    const isOfOther = type === LeagueTreasureTab.helps;
    this.name = `treasure${tvo.tsid}`;
    this.boxSlot.visible = !isOfOther;
    this.ownerGp.visible = isOfOther;
    if (isOfOther) this.drawOwner(tvo);
    this.boxSlot.rank = (row?.quality ?? 1) - 1;
    this.boxSlot.icon = row?.icon ?? '';
    this.nameLb.textFlow = [{ text: row?.name ?? '', colour: nameColour(undefined, row?.quality, true) }];
    this.items.show(ItemConfig.getDropById(row?.dropid ?? 0).map(({ id: k, c: v }) => ({ k, v })));
    const isHelped = type === LeagueTreasureTab.mines && tvo.helpName;
    this.helperLb.text = isHelped ? App.tr(20011, tvo.helpName) : '';
    fingerAt(this.actionBtn, this.index === 0 && fingers[type]);
    this.drawAction();
  }

  private drawOwner({ isNpc, id, icon, wig, vipLv, pname }: TreasureVo): void {
    if (isNpc) this.ownerIcon.setNpcIconByNpcID(id);
    else this.ownerIcon.update(icon, wig, IconViewType.ROLE, false, vipLv);
    this.ownerLb.text = isNpc ? (NpcConfig.getGroup(id)?.name ?? '') : pname;
  }

  private drawAction(): void {
    const { tvo, type } = this.data;
    const all = treasures();
    this.stat = statOf(tvo, type, all);
    const [label, colour] = buttons[this.stat] ?? [20014, 'jade'];
    assign(this.actionBtn, { label: App.tr(label), colour, dot: this.stat === Stat.freeDig });
    const isWaiting = this.stat === Stat.alradyAskHelp || this.stat === Stat.notTake;
    this.actionBtn.enabled = !isWaiting && (type !== LeagueTreasureTab.lists || all.digCount > 0);
    const isAsking = this.stat === Stat.askHelp || this.stat === Stat.alradyAskHelp;
    const isOpening = this.stat === Stat.notTake || this.stat === Stat.speedUp;
    this.time.start(isAsking ? tvo.gone : isOpening ? tvo.take : undefined);
    this.drawTip();
  }

  private drawTip(): void {
    const { tvo } = this.data;
    const hours = () => App.tr(20010, (LeagueConfig.treasure[tvo.tid]?.opentime ?? 0) / 3600);
    const lost = () => App.tr(20012, DateUtils.formatByType(1000 * tvo.goneCd, 1));
    const opening = () => App.tr(20015, DateUtils.formatByType(1000 * tvo.takeCd, 1));
    const tips: Readonly<Partial<Record<TreasureStat, () => string>>> = {
      [Stat.freeDig]: hours,
      [Stat.costDig]: hours,
      [Stat.canHelp]: hours,
      [Stat.askHelp]: lost,
      [Stat.alradyAskHelp]: lost,
      [Stat.notTake]: opening,
      [Stat.speedUp]: opening,
    };
    this.tipLb.text = tips[this.stat]?.() ?? '';
    const cost = this.stat === Stat.costDig ? digCost(treasures()) : this.stat === Stat.speedUp && speedUpCost(tvo);
    this.costLb.visible = cost !== false;
    if (cost !== false) this.costLb.text = formatCount(cost);
  }

  private act(): void {
    const { tvo } = this.data;
    const { tsid } = tvo;
    const { TREASURE_DIG_REQ, TREASURE_SPEEDUP_REQ, ...ids } = LeagueTreasureConst;
    const ask = App.ControllerManager.applyFunc.bind(App.ControllerManager, ControllerConst.LeagueTreasure);
    if (this.stat === Stat.freeDig) ask(TREASURE_DIG_REQ, 0, tsid);
    else if (this.stat === Stat.costDig)
      pay(
        20023,
        () => digCost(treasures()),
        () => ask(TREASURE_DIG_REQ, 1, tsid),
      );
    else if (this.stat === Stat.askHelp) ask(ids.TREASURE_ASKHELP_REQ, tsid);
    else if (this.stat === Stat.canTake) ask(ids.TREASURE_TAKE_REQ, tsid);
    else if (this.stat === Stat.canHelp) ask(ids.TREASURE_HELP_REQ, tsid);
    else if (this.stat === Stat.speedUp)
      pay(
        20024,
        () => speedUpCost(tvo),
        () => ask(TREASURE_SPEEDUP_REQ, tsid),
      );
  }
}
