import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { RankConst } from './RankConst.ts';

addBuilding(BuildId.RANK, {
  enter: () => App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.openRankMainView),
});
