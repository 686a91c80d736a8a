import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { TravelCountryVo } from './TravelCountryVo.ts';

const { TravelCountryView, TravelCountryGameView, TravelGetRecordView, TravelTaskView, TravelRewardView } = ViewConst;

export class TravelCountryModel extends ActivityBaseModel<TravelCountryVo> {
  constructor() {
    super(
      ActivityIds.TRAVEL_COUNTRY,
      TravelCountryVo,
      ...[TravelCountryView, TravelCountryGameView, TravelGetRecordView, TravelTaskView, TravelRewardView],
    );
  }

  /** 1: a goal is reached, and its reward waits. */
  get taskNum(): number {
    const event = this.actData;
    return Number(
      !!event?.travelTask.some(
        ({ id, index, value }) => event.getTaskData(index) >= value && !event.getTaskReceiveFlag(id),
      ),
    );
  }

  /** 1: there are free throws. */
  get gameNum(): number {
    return Number((this.actData?.freeLeft ?? 0) > 0);
  }

  override getRedNum(): number {
    return this.taskNum + this.gameNum;
  }
}
