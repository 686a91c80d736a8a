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

  private get slots() {
    return [this.slot1, this.slot2, this.slot3];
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
    this.quickBtn.on('tap', () => this.conf && this.applyFunc(GodsuitConst.GODSUIT_ONEBUILD_REQ, this.conf.id));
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
    this.conf = conf;
    this.selectObj = selected;
    this.updateView();
  }

  // ---- slots ----

  private initMakeState(): void {
    for (const piece of this.placed) if (piece) this.controller.model.updateMakeGodsuitSate(piece.uid, false);
    this.placed = [];
  }

  /** What lies in a slot, if it can still go into the compose: the player may have chosen it. */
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
    const others = conf.compose2 ?? 0;
    this.targetIcon.data = model.createVo(conf.id);
    // All of them before the free slots are filled, so that no piece gets into two.
    for (const slot of [1, 2, 3]) this.place(slot, this.stillIn(slot, main));
    if (!this.placed[0]) this.place(1, model.getMainVolume(main.id) ?? undefined);
    for (const slot of [2, 3].slice(0, others))
      if (!this.placed[slot - 1]) this.place(slot, model.getAuxiliaryVolume(main.grade, main.id)[0]);
    this.place3.visible = others === 2;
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

  /** Until every slot has its piece and the price can be paid. */
  private greyMaking(): void {
    const needed = 1 + (this.conf?.compose2 ?? 0);
    this.makeBtn.grey = this.placed.filter(Boolean).length < needed || !this.costs.enough;
  }

  private compose(): void {
    const uids = this.placed.flatMap((piece) => piece?.uid ?? []);
    if (uids.length === 0) say(10039);
    else if (this.conf) this.applyFunc(GodsuitConst.GODSUIT_BUILD_REQ, uids, this.conf.id);
  }
}
