import { askFirst } from '#common/alerts/askFirst.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { checkBox } from '#engine/controls/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeaguePersonnel } from '../LeagueEnums.ts';
import { getJobName } from '../myLeague.ts';

const { level4: leader, level3: deputy, level2: elite, level1: member } = LeagueJobId;

/** Where the first job stands, and how much lower each further one does. */
const [first, step] = [108, 58];

const box = <const Name extends string>(name: Name, at: number, text: number) =>
  checkBox(name, { at: [60, first + at * step, 300, 52], label: tr(text), look: 'b' });
const counter = <const Name extends string>(name: Name, at: number) =>
  label(name, { at: [388, first + at * step, 136, 52], look: 'r b' });

const LeagueJobChangeViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5236), dlgHeight: 472 },
    label('descLb', { at: [34, 60, 524, 40], look: 'c b' }),
    box('box1', 0, 5003),
    box('box2', 1, 5004),
    box('box3', 2, 5005),
    box('box4', 3, 5006),
    counter('deputyLb', 1),
    counter('eliteLb', 2),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(5245) }),
      button('okBtn', { colour: 'gold', label: tr(5373) }),
    ),
  ),
);

/** The highest job to which each right lets a lord appoint. */
const highest: Readonly<Record<number, LeagueJobId>> = {
  [LeaguePersonnel.Personnel1]: leader,
  [LeaguePersonnel.Personnel3]: deputy,
  [LeaguePersonnel.Personnel4]: elite,
};

/** Gives a member another job. */
export class LeagueChangeView extends viewOf(LeagueJobChangeViewSkin)<LeagueController> {
  private memberId = 0;
  private job: LeagueJobId = member;

  private get boxes() {
    return [
      { job: leader, box: this.box1 },
      { job: deputy, box: this.box2 },
      { job: elite, box: this.box3 },
      { job: member, box: this.box4 },
    ];
  }

  protected override childrenCreated(): void {
    for (const { job, box } of this.boxes) {
      box.staysOn = true;
      box.on('change', () => this.choose(job));
    }
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.ask, this);
  }

  override open(memberId: number): void {
    super.open();
    this.memberId = memberId;
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const shown = model.getMemberById(this.memberId);
    if (!shown) {
      App.ViewManager.closeView(this);
      return;
    }
    this.descLb.text = App.tr(5117, shown.name);
    const [right] = (LeagueConfig.getPersonnel() ?? []).map(Number).sort((a, b) => a - b);
    const from = highest[right ?? 0] ?? leader;
    const hidden = this.boxes.findIndex(({ job }) => job === from);
    for (const [at, { box }] of this.boxes.entries())
      assign(box, { visible: at >= hidden, top: first + (at - hidden) * step });
    this.deputyLb.top = this.box2.top;
    this.eliteLb.top = this.box3.top;
    this.dlg.dlgHeight = 472 - hidden * step;
    this.deputyLb.visible = from <= deputy;
    const places = (job: LeagueJobId, most = 0) => {
      const count = model.getLeagueJobNUum(job);
      return count < most ? App.tr(5153, count, most) : `${count}/${most}`;
    };
    this.deputyLb.markup = places(deputy, model.league?.vn);
    this.eliteLb.markup = places(elite, model.league?.en);
    this.choose(shown.jobType);
  }

  private choose(job: LeagueJobId): void {
    this.job = job;
    for (const each of this.boxes) each.box.selected = each.job === job;
  }

  /** What is confirmed is what the question has said, though the list may change meanwhile. */
  private ask(): void {
    const shown = this.controller.model.getMemberById(this.memberId);
    if (!shown) {
      say(5016);
      return;
    }
    const { job } = this;
    if (shown.jobType === job) {
      say(5120);
      return;
    }
    const { id } = shown;
    const name = escapeMarkup(shown.name);
    askFirst(job === leader ? App.tr(5154, name) : App.tr(5155, name, shown.getJobName(), getJobName(job)), () =>
      this.applyFunc(LeagueConst.LEAGUE_OFFICE_APPOINT_REQ, id, job),
    );
  }
}
