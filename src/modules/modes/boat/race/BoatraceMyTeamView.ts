/*
 * Shows the lord's crew in a panel that slides in from the edge of the race screen. update hands
 * the rowers to a column of rows, each of which draws one head, name and level. A tap on the
 * handle tweens the group between its two resting places, and minimize puts it back without a
 * tween.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { whenChanged } from '#common/records/whenChanged.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { RowerRecord } from '../messages.ts';

const BoatraceMyTeamItemSkin = skin(
  { width: 226, height: 62 },
  avatarIcon('cIcon', { at: [4, 3, 56, 56] }),
  label('labName', { at: [68, 6, 154, 26], look: 'night s b' }),
  label('labLevel', { at: [68, 32, 154, 22], look: 'night x gilt' }),
);

class BoatraceMyTeamItemView extends rowOf(BoatraceMyTeamItemSkin)<RowerRecord> {
  protected override dataChanged(): void {
    const { ic, n, lv } = this.data;
    this.cIcon.setInfoData(ic);
    this.labName.text = n;
    this.labLevel.text = formatLevel(lv);
  }
}

/** How far it is pushed aside while it is closed. */
const aside = -242;

/**
 * The panel is 242 wide and the handle begins at 238. Pushed aside by -242, the panel ends exactly
 * at 0 while the handle still shows from -4 to 48, so it can be tapped to open the panel again.
 */
const BoatraceMyTeamSkin = skin(
  { width: 290, height: 208 },
  group(
    'gTeam',
    { x: aside, y: 0, width: 290, height: 208 },
    group(
      { at: [0, 0, 242, 208] },
      frame('ui/popup'),
      rowGroup('dgIcon', { at: [8, 8], flow: 'column', gap: 2, row: BoatraceMyTeamItemView }),
    ),
    tapGroup(
      'iconImg',
      { at: [238, 0, 52, 52] },
      frame('ui/plate'),
      image({ source: 'icon/population', at: [6, 6, 40] }),
    ),
  ),
);

/** The lord's crew at the edge of the race. A tap brings it in, and another one sends it back. */
class BoatraceMyTeamView extends withSkin(Component, BoatraceMyTeamSkin) {
  protected override childrenCreated(): void {
    this.iconImg.on('tap', this.slide, this);
    // Ends a running slide along with the view, so that no tween goes on moving a group that is
    // off the stage.
    this.on('removed', () => Tween.remove(this.gTeam));
  }

  readonly update = whenChanged((crew: readonly RowerRecord[]) => {
    // The rows exist only once the skin is made, and the crew may come before that.
    this.make();
    this.dgIcon.data = crew;
  });

  /** Closed at once. */
  minimize(): void {
    this.make();
    // A slide still under way would otherwise go on and overwrite the position set below.
    Tween.remove(this.gTeam);
    this.gTeam.x = aside;
  }

  private slide(): void {
    const { x } = this.gTeam;
    // Strictly between -242 and 0 the group is on its way, and taps are ignored until it arrives.
    // At either end x tells the direction: -242 goes to 0, and 0 goes back to -242.
    if (x > aside && x < 0) return;
    Tween.get(this.gTeam).to({ x: x < 0 ? 0 : aside }, 200);
  }
}

/**
 * Wrapped as a skin node, so that the class itself stays private to this module.
 */
export const myCrew = leaf<BoatraceMyTeamView>(BoatraceMyTeamView);
