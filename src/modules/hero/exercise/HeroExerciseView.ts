/*
 * Shows the current hero's exercises as tiles, a row that previews his advance, and one main
 * button that either does the exercises together or advances him. `updateByModel` redraws
 * everything from the model, with the button's words and state chosen by `nextStep`. `goOn` judges
 * the hero anew at the tap. Both go from exercises to level to advance, so a change of that order
 * in one needs the same change in the other.
 */
import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { ExerciseType, HeroConst } from '../hero/HeroConst.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { costOfStep, holds } from '../hero/rules/needs.ts';
import { noteHunted, showSources } from '../sources/hunt.ts';
import { crowned, footButton, tabFoot, tabSize } from '../widgets/furniture.ts';
import { ItemExerciseView } from './ItemExerciseView.ts';

const HeroExerciseSkin = skin(
  tabSize,
  group(
    'exerciseGp',
    whole,
    rowGroup('tiles', { row: ItemExerciseView, flow: 'row', gap: 12, height: 188 }),
    tapGroup(
      'advanceBtn',
      { at: [0, 198, 564, 86] },
      frame('ui/panel-light'),
      image('advanceImg', { source: 'v1_img_tubiao14_png', at: [16, 12, 62] }),
      label({ at: [92, 0, 380, 86], look: 'h', text: tr('进阶后的提升') }),
      image({ source: 'ui/sign-next', at: [500, 19, 48] }),
    ),
    tabFoot('footGp', label('hintLb', { at: [20, 0, 350, 80] }), footButton('mainBtn')),
  ),
  crowned('topGp', tr(10117)),
);

/** The tab in which a hero does the four exercises of his quality, and then advances to the next. */
export class HeroExerciseView extends viewOf(HeroExerciseSkin)<HeroController> {
  protected override childrenCreated(): void {
    this.mainBtn.on('tap', this.goOn, this);
    // The id is read at the tap, so the window opens for the hero selected then.
    this.advanceBtn.on('tap', () =>
      App.ViewManager.open(ViewConst.ExerciseDetailView, { hid: this.controller.model.heroId, isAdvance: true }),
    );
    fingerWaitsAt(this.mainBtn, 'hero_autoexercise_btn');
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override close(): void {
    super.close();
    noteHunted();
  }

  override updateByModel(): void {
    // This can itself select the first hero and notify the views, when the selected id matches
    // none. It gives nothing only if the player has no heroes.
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    this.topGp.visible = hero.getIsQualityMax();
    // Just one of the two groups is visible: the crown at the top quality, the exercises below it.
    // The lines that follow still run for a crowned hero, but they fill a hidden group.
    this.exerciseGp.visible = !this.topGp.visible;
    const exercises = hero.getExercises();
    this.tiles.data = exercises.map((exercise) => ({ hero, exercise }));
    // The key joins hero and exercise, so turning to another hero is not taken for progress of
    // this one. The rows are looked up after `tiles.data` is set, and one that isn't there is
    // passed over.
    for (const [at, { id, isActivited }] of exercises.entries())
      if (noteLevel(this, `${hero.id} ${id}`, Number(isActivited))) lightUp(this.tiles.rowAt(at)?.find('iconSlot'));
    this.advanceImg.grey = !hero.isExerciseFull();
    this.mainBtn.dot = hero.getIsCanExercise() || hero.canAdvanceQuality();
    // `nextStep` names `isBad` and `enabled` only where they differ from these defaults.
    const { button, hint, isBad = false, enabled = true } = this.nextStep(hero);
    // Grey, not disabled: a tap leads to the first material that is missing.
    const grey = !hero.isExerciseFull() && !hero.getIsCanExercise();
    // A hint exists only once the exercises are full and a further step is there, so gold marks
    // the stage of advancing and jade the stage of exercising.
    assign(this.mainBtn, { label: App.tr(button), colour: hint ? 'gold' : 'jade', enabled, grey } as const);
    assign(this.hintLb, { text: hint ?? '', look: isBad ? 'night b bad' : 'night b' });
  }

  /**
   * The cases are tried from top to bottom, and each relies on those before it having failed.
   * Level comes before cost, so a hero who lacks both is told of the level first.
   */
  private nextStep(hero: HeroData): { button: number; hint?: string; isBad?: boolean; enabled?: boolean } {
    const step = HeroUtils.getAualityAdvParam(hero.quality);
    if (!step || !hero.isExerciseFull()) return { button: 10146 };
    if (!hero.hasLevelOf(step)) return { button: 10167, hint: App.tr(10103, step.level), isBad: true };
    // The hint names the quality to come. As the plus shown is one less than the quality, a hero
    // of quality 4 appears as +3 and reads +4 here.
    if (holds(costOfStep(step))) return { button: 10064, hint: App.tr(10102, `+${hero.quality}`) };
    // The one state in which the button is disabled: all is ready but the cost.
    return { button: 10064, hint: App.tr(10039), isBad: true, enabled: false };
  }

  private goOn(): void {
    const hero = this.controller.model.getCurHero();
    const step = hero && !hero.getIsQualityMax() && HeroUtils.getAualityAdvParam(hero.quality);
    // Covers three cases at once: no hero, a hero at the top quality, and a quality for which no
    // advance is found.
    if (!step) return;
    const short = hero
      .getExercises()
      .find((one) => !one.isActivited && !one.isCanExe())
      ?.getNeedMaretialItem();
    // A shortage leads to the sources only if `getIsCanExercise` is false. Otherwise the joint
    // request goes out, though one of the exercises may still lack its material.
    if (short && !hero.getIsCanExercise()) {
      noteHunted(short);
      showSources(short.id);
      return;
    }
    // `ExerciseType.all` goes without an exercise id, where the detail window sends `one` together
    // with an id. The cost of an advance is not tested here, since `updateByModel` disables the
    // button while it is lacking.
    if (!hero.isExerciseFull()) this.applyFunc(HeroConst.HERO_EXERCISE_REQ, ExerciseType.all, hero.id);
    else if (hero.hasLevelOf(step)) this.applyFunc(HeroConst.HERO_ADVANCE_REQ, hero.id);
    else App.ViewManager.open(ViewConst.HeroLvUpView);
    // Reached after each of the three outcomes above, but not when the tap only led to the
    // sources.
    fingerTapped('hero_autoexercise_btn');
  }
}
