import { askFirst } from '#common/alerts/askFirst.ts';
import { toPair, toPairList } from '#common/cells/pairs.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { isDear } from '../godsuitRules.ts';
import type { GodsuitRow } from '../rows.ts';
import { GodsuitMakeSkin } from './GodsuitMakeSkin.ts';

const effect = 'szxt_dp_sxdz_001';
const joined = { animation: 'bf_1' } as const;
/** Quality of the frame of an empty slot: the main piece decides what is made. */
const [mainFrame, otherFrame] = [6, 0];

/** Makes a piece of the next grade of one piece and one or two others. */
export class GodsuitMakeView extends viewOf(GodsuitMakeSkin)<GodsuitController> {
  /** What is to be made. */
  private conf: GodsuitRow | undefined;
  private selectObj = { index1: 0, index2: 0 };
  /** The pieces in the slots. They are marked in the model, so that its lists leave them out. */
  private placed: (GodsuitVo | undefined)[] = [];
  /** Slots whose pieces the player has chosen. */
  private readonly chosenSlots = new Set<number>();

  private get slots() {
    return [this.slot1, this.slot2, this.slot3];
  }

  /** How many pieces a compose takes. */
  private get needed(): number {
    return 1 + (this.conf?.compose2 ?? 0);
  }

  /** The row of the piece that is raised. */
  private get main(): GodsuitRow | undefined {
    return GodsuitConfig.getConfVo(toPair(this.conf?.compose1 ?? '').k);
  }

  protected override childrenCreated(): void {
    this.menu.onSelect = ({ index1, grade }) => {
      if (index1 !== this.selectObj.index1) this.choose(GodsuitConfig.getGradeList(grade)[0], { index1, index2: 0 });
    };
    this.makeBtn.on('tap', this.compose, this);
    hearGains(this.costs, () => this.greyMaking());
    this.quickBtn.on('tap', this.composeQuickly, this);
  }

  override open(): void {
    super.open();
    const [first] = GodsuitConfig.getLabels();
    this.choose(GodsuitConfig.getGradeList(first?.grade ?? 0)[0], { index1: 0, index2: 0 });
  }

  override close(): void {
    this.initMakeState();
    App.SkeletonUtils?.removeEffect(this.effectGp, effect);
    super.close();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, piece?: GodsuitVo, slot = 0): void {
    if (notice === GodsuitConst.GODSUIT_MEKE_REPLACE) {
      this.chosenSlots.add(slot);
      this.place(slot, piece);
      this.greyMaking();
      return;
    }
    if (notice === ProtoType.GODSUIT_BUILD_RES || notice === ProtoType.GODSUIT_ONEBUILD_RES) this.celebrate();
    this.updateView();
  }

  private celebrate(): void {
    App.SkeletonUtils?.removeEffect(this.effectGp, effect);
    App.SkeletonUtils?.addUIEffect(this.effectGp, effect, 0, 0, 1, joined);
  }

  private choose(conf: GodsuitRow | undefined, selected: typeof this.selectObj): void {
    this.initMakeState();
    this.chosenSlots.clear();
    this.conf = conf;
    this.selectObj = selected;
    this.updateView();
  }

  // ---- slots ----

  private initMakeState(): void {
    for (const piece of this.placed) if (piece) this.controller.model.updateMakeGodsuitSate(piece.uid, false);
    this.placed = [];
  }

  /** What lies in a slot, if it can still go into the compose. */
  private stillIn(slot: number, main: GodsuitRow): GodsuitVo | undefined {
    const piece = this.controller.model.updateGodsuitVo(this.placed[slot - 1]?.uid ?? '');
    const fits = slot === 1 ? piece?.id === main.id : piece?.conf.grade === main.grade && !piece.w;
    return fits ? piece : undefined;
  }

  private place(slot: number, piece: GodsuitVo | undefined): void {
    const { model } = this.controller;
    const before = this.placed[slot - 1];
    if (before) model.updateMakeGodsuitSate(before.uid, false);
    if (piece) model.updateMakeGodsuitSate(piece.uid, true);
    this.placed[slot - 1] = piece;
    const grown = [this.grown1, this.grown2, this.grown3][slot - 1];
    const isGrown = piece && piece.strLv + piece.starLv > 0;
    if (grown) grown.text = isGrown ? `${App.tr(21030, piece.strLv)}\n${App.tr(21031, piece.starLv)}` : '';
    const icon = this.slots[slot - 1];
    if (icon) icon.data = { vo: piece, wanted: this.wantedIn(slot), clicked: () => this.openList(slot) };
  }

  private wantedIn(slot: number) {
    const name = this.main?.name ?? '';
    if (slot === 1) return { name, quality: mainFrame };
    // Names begin with the grade: a word, or two signs.
    const grade = name.includes(' ') ? (name.split(' ')[0] ?? '') : name.slice(0, 2);
    return { name: App.tr(21048, grade), quality: otherFrame };
  }

  private openList(slot: number): void {
    const { main } = this;
    const { model } = this.controller;
    if (!main) return;
    const list = slot === 1 ? model.getGradeList(main.grade, main.id) : model.getAuxiliaryVolume(main.grade, main.id);
    App.ViewManager.open(ViewConst.GodsuitMyView, main.position, false, { list, type: slot, desc: App.tr(21062) });
  }

  // ---- what stands there ----

  private updateView(): void {
    const { conf, main } = this;
    const { model } = this.controller;
    if (!conf || !main) return;
    this.targetIcon.data = model.createVo(conf.id);
    const slots = [1, 2, 3].slice(0, this.needed);
    const before = slots.map((slot) => this.stillIn(slot, main));
    // News may have brought plain pieces, for which a worn one gives way. What the player has chosen stays.
    const isChosen = (at: number) => this.chosenSlots.has(at + 1);
    const isDone = before.every((piece, at) => piece && (isChosen(at) || !isDear(piece)));
    const kept = before.map((piece, at) => (isDone || isChosen(at) ? piece : undefined));
    this.initMakeState();
    for (const [at, piece] of model.ingredientsOf(conf, kept).entries()) this.place(at + 1, piece);
    this.place3.visible = conf.compose2 === 2;
    this.costs.show(toPairList(conf.consume).map(({ k, v }) => [k, v]));
    this.greyMaking();
    this.menu.refreshList(
      GodsuitConfig.getLabels().map(({ grade, name }, index1) => ({
        nameStr: name,
        grade,
        index1,
        selectObj: this.selectObj,
        callback: ({ index2, vo }) => this.choose(vo, { index1, index2 }),
        isRedDot: model.getBigBtnRedDot(GodsuitConfig.getGradeList(grade)),
      })),
    );
  }

  private greyMaking(): void {
    this.makeBtn.grey = this.lacksSomething(this.placed);
  }

  /** Until every slot has its piece and the price can be paid. */
  private lacksSomething(pieces: readonly (GodsuitVo | undefined)[]): boolean {
    return pieces.filter(Boolean).length < this.needed || !this.costs.enough;
  }

  private compose(): void {
    const { conf } = this;
    const uids = this.placed.flatMap((piece) => piece?.uid ?? []);
    if (uids.length === 0) say(10039);
    else if (conf) this.askAbout(this.placed, () => this.applyFunc(GodsuitConst.GODSUIT_BUILD_REQ, uids, conf.id));
  }

  private composeQuickly(): void {
    const { conf } = this;
    if (!conf) return;
    const pieces = this.controller.model.ingredientsOf(conf);
    this.askAbout(pieces, () => this.applyFunc(GodsuitConst.GODSUIT_ONEBUILD_REQ, conf.id));
  }

  /** Before a compose uses up a piece that is worn or has grown. One that the server refuses anyway needs no question. */
  private askAbout(pieces: readonly (GodsuitVo | undefined)[], compose: () => void): void {
    const dear = pieces.flatMap((piece) => (piece && isDear(piece) ? piece : []));
    const names = dear.map(({ conf, strLv }) => conf.name + (strLv > 0 ? ` +${strLv}` : '')).join(', ');
    if (dear.length > 0 && !this.lacksSomething(pieces)) askFirst(App.tr(21090, names), compose);
    else compose();
  }
}
