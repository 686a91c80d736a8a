import { PageArrows } from '#common/paging/PageArrows.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { scroller } from '#engine/scroll/nodes.ts';

const LeagueWordsSkin = skin(
  {},
  scroller('wordsScroller', { ...whole }, label('wordsLb', { width: '100%', look: 's lines' })),
);

/** The notice or the declaration of an alliance. It scrolls, as it may have more lines than there is room for. */
class LeagueWords extends withSkin(Component, LeagueWordsSkin) {
  protected override childrenCreated(): void {
    new PageArrows(this.wordsScroller);
  }

  /** `none`: what stands there while nothing is written. */
  show(words: string, none = ''): void {
    this.make();
    const text = words || none;
    if (text !== this.wordsLb.text) this.wordsScroller.scrollY = 0;
    this.wordsLb.look = words ? 's lines' : 's lines muted';
    this.wordsLb.text = text;
  }
}

registerClass('LeagueWords', LeagueWords);

export const leagueWords = leaf<LeagueWords>('LeagueWords');
