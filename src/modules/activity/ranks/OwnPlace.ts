import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { getLeague } from '#modules/league/league/myLeague.ts';

const OwnPlaceSkin = skin(
  {},
  image('rankImg', { at: [20, 14, 56, 56] }),
  label('rankLb', { at: [8, 26, 80, 32], look: 'c night b' }),
  label('nameLb', { left: 24, right: 24, top: 12, height: 30, look: 'night b' }),
  label('scoreLb', { left: 24, right: 24, top: 42, height: 28, look: 'night s muted' }),
  label('tipLb', { at: [336, 8, 208, 70], look: 'r night x muted lines' }),
);

export interface OwnPlaceLooks {
  /** Stands in front, the first three as medals. Without it the lines tell the place. */
  readonly place?: number;
  /** Stands in front in the place of a number. */
  readonly word?: string;
  /** Markup. */
  readonly name: string;
  readonly score?: string;
  /** What it takes to have a place. */
  readonly tip?: string;
}

/** The player's own place at the foot of a ranking: `footer(84, ownPlace('own', {}))`. */
class OwnPlace extends withSkin(Component, OwnPlaceSkin) {
  show({ place = 0, word = '', name, score = '', tip = '' }: OwnPlaceLooks): void {
    this.make();
    const hasMedal = place >= 1 && place <= 3;
    this.rankImg.visible = hasMedal;
    this.rankImg.source = hasMedal ? `v1_img_dengji${place}_png` : '';
    this.rankLb.text = place > 3 ? App.tr(7733, place) : word;
    for (const line of [this.nameLb, this.scoreLb])
      assign(line, { left: place > 0 || word ? 96 : 24, right: tip ? 240 : 24 });
    this.nameLb.markup = name;
    this.scoreLb.text = score;
    this.nameLb.top = score ? 12 : 27;
    this.tipLb.text = tip;
  }
}

export const ownPlace = leaf<OwnPlace>(OwnPlace);

/** A lord with his alliance, if he has one, as markup. */
export const lordOf = (name = '', alliance?: string): string =>
  alliance ? App.tr(7732, escapeMarkup(alliance), escapeMarkup(name)) : App.tr(7733, escapeMarkup(name));

/** The player with his alliance. */
export const ownLord = (): string => lordOf(modelOf(ControllerConst.Avatar)?.avatarInfo?.n, getLeague()?.name);

/** For rankings that name everybody's place: also who has none sees his name and score. */
export const placedLord = (me: RankVo | undefined, score: string): OwnPlaceLooks =>
  me && me.r > 0 ? { place: me.r, name: lordOf(me.n, me.tn), score } : { word: App.tr(1789), name: ownLord(), score };
