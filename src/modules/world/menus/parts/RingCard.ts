import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import type { BarColour } from '#engine/controls/ProgressBar.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import type { Colour } from '#engine/text/colour.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { ShareMenu } from '../../world/popups/ShareMenu.ts';

const medal = <const Name extends string>(name: Name, icon: string, x: number) =>
  tapGroup(
    name,
    { at: [x, 14, 56, 56] },
    image({ source: 'ui/medal-night', ...whole }),
    image({ source: icon, at: [11, 8, 34] }),
  );

/** How far below the middle of the screen it begins. */
export const cardBelow = 92;

/** Heights of the card with the bar and without. */
const [tall, low] = [150, 84];
const width = 440;
/** A menu over the map reaches no further than its card: behind that stand the signs. */
export const cardReach = width / 2;

const RingCardSkin = skin(
  { width, height: tall },
  frame('ui/popup'),
  group(
    'lvGroup',
    { at: [20, 18, 48, 44] },
    frame('ui/panel-chosen'),
    label('lvLb', { ...whole, bottom: 1, look: 'c b' }),
  ),
  label('nameLb', { height: 34, look: 'night h' }),
  label('moreLb', { top: 46, height: 28, look: 'night s muted' }),
  medal('btnCollect', 'icon/star', 306),
  medal('btnShare', 'icon/share', 368),
  progressBar('stateBar', { at: [20, 92, 400, 36], label: '', slideDuration: 0 }),
);

export interface CardFacts {
  readonly level?: number | undefined;
  readonly name: string;
  readonly colour?: Colour;
  /** Whose it is, or what. */
  readonly more?: string | undefined;
  /** What the player can bookmark and share. Open land gets its name from him. */
  readonly tile?: Point & { readonly name?: string };
}

/** What the ring stands round: its name, whose it is, and below it on a bar what counts there. */
class RingCard extends withSkin(Component, RingCardSkin) {
  private facts: CardFacts = { name: '' };

  /** Called once, with the share menu of the menu that holds the card. */
  connect(menu: ShareMenu): void {
    this.make();
    this.btnShare.on('tap', () => this.facts.tile && menu.showFor(this.facts.tile, this.btnShare));
    this.btnCollect.on('tap', () => {
      const { tile, level = 0 } = this.facts;
      if (tile) App.ViewManager.open(ViewConst.CollectPointSel, tile.x, tile.y, level, tile.name ?? '');
    });
  }

  show(facts: CardFacts): void {
    this.make();
    this.facts = facts;
    const { level = 0, name, colour = '#fbf1d8', more = '', tile } = facts;
    // Clear of the ornaments in the corners.
    const sides = { left: level > 0 ? 80 : 34, right: tile ? 142 : 24 };
    assign(this.nameLb, { ...sides, top: more ? 14 : 25, colour, text: name });
    assign(this.moreLb, { ...sides, text: more });
    this.lvGroup.visible = level > 0;
    this.lvLb.text = level;
    this.btnShare.visible = this.btnCollect.visible = !!tile;
  }

  /** Without words there is no bar. */
  setBar(words = '', share = 1, colour?: BarColour): void {
    this.height = words ? tall : low;
    this.stateBar.visible = words !== '';
    assign(this.stateBar, { label: words, maximum: 1, value: share, colour });
  }
}

export const ringCard = leaf<RingCard>(RingCard);
