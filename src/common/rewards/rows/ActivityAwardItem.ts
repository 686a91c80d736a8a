import { type Award, AwardRow } from './AwardRow.ts';

export interface ActivityAward extends Award {
  readonly callback?: (() => unknown) | undefined;
}

/** A reward of an event, as its screen describes it. */
export class ActivityAwardItem extends AwardRow<ActivityAward> {
  protected override dataChanged(): void {
    this.showAward(this.data);
  }

  protected act(): void {
    this.data.callback?.();
  }
}
