/*
 * Shows two speech bubbles, one with a long text and one with a single word, to compare how they
 * take them.
 */
import { SmallDialogView } from '#common/alerts/SmallDialogView.ts';
import { Fill } from '#engine/display/Fill.ts';
import type { Group } from '#engine/display/Group.ts';

const long = 'The builders will work through the night and finish before dawn. They ask for bread, and for tea.';

export function bubble(stage: Group): void {
  stage.add(Object.assign(new Fill('#5a7a4a'), { width: '100%', height: '100%' } as const));
  // The index sets the height: the long text stands at 300, the short one at 500.
  for (const [at, text] of [long, 'Forward!'].entries()) {
    const view = stage.add(new SmallDialogView());
    view.setData('hero/guanYu', 'Guan Yu', text);
    Object.assign(view, { x: 60, y: 300 + at * 200 });
  }
}
