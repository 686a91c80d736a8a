/*
 * Draws one exercise as a tile with its icon, corner mark, red dot, name and state line, and
 * answers a tap on it. `HeroExerciseView` supplies the hero and the exercise as the row's data.
 * Each change of that data redraws the tile through `stateOf`, and the tap reads the same data, so
 * both speak of the same exercise.
 */
import { fingerAt } from '#common/guide.ts';
import { qualityOfGrade } from '#common/look/colours.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { redDot, slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { ExerciseVo } from '../hero/records/ExerciseVo.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

const ItemExerciseSkin = skin(
  { width: 132, height: 188 },
  frame('ui/panel-light'),
  slot('iconSlot', { at: [18, 16, 96] }),
  image('markImg', { at: [84, 82, 36, 36] }),
  redDot('readyDot', { at: [96, 6, 28, 28] }),
  label('nameLb', { at: [6, 120, 120, 26], look: 'c b s', leastScale: 0.75 }),
  label('stateLb', { at: [6, 146, 120, 26] }),
);

/**
 * The order sets the priority: the level lock hides every other state, even that of materials at
 * hand. `colour` serves as the level needed, so an exercise of colour 20 is locked at level 19 and
 * open at level 20.
 */
function stateOf(exercise: ExerciseVo, heroLevel: number): { text: string; look: string; mark?: string } {
  if (exercise.colour > heroLevel) return { text: App.tr(10101, exercise.colour), look: 'bad', mark: 'icon/lock' };
  if (exercise.isActivited) return { text: '', look: '', mark: 'ui/met' };
  if (exercise.isCanExe()) return { text: App.tr(10038), look: 'good' };
  // Spreading `false` adds no key, so without `isCanGet` there is no mark at all.
  return { text: App.tr(10025), look: 'muted', ...(exercise.isCanGet() && { mark: 'ui/sign-plus' }) };
}

/** One of the four exercises of a hero's quality. */
export class ItemExerciseView extends rowOf(ItemExerciseSkin)<{ hero: HeroData; exercise: ExerciseVo }> {
  override touchEnabled = true;
  /**
   * The parts take no touches of their own, so a tap anywhere on the tile reaches the row.
   */
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => {
      // Taken at the tap and not when the row is made, because a row can be given other data
      // later.
      const { hero, exercise } = this.data;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      // A finished exercise only says so, while a locked one still opens its window.
      if (exercise.isActivited) say(10024);
      else App.ViewManager.open(ViewConst.ExerciseDetailView, { hid: hero.id, exeId: exercise.id });
    });
  }

  protected override dataChanged(): void {
    const { hero, exercise } = this.data;
    const { text, look, mark } = stateOf(exercise, hero.level);
    const isLocked = exercise.colour > hero.level;
    // Full colour is kept for exercises that are both unlocked and done.
    const grey = isLocked || !exercise.isActivited;
    assign(this.iconSlot, { rank: qualityOfGrade(hero.quality), icon: exercise.icon, grey });
    // Undefined in the states without a mark, which also removes the one left by earlier data.
    this.markImg.source = mark;
    // The lock is tested here too, so that a tile behind the level lock shows no dot.
    this.readyDot.value = !isLocked && !exercise.isActivited && exercise.isCanExe();
    this.nameLb.text = exercise.name;
    assign(this.stateLb, { text, look: `c s b ${look}` });
    // Only the first tile passes a guide name. The others pass `false`.
    fingerAt(this, this.index === 0 && 'hero_exercise_1');
  }
}
