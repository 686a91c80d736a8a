import { askPrice } from '#common/alerts/askPrice.ts';
import type { BaseButton } from '#common/buttons/BaseButton.ts';
import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { hintAt } from '../../conditions/hintAt.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildController, BuildMode } from '../BuildController.ts';
import { ConditionKind } from '../ConditionKind.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import type { Condition } from '../records/Condition.ts';
import { modelOfCity, present } from '../records/modelOfCity.ts';
import { isMet } from '../records/upgrade.ts';
import { getBuildShowDataByCell, portraitOf } from '../showData.ts';
import { paintingOf } from '../standing.ts';
import { BuildUpgradeSkin } from './BuildUpgradeSkin.ts';
import { checkBuilders, checkConditions, markConditions, timeAndPrice } from './upgradeRules.ts';

/** Notice of the channel that tells when a building is finished. */
const finishNotice = 13;
/** Rows of conditions, from one to the next. */
const [rowPitch, rowGap] = [72, 8];
/** What stands above and below the contents: with price, time and buttons, and without them. */
const [aroundInfo, aroundFullInfo] = [56 + 154, 56 + 100];
/** Room above and below the window on a low stage. */
const margin = 70;

/** Builds something, or raises it by one level. */
export class BuildUpgradeView extends viewOf(BuildUpgradeSkin)<BuildController> {
  protected override _resGroup = 'release_buildupgrade';
  private buildData: BuildVo | undefined;
  /** When the player has opened or touched it last, by the clock. */
  private usedAt = 0;
  private mode: BuildMode = 'levelup';
  private conditions: readonly Condition[] = [];

  protected override childrenCreated(): void {
    this.fullDlg.setCloseHandler(() => this.onClickClose());
    this.bind(this.finishBtn, this.finishAtOnce);
    this.bind(this.createBtn, this.createBuild);
    this.bind(this.upgradeBtn, this.upgradeBuild);
    this.on('resize', () => this.buildData && this.fitWindow());
    this.on('touchBegin', this.noteUse, this);
  }

  /** Also a grey button tells why it is grey. */
  private bind(button: BaseButton, handler: () => void): void {
    button.on('tap', handler, this).on('tapDisabled', handler, this);
  }

  /** As it shows the Palace, which all others wait for. */
  override *drawAhead(): Generator<void> {
    const palace = modelOfCity().getBuildDataById(BuildId.PALACE);
    if (!palace) return;
    this.conditions = palace.getUpgradeConditions();
    this.createBtn.visible = false;
    this.showPicture(palace);
    this.showGains(palace);
    this.showPrice(palace);
    yield;
    this.showConditions();
    this.conditionList.refreshDataSource();
    this.fitWindow();
    yield;
  }

  override open(building: BuildVo, mode: BuildMode): void {
    super.open();
    this.noteUse();
    this.buildData = building;
    this.mode = mode;
    this.fullDlg.title = App.tr(mode === 'create' ? 1304 : 1305, building.name);
    this.createBtn.visible = mode === 'create';
    this.upgradeBtn.visible = mode !== 'create';
    WxUtils.createWxSubscribe(this.wxNoticeGp, finishNotice);
    App.ViewManager.closeScenceUi(this);
    this.updateView();
  }

  private noteUse(): void {
    this.usedAt = clock.now();
  }

  /** Whether the player has gone on with it since that moment, or is being asked about it. */
  isInUse(since: number): boolean {
    return this.usedAt > since || App.ViewManager.isOpen(ViewConst.CommonAlert);
  }

  getCurBuildData(): BuildVo | undefined {
    return this.buildData;
  }

  /** What a level takes also depends on the lord, his VIP level and his buffs. */
  override updateByModel(): void {
    this.updateView();
  }

  // ---- what it shows ----

  private updateView(): void {
    if (!this.buildData) return;
    const building = present(this.buildData);
    this.buildData = building;
    this.conditions = building.getUpgradeConditions();
    this.currentState = this.hasNextLevel() ? '' : 'highest';
    this.showPicture(building);
    if (noteLevel(this, building.location, building.level)) lightUp(this.nowGrp, 'building');
    this.showGains(building);
    this.showPrice(building);
    this.guideDeal();
    this.showConditions();
    this.upgradeButtons();
    this.fitWindow();
  }

  /** Both buildings only where the next level looks different: the new one stands in front. */
  private showPicture(building: BuildVo): void {
    const { id, level } = building;
    const hasNext = this.hasNextLevel();
    const [now, next] = [level, level + 1].map((each) => portraitOf(building, Math.max(1, each)));
    const grows = hasNext && level > 0 && now !== next;
    this.paintingImg.source = paintingOf(id);
    this.nowImg.source = now;
    this.nowImg.width = grows ? 130 : 252;
    for (const part of [this.becomesImg, this.nextImg]) part.visible = grows;
    this.nextImg.source = grows ? next : '';
    // The city has pictures of its own of what is large: the new one must be there when the work is done.
    if (grows) void resources.loadAhead(getBuildShowDataByCell({ ...building, level: level + 1 })?.buildImg ?? '');
    // A second tap would buy the next level, too, where the lord wants no questions.
    this.nowLvLb.text = this.finishBtn.does = App.tr(1350, level);
    this.nowLvLb.look = hasNext ? 'b muted' : 'h';
    this.nowLvLb.visible = level > 0;
    this.toLevelImg.visible = hasNext && level > 0;
    this.nextLvLb.text = level > 0 ? level + 1 : App.tr(1350, 1);
    this.nextLvLb.visible = hasNext;
  }

  /** What the next level gives; for what has no numbers its description, for the Palace what it opens. */
  private showGains(building: BuildVo): void {
    const { level } = building;
    const rises = this.hasNextLevel() && this.mode !== 'create';
    const hasNumbers = rises && building.id !== BuildId.PALACE && building.isShowDetailData();
    const next = hasNumbers ? building.getBuildInfoByIntroduction(level + 1) : [];
    const current = hasNumbers ? building.getBuildInfoByIntroduction(level) : [];
    this.gainList.visible = hasNumbers;
    this.gainList.data = current.flatMap(({ value: now = 0 }, at) => {
      const { key = '', value: val } = next[at] ?? {};
      return val === undefined ? [] : { key, now, val };
    });
    const opened = rises && building.id === BuildId.PALACE ? BuildConfig.getBuildDataByLv(level + 1)?.open : '';
    this.showOpened(opened ?? '');
    this.descLb.visible = !hasNumbers && !opened;
    this.descLb.textFlow = StringUtils.formatTextFlow(building.desc);
  }

  /** The last line tells how far all other buildings may follow, those before it what is new. */
  private showOpened(text: string): void {
    const lines = text.split('\n');
    this.openGrp.visible = text !== '';
    this.reachLb.textFlow = StringUtils.formatTextFlow(lines.pop() ?? '');
    this.openLb.textFlow = StringUtils.formatTextFlow(lines.join('\n'));
    if (this.openLb.parent) this.openLb.parent.visible = lines.length > 0;
  }

  private showPrice(building: BuildVo): void {
    const { time, isFree, price } = timeAndPrice(building);
    this.timeLb.text = App.tr(1331, DateUtils.formatByType(1000 * time, 1));
    this.costImg.source = ItemConfig.getItemIcon(price.id);
    this.costImg.visible = !isFree;
    const text = ItemUtils.isItemEnough(price.id, price.c) ? 1332 : 1333;
    this.costLb.textFlow = StringUtils.formatTextFlow(isFree ? App.tr(1330) : App.tr(text, formatCount(price.c)));
  }

  /** Costs stand side by side below the other conditions. */
  private showConditions(): void {
    const costs = this.conditions.flatMap((each) => (each.kind === ConditionKind.RESCOST ? each : []));
    const others = this.conditions.filter(({ kind }) => kind !== ConditionKind.RESCOST);
    const growing = others.find((each) => each.kind === ConditionKind.BUILDLV && !isMet(each));
    if (growing) growing.newguide = 'build_nolvup_btn';
    this.conditionList.refreshList(others);
    this.conditionList.visible = others.length > 0;
    this.costs.show(costs.map(({ id, num }) => [id, Math.ceil(num)]));
    this.costs.visible = costs.length > 0;
    for (const [index, each] of costs.entries()) hintAt(this.costs.children[index] as Part, each);
  }

  /** The window is as high as its contents; where the stage is low, many conditions scroll. */
  private fitWindow(): void {
    const { conditionList, infoGrp } = this;
    const wished = conditionList.listData.length * rowPitch - rowGap;
    conditionList.height = wished;
    const around = this.hasNextLevel() ? aroundInfo : aroundFullInfo;
    const excess = infoGrp.height + around + margin - this.height;
    if (excess > 0) conditionList.height = Math.max(rowPitch * 1.5, wished - excess);
    this.fullDlg.dlgHeight = infoGrp.height + around;
  }

  /** Grey where something is missing; they still take taps, which tell what. */
  private upgradeButtons(): void {
    const isReady = this.hasNextLevel() && this.conditions.every(isMet);
    const hasBuilder = this.controller.model.getHasFreeWorkingQueue();
    this.finishBtn.enabled = isReady;
    for (const button of [this.createBtn, this.upgradeBtn]) button.enabled = isReady && hasBuilder;
  }

  /** What the tutorial calls the button that begins the work. */
  private get beginFinger() {
    return this.mode === 'create' ? 'build_create_btn' : 'build_lvup_btn';
  }

  /**
   * The tutorial points at the buttons only while nothing holds the player up; else at what does. Nobody is led to wait for
   * what he can have at once for nothing.
   */
  private guideDeal(): void {
    if (App.ViewManager.currOpenNum('UI_Main') > 1 || !this.buildData) return;
    const leads = markConditions(this.conditions);
    const isInstant = timeAndPrice(this.buildData).isFree;
    fingerWaitsAt(this.upgradeBtn, leads && !isInstant && 'build_lvup_btn');
    fingerWaitsAt(this.createBtn, leads && !isInstant && 'build_create_btn');
    fingerWaitsAt(this.finishBtn, leads && 'build_immediate_btn', leads && isInstant && this.beginFinger);
  }

  // ---- what it does ----

  /** The highest level has no row behind it. */
  private hasNextLevel(): boolean {
    return BuildConfig.getBuildDataByLv((this.buildData?.level ?? 0) + 1) !== undefined;
  }

  private createBuild(): void {
    this.startWorking(false);
    fingerTapped('build_create_btn');
  }

  /** Upgrades the building, but not while the reply to an upgrade is still due. */
  private upgradeBuild(): void {
    if (this.controller.model.switch !== 1) return;
    this.startWorking(false);
    fingerTapped('build_lvup_btn');
    App.SoundManager?.playEffect(SoundConst.build_start);
  }

  private finishAtOnce(): void {
    const { buildData: building } = this;
    if (!building || this.controller.model.switch !== 1) return;
    if (timeAndPrice(building).isFree) {
      const isLed = App.NewGuideManager?.getFingerId() === GuideConst[this.beginFinger];
      this.startWorking(true, !isLed);
      fingerTapped(this.beginFinger);
    } else {
      const question = this.mode === 'create' ? 1380 : 1381;
      // The view may show another building by the time the player has answered.
      const finish = () => present(building) === this.buildData && this.startWorking(true);
      const price = () => {
        const { id: k, c: v } = timeAndPrice(present(building)).price;
        return { k, v };
      };
      askPrice(price, question, finish);
    }
    fingerTapped('build_immediate_btn');
  }

  /** `staysOpen`: the player may want to buy the level after this one too. */
  private startWorking(isInstant: boolean, staysOpen = isInstant): void {
    const { buildData: building, mode } = this;
    if (!building || !this.hasNextLevel()) return;
    if (!isInstant && !checkBuilders()) return;
    if (!checkConditions(this.conditions)) return;
    const { id, location, level, maxLevel } = building;
    if (mode === 'create') this.applyFunc(BuildConst.BUILD_BUILDBEGIN_REQ, id, location, isInstant ? 2 : 1);
    else this.applyFunc(BuildConst.BUILD_UPGRADEBEGIN_REQ, location, isInstant ? 2 : 1);
    const goesOn = staysOpen && mode !== 'create' && level + 1 < maxLevel;
    if (!goesOn) this.onClickClose(true, false);
  }

  /** Leads back to the city. The tutorial forgets its step, unless it is about what the player has just done. */
  onClickClose(isAnimated = true, resetsGuide = true): void {
    if (resetsGuide) App.NewGuideManager?.setCurrStepId();
    this.controller.closeBuildUpgradeView(this.buildData, isAnimated);
  }

  override close(): void {
    super.close();
    this.buildData = undefined;
    this.conditions = [];
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
    for (const view of [ViewConst.HomeHead, ViewConst.HomeBottom]) App.ViewManager.getOpenView(view)?.setVisible(true);
    this.controller.releaseCity();
  }
}
