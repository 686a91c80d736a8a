import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { LeagueBuildActVo } from './LeagueBuildActVo.ts';

export class LeagueBuildActModel extends ActivityBaseModel<LeagueBuildActVo> {
  constructor() {
    const { LeagueBuildActView, LeagueBuild, LeagueBuildCreate } = ViewConst;
    super(ActivityIds.LEAGUEBUILD_ACT, LeagueBuildActVo, LeagueBuildActView, LeagueBuild, LeagueBuildCreate);
  }
}
