/*
 * Shows what a device gained by its newest star: the stars and their share before and after, side
 * by side, with the skill below and the animated model above. It is opened with the device as it
 * is after the gain and works out the earlier state by taking one star off. The model's animation
 * is added on open and must be taken away again on close.
 */
import { playGrowth } from '#common/growth/growth.ts';
import { popupDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { DevicesController } from '../DevicesController.ts';
import type { DevicesVo } from '../DevicesVo.ts';
import { deviceSkill } from '../icons/DevicesSkillItem.ts';
import { deviceStars } from '../icons/DevicesStarIconBase.ts';
import { starText } from './starText.ts';

/**
 * The name is kept as a literal type, so that the skin gets typed parts such as beforeStars and
 * afterLb from one builder.
 */
const half = <const Name extends 'before' | 'after'>(name: Name, left: number) =>
  group(
    { at: [left, 340, 204, 66] },
    deviceStars(`${name}Stars`, { left: 0, right: 0, top: 0, height: 32 }),
    label(`${name}Lb`, {
      left: 0,
      right: 0,
      top: 38,
      height: 28,
      look: name === 'after' ? 'c night b good' : 'c night',
    }),
  );

/**
 * The zero-sized modelGp sits at the middle of the rays: 130 + 130 = 260 across and 84 + 130 = 214
 * down.
 */
const DevicesUpSuccSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(21159), dlgHeight: 610 },
    image({ source: 'ui/rays', at: [130, 84, 260, 260] }),
    group('modelGp', { at: [260, 214, 0, 0] }),
    half('before', 32),
    image({ source: 'ui/becomes', at: [244, 346, 32, 25] }),
    half('after', 284),
    group(
      { at: [32, 426, 456, 156] },
      image({ source: 'ui/panel-light', left: 0, right: 0, top: 0, bottom: 0 }),
      deviceSkill('skillItem', { at: [18, 14, 420] }),
    ),
  ),
);

/** A device has gained a star. A tap beside it closes it. */
export class DevicesUpSuccView extends viewOf(DevicesUpSuccSkin)<DevicesController> {
  private model = '';

  /**
   * Expects slv to be raised already: at 3 the left half shows two stars and the right half three.
   * No total is passed, so no unlit stars appear.
   */
  override open({ conf: { id, model }, slv, skillData }: DevicesVo): void {
    super.open();
    playGrowth('leap');
    this.beforeStars.showStar(slv - 1);
    this.beforeLb.text = App.tr(21168, starText(id, slv - 1));
    this.afterStars.showStar(slv);
    this.afterLb.text = starText(id, slv);
    this.skillItem.show(skillData);
    this.showModel(model);
  }

  override close(): void {
    this.showModel('');
    super.close();
  }

  /**
   * Takes away the former animation before adding the new one; an empty name only takes away.
   */
  private showModel(name: string): void {
    if (this.model) App.MCUtils?.removeEffect(this.modelGp, this.model);
    if (name) App.MCUtils?.addUIEffect(this.modelGp, name);
    this.model = name;
  }
}
