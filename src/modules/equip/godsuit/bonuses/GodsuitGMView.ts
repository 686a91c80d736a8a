import { filled } from '#common/text/templates.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { reached } from '../../widgets/reached.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { TierState } from '../GodsuitSets.ts';
import { BonusListSkin } from './bonusList.ts';
import type { Bonus } from './GodsuitGMItem.ts';

/** For each suit the tier that is reached, and the next one. */
export class GodsuitGMView extends viewOf(BonusListSkin)<GodsuitController> {
  override open(): void {
    super.open();
    const count = Object.values(GodsuitConfig.suit).at(-1)?.equiptype ?? 0;
    const [now, next]: [Bonus[], Bonus[]] = [[], []];
    for (let suit = 1; suit <= count; suit++) {
      const progress = this.controller.model.getNowSuitList(suit);
      if (!progress) continue;
      now.push(this.tier(suit, progress.id, progress.nowSuitData));
      if (progress.nextId && progress.nextSuitData) next.push(this.tier(suit, progress.nextId, progress.nextSuitData));
    }
    this.list.refreshList([
      { title: App.tr(21024) },
      ...now,
      ...(next.length > 0 ? [{ title: App.tr(21025) }, ...next] : []),
    ]);
  }

  private tier(suit: number, id: number, state: TierState): Bonus {
    const row = GodsuitConfig.suit[id];
    const counted = Object.values(state).filter(Boolean).length;
    const needed = row?.num ?? 0;
    return {
      lines: [
        `${App.tr(21026)}${suit}: ${filled(row?.desc ?? '', [reached(counted >= needed), counted, needed])}`,
        App.tr(21064, this.controller.model.namePositions(state)),
      ],
      attrStr: row?.addition ?? '',
    };
  }
}
