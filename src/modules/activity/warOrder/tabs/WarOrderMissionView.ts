import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { passOf } from '../passOf.ts';
import { WarOrderMissionItem } from './WarOrderMissionItem.ts';

const permanent = 3;

const WarOrderMissionSkin = skin(
  { width: '100%', height: '100%' },
  button('leftBtn', { at: [38, 480, 56, 56], face: 'ui/sign-back' }),
  label('weekLb', { at: [94, 490, 140, 36], look: 'c b' }),
  button('rightBtn', { at: [234, 480, 56, 56], face: 'ui/sign-next' }),
  timer('timeLb', { right: 44, top: 494 }),
  commonList('questList', { left: 38, width: 564, top: 544, bottom: 138, row: WarOrderMissionItem, gap: 6 }),
);

/** The quests of a week. */
export class WarOrderMissionView extends viewOf(WarOrderMissionSkin) {
  /** The current week when the tab was opened, and the one on show. */
  private current = 1;
  private week = 1;
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.timeLb.text = left > 0 ? App.tr(20928, DateUtils.formatByType(1000 * left, 5)) : App.tr(20929);
    },
    () => this.showQuests(),
  );

  protected override childrenCreated(): void {
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => this.turn(1));
  }

  override open(): void {
    super.open();
    this.current = passOf()?.week || 1;
    this.week = this.current;
    this.updateByModel();
  }

  private turn(step: number): void {
    this.week = Math.max(1, Math.min(this.current, this.week + step));
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = passOf();
    if (!record) return;
    this.leftBtn.visible = this.week > 1;
    this.rightBtn.visible = this.week < this.current;
    this.weekLb.text = App.tr(20905, this.week);
    const isOver = record.actState === ActState.over;
    if (record.ty === permanent) {
      this.clock.stop();
      this.timeLb.text = App.tr(1402);
    } else this.clock.start(new Countdown(isOver ? 0 : record.getNowWeekLeftTime(this.week)));
    this.showQuests();
  }

  private showQuests(): void {
    const record = passOf();
    if (!record) return;
    const isActive = this.week === this.current && record.getNowWeekLeftTime(this.week) > 0;
    this.questList.refreshList(record.getNowWeekMission(this.week).map((quest) => ({ ...quest, isActive })));
  }
}
