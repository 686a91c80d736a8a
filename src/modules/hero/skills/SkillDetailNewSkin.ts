import { button, commonDlg } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';

const MilestoneSkin = skin({ width: 524 }, label('textLb', { left: 12, width: 500, look: 'lines' }));

/** What a level of a skill brings; pale until it is reached. */
class Milestone extends rowOf(MilestoneSkin)<{ readonly text: string; readonly isReached: boolean }> {
  protected override dataChanged(): void {
    this.textLb.markup = this.data.text;
    this.textLb.alpha = this.data.isReached ? 1 : 0.7;
  }
}

export const SkillDetailNewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, minHeight: 100 },
        slot('iconSlot', { at: [0, 2, 96] }),
        group(
          { left: 112, top: 0, flow: 'column', gap: 4 },
          label('nameLb', { width: 412, height: 32, look: 'h' }),
          label('descLb', { width: 412, look: 'lines' }),
        ),
      ),
      heading({ width: 524 }, tr(10065)),
      rowGroup('milestones', { row: Milestone, flow: 'column', lengths: 'varying', gap: 4, width: 524 }),
      group(
        'costGp',
        { width: 524, height: 48, flow: 'row', gap: 8, align: 'center', cross: 'center' },
        image('costImg', { width: 40 }),
        label('costLb', { look: 'h' }),
        button('addBtn', { face: 'ui/sign-plus', width: 44, height: 44 }),
      ),
      label('tipLb', { width: 524, height: 30, look: 'c b bad' }),
    ),
    windowButtons(button('actionBtn')),
  ),
);
