import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import type { ProgressBar } from '#engine/controls/ProgressBar.ts';
import type { Label } from '#engine/display/Label.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

/** Level and experience in the foot of a tab. */
export const experienceParts = (width: number) =>
  [
    label('lvLb', { at: [20, 8, width, 28], look: 'night b gilt' }),
    progressBar('expBar', { at: [18, 40, width, 26], colour: 'gold' }),
  ] as const;

export function showExperience({ lvLb, expBar }: { lvLb: Label; expBar: ProgressBar }, hero: HeroData): void {
  lvLb.text = App.tr(10127, hero.level);
  const label = App.tr(10057, formatStock(hero.exp), formatStock(hero.nextExp));
  assign(expBar, { maximum: hero.nextExp, value: hero.exp, label });
}
