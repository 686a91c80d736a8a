import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SevenDayConst, SevenDayState, SevenTaskType } from './SevenDayConst.ts';
import { SevenDaySkin } from './SevenDaySkin.ts';
import type { SevenDayVo } from './SevenDayVo.ts';
import { SevenItem } from './SevenItem.ts';

const light = 'plix_bxtx_7rfh_001';
const types = Object.values(SevenTaskType);

const record = () => modelOf(ControllerConst.SevenDay)?.actData;

/** The page of the event. */
export class SevenDayView extends viewOf(SevenDaySkin) {
  protected override _resGroup = 'release_10008';
  private readonly days: SevenItem[] = [];
  private day = 0;
  private isShining = false;
  private readonly boxClock = new Ticker(
    this,
    () => this.showBox(),
    () => this.updateByModel(),
  );

  protected override childrenCreated(): void {
    this.boxBtn.on('tap', this.tapBox, this);
    this.tabs.onSelectHandler = (type) => this.chooseTab(type);
  }

  /** The days stand at even distances on the bar; a single one at its start. */
  private makeDays(count: number): void {
    const step = count > 1 ? Number(this.dayBar.width) / (count - 1) : 0;
    while (this.days.length < count) {
      const day = this.days.length + 1;
      const item = assign(new SevenItem(), { x: (day - 1) * step - 28, y: -28 });
      this.days.push(this.dayGrp.add(item).on('tap', () => this.chooseDay(day)));
    }
    this.dayBar.maximum = Math.max(1, count - 1);
  }

  /** All but the chest. */
  override *drawAhead(): Generator<void> {
    const event = record();
    if (!event?.od) return;
    this.makeDays(event.ad);
    this.showDay(event, 1, SevenTaskType.Sign);
    this.head.show(event);
    this.showDays(event);
    yield;
    yield* this.listGrp.fillAhead(this.tasks);
  }

  override open(): void {
    super.open();
    const event = record();
    this.makeDays(event?.ad ?? 0);
    this.day = 0;
    this.tabs.openSeclect(SevenTaskType.Sign);
    this.chooseDay(1);
    if (this.day === 0) this.updateByModel();
  }

  private chooseTab(type: number): void {
    if (type === this.tabs.getCurView()) return;
    this.tabs.openSeclect(type);
    this.showTasks();
    this.listGrp.scrollToTop();
  }

  private chooseDay(day: number): void {
    const event = record();
    if (!event || day === this.day) return;
    if (day > event.od) {
      say(5611, day);
      return;
    }
    this.showDay(event, day, this.tabs.getCurView());
    this.updateByModel();
    this.listGrp.scrollToTop();
  }

  private showDay(event: SevenDayVo, day: number, type: number): void {
    this.day = day;
    this.tabs.names = event.getNamesByDay(day, types);
    this.tabs.openSeclect(type);
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    const dateOf = (moment = 0) => DateUtils.formatByType(moment, 2, 2);
    this.head.show(event);
    this.timeLb.text = App.tr(5602, dateOf(event.st), dateOf(event.et));
    // What is reached later brings its reward, but nothing for the chest.
    this.countLb.text = App.tr(event.isOver ? 5612 : 5606, event.bn, event.maxBox);
    this.chestLb.text = App.tr(event.isOver ? 5614 : 5610);
    this.boxClock.start(new Countdown(event.getActivityLeftCD()));
    this.showDays(event);
    this.showTasks();
  }

  private showDays(event: SevenDayVo): void {
    this.dayBar.value = Math.min(event.od, event.ad) - 1;
    for (const [at, item] of this.days.entries()) {
      const isOpen = at < event.od;
      const state = at + 1 === this.day ? SevenDayState.Selected : isOpen ? SevenDayState.Not : SevenDayState.Lock;
      item.show(at + 1, state, isOpen ? event.getRedNumByDay(at + 1) : 0);
    }
  }

  /** The tasks of the chosen day and tab. */
  private get tasks() {
    const tasks = record()?.getTasks(this.day, this.tabs.getCurView() as SevenTaskType) ?? [];
    return tasks.sort((a, b) => a.getState() - b.getState() || a.taskId - b.taskId);
  }

  private showTasks(): void {
    const event = record();
    this.listGrp.refreshList(this.tasks);
    for (const each of types) this.tabs.updateBtnRedPoint(each, event?.getRedNumBytype(this.day, each) ?? 0);
  }

  // ---- the last chest ----

  private showBox(): void {
    const event = record();
    if (!event) return;
    const wait = event.getBoxCdStr();
    const isReady = !wait && event.actState === ActState.over && event.bg === 0;
    this.boxImg.source = wait || isReady ? 'v1_box1_meiritehui_png' : 'v1_box2_meiritehui_png';
    this.boxLb.text = wait || App.tr(isReady ? 5604 : 5605);
    if (isReady === this.isShining) return;
    this.isShining = isReady;
    if (isReady) App.SkeletonUtils?.addUIEffect(this.effectGrp, light, 0, 0, -1);
    else App.SkeletonUtils?.removeEffect(this.effectGrp, light);
  }

  /** Whether it can be opened is for the server to say. */
  private tapBox(): void {
    if ((record()?.getActivityLeftCD() ?? 0) > 0) App.ViewManager.open(ViewConst.SevenDayAward);
    else App.ControllerManager.applyFunc(ControllerConst.SevenDay, SevenDayConst.SEVENDAY_BOSS_GET_BOX_REQ);
  }

  override close(): void {
    super.close();
    this.boxClock.stop();
    if (this.isShining) App.SkeletonUtils?.removeEffect(this.effectGrp, light);
    this.isShining = false;
  }
}
