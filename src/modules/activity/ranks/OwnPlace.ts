import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';

const OwnPlaceSkin = skin(
  {},
  label('nameLb', { left: 24, right: 24, top: 12, height: 30, look: 'night b' }),
  label('scoreLb', { left: 24, right: 24, top: 42, height: 28, look: 'night s muted' }),
  label('tipLb', { at: [336, 8, 208, 68], look: 'r night x muted middle' }),
);

export interface OwnPlaceLooks {
  /** Tells the place, as markup: `yourPlace(me?.r)`, or `allianceLine(place)`. */
  readonly name: string;
  readonly score?: string;
  /** What it takes to have a place. */
  readonly tip?: string;
}

/** The player's own place at the foot of a ranking: `footer(84, ownPlace('own', {}))`. */
class OwnPlace extends withSkin(Component, OwnPlaceSkin) {
  show({ name, score = '', tip = '' }: OwnPlaceLooks): void {
    this.make();
    for (const line of [this.nameLb, this.scoreLb]) line.right = tip ? 240 : 24;
    this.nameLb.markup = name;
    this.scoreLb.text = score;
    this.nameLb.top = score ? 12 : 27;
    this.tipLb.text = tip;
  }
}

export const ownPlace = leaf<OwnPlace>(OwnPlace);

/** "Your place: 24", or that there is none yet; nothing while it is not known. */
export const yourPlace = (place: number | undefined): string =>
  place === undefined ? '' : place > 0 ? App.tr(20160, place) : App.tr(20161);
