/*
 * Shows one of two subjects in the same window, a single exercise or a hero's advance to the next
 * quality, with its gains, its cost and one button. The opener says which by the `Shown` it
 * passes. `withSubject` looks the hero up in the model again at every draw and every tap and hands
 * the subject to the matching method, so the button acts on the current record and not on one kept
 * from opening.
 */
import { toPairList } from '#common/cells/pairs.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { qualityOfGrade } from '#common/look/colours.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { slot } from '#engine/controls/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { ExerciseType, HeroConst } from '../hero/HeroConst.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { ExerciseVo } from '../hero/records/ExerciseVo.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { costOfStep, holds } from '../hero/rules/needs.ts';
import { bonusLines } from '../meridians/points.ts';
import { noteHunted, showSources } from '../sources/hunt.ts';
import { heroName } from '../widgets/heroName.ts';
import { twoColumns } from '../widgets/IconAndTextRender.ts';
import { costList } from '../widgets/ItemConsumeView.ts';

const ExerciseDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        slot('iconSlot', { at: [0, 0, 96] }),
        label('nameLb', { at: [112, 0, 412, 96], look: 'h' }),
      ),
      rowGroup('attrList', twoColumns(524)),
      costList,
      label('noteLb', { width: 524, height: 24, look: 'c s muted' }),
    ),
    windowButtons(button('actionBtn')),
  ),
);

/**
 * The key that is present tells the two forms apart, since `withSubject` tests with `in`.
 * `isAdvance: false` is therefore not a way to say "exercise", and the type rules it out.
 */
type Shown = { readonly hid: number } & ({ readonly exeId: number } | { readonly isAdvance: true });

/**
 * Undefined at the top quality, and also when no advance is found for the present one. Both users
 * must check for that before they read the cost.
 */
const nextAdvance = (hero: HeroData) =>
  hero.getIsQualityMax() ? undefined : HeroUtils.getAualityAdvParam(hero.quality);

/** What an exercise or an advance brings, and what it costs. */
export class ExerciseDetailView extends viewOf(ExerciseDetailSkin)<HeroController> {
  private shown: Shown = { hid: 0, isAdvance: true };

  protected override childrenCreated(): void {
    this.actionBtn.on('tap', () => this.withSubject(this.exercise, this.advance));
    fingerWaitsAt(this.actionBtn, 'hero_exercise_btn');
  }

  override open(shown: Shown): void {
    super.open();
    // Has to be set before `updateByModel`, which finds its subject through it.
    this.shown = shown;
    this.updateByModel();
  }

  override close(): void {
    super.close();
    noteHunted();
  }

  override updateByModel(): void {
    this.withSubject(this.drawExercise, this.drawAdvance);
    // Comes after the drawing, because the lists and texts just set are what the window is fitted
    // to.
    fitWindow(this.dlg, this.midGrp);
  }

  private withSubject(ofExercise: (exercise: ExerciseVo) => void, ofAdvance: (hero: HeroData) => void): void {
    const hero = this.controller.model.getHeroById(this.shown.hid);
    // False for an advance, and undefined when the hero or the exercise can't be found. In that
    // last case neither method below runs and the window stays as it was.
    const exercise = 'exeId' in this.shown && hero?.getExerciseById(this.shown.exeId);
    // The methods are passed as bare references, so `call` has to give them back their `this`.
    if (exercise) ofExercise.call(this, exercise);
    else if (hero && 'isAdvance' in this.shown) ofAdvance.call(this, hero);
  }

  private drawExercise(exercise: ExerciseVo): void {
    // An exercise that is done has nothing left to offer, so a redraw that finds it done closes
    // the window.
    if (exercise.isActivited) {
      App.ViewManager.closeView(this);
      return;
    }
    const rank = qualityOfGrade(exercise.colour);
    this.dlg.title = App.tr(10063);
    assign(this.iconSlot, { rank, icon: exercise.icon });
    this.nameLb.textFlow = [{ text: exercise.name, colour: nameColour(undefined, rank + 1, true) }];
    this.attrList.data = bonusLines(toPairList(exercise.exeattrs));
    this.costList.data = exercise.needs;
    this.noteLb.text = App.tr(10061);
    // Only the label changes when the exercise can't be done yet. The button stays live, since a
    // tap then leads to the sources of the missing material.
    this.actionBtn.label = App.tr(exercise.isCanExe() ? 10181 : 10040);
  }

  private drawAdvance(hero: HeroData): void {
    const step = nextAdvance(hero);
    this.dlg.title = App.tr(10064);
    assign(this.iconSlot, { rank: qualityOfGrade(hero.quality), icon: 'v1_img_tubiao14_png' });
    this.actionBtn.visible = !!step;
    // With no further step there is no cost to read, so drawing ends with the button hidden.
    if (!step) return;
    const isPaid = holds(costOfStep(step));
    this.nameLb.textFlow = heroName(hero, 'silk');
    // Gains belong to the quality that is reached, the cost to the one that is left: a hero of
    // quality 4 sees the attributes of 5 and the price found for 4.
    this.attrList.data = bonusLines(HeroUtils.getHeroQualityAttrParam(hero.id, hero.quality + 1));
    this.costList.data = [costOfStep(step)];
    this.actionBtn.label = App.tr(isPaid ? 10064 : 10040);
    // True only when the cost is held and exercises remain. While the cost is lacking the button
    // keeps its colour, because a tap on it still opens the sources.
    const isTooEarly = isPaid && !hero.isExerciseFull();
    this.actionBtn.grey = isTooEarly;
    this.noteLb.text = isTooEarly ? App.tr('先完成全部修炼') : App.tr(10061);
  }

  private exercise(exercise: ExerciseVo): void {
    const short = exercise.getNeedMaterialId();
    // Any missing material ends the tap here, so the request goes out only when nothing is short.
    if (short) {
      noteHunted(exercise.needs[0]);
      showSources(short);
      return;
    }
    fingerTapped('hero_exercise_btn');
    this.applyFunc(HeroConst.HERO_EXERCISE_REQ, ExerciseType.one, this.shown.hid, exercise.id);
  }

  private advance(hero: HeroData): void {
    const step = nextAdvance(hero);
    if (!step) return;
    // The first obstacle decides the answer: a missing cost opens its sources, unfinished
    // exercises do nothing because the note already tells of them, and a low level is said with
    // the level needed. Only a hero who passes all three sends the request.
    if (!holds(costOfStep(step))) showSources(step.costId);
    else if (!hero.isExerciseFull()) return;
    else if (!hero.hasLevelOf(step)) say(10103, step.level);
    else this.applyFunc(HeroConst.HERO_ADVANCE_REQ, hero.id);
  }
}
