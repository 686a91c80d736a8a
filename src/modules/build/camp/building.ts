/*
 * Registers the four barracks with the city when the module is imported: their record, the work
 * shown while a team trains, the sign for teams to collect, and the deeds of the ring. The speed
 * queue and the hurry handler both act on the team that trains now. The city check closes the
 * cycle by telling the server when that team's time has run out.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { addHurry } from '#common/items/useItem.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildActionType } from '../build/BuildActionType.ts';
import { BuildBubbleType } from '../build/BuildBubbleType.ts';
import { BuildCDType } from '../build/BuildCDType.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { BuildState } from '../build/BuildState.ts';
import { addCityCheck } from '../build/cityChecks.ts';
import { addBuilding } from '../build/features.ts';
import { present } from '../build/records/modelOfCity.ts';
import { hurries, opens } from '../build/ring/deeds.ts';
import { SpeedType } from '../build/SpeedType.ts';
import { addSpeedQueue, type How, workQuality } from '../build/speedUp/speedQueues.ts';
import { CampConst } from './CampConst.ts';
import { CampUtil } from './CampUtil.ts';
import { CampVo } from './CampVo.ts';

declare module '../build/features.ts' {
  interface BuildingRecords {
    [BuildId.ARCHER]: CampVo;
    [BuildId.INFANTRY]: CampVo;
    [BuildId.SOWAR]: CampVo;
    [BuildId.SCHEMER]: CampVo;
  }
}

/** What the city knows of the barracks. */

/** Each with the sign of its troops. */
const barracks = [
  [BuildId.ARCHER, BuildBubbleType.ARCHERFINISH],
  [BuildId.INFANTRY, BuildBubbleType.INFANTRYFINISH],
  [BuildId.SOWAR, BuildBubbleType.SOWARFINISH],
  [BuildId.SCHEMER, BuildBubbleType.SCHEMERFINISH],
] as const;
/**
 * 0 when nobody trains. Shared by the work display and the speed queue, so both measure against
 * the same whole.
 */
const total = (camp: CampVo) => camp.getRecruitingQue()?.getTotalTime(camp.level, camp.id) ?? 0;

for (const [id, kind] of barracks)
  addBuilding(id, {
    record: CampVo,
    work: { kind: BuildCDType.TRAIN, icon: 'icon/infantry', left: (camp) => camp.getWordCd(), total },
    signs: [
      {
        kind,
        isDue: (camp) => camp.getRecruitedQue().length > 0,
        // Names the place but no team, so one tap collects all that are ready.
        tapped: ({ location }) =>
          App.ControllerManager.applyFunc(ControllerConst.Camp, CampConst.BUILD_GETTRAINEE_REQ, location),
        isQuick: ({ state }) => state === BuildState.FREE,
      },
    ],
    effect: { name: 'idle', shows: (camp) => !!camp.getFreeTeams(2)?.length },
    deeds: {
      [BuildActionType.TRAIN]: opens(ViewConst.CampNew, true, ({ id: building }) => building),
      [BuildActionType.TRAINSPEED]: hurries(SpeedType.RECRUIT_SOLDIER),
    },
  });

// `camp` and `team` are fixed when the queue is made, while `left` looks the barracks up again at
// each call. Once another team trains, the ids differ and `left` gives 0, although the barracks go
// on training.
addSpeedQueue(SpeedType.RECRUIT_SOLDIER, (given: CampVo) => {
  const camp = present(given);
  const team = camp.getRecruitingQue();
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.Camp, CampConst.BUILD_TRAININGSPEED_REQ, camp.location, ...how);
  return {
    title: 1376,
    picture: CampUtil.getImgNameById(camp.id),
    quality: workQuality,
    text: App.tr(1378, formatCount(team?.num ?? 0)),
    items: ItemConfig.recruitSpeedItems,
    // The next team begins by itself, and has a price of its own.
    left: () => (present(given).getRecruitingQue()?.id === team?.id ? present(given).getWordCd() : 0),
    total: () => total(camp),
    price: BuildConfig.getCostByTime,
    // The first argument is `t` of the request: 1 here, and below 3 if the items are bought for
    // it, otherwise 2.
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
});

addHurry(PackEff.TrainSpeedUp, () => {
  // Barracks without a record drop out through the empty list, idle ones through the filter. With
  // 0, 40 and 300 seconds left, the one with 300 is taken.
  const [longest] = barracks
    .flatMap(([id]) => CampUtil.getCampVo(id) ?? [])
    .filter((camp) => camp.getWordCd() > 0)
    .sort((a, b) => b.getWordCd() - a.getWordCd());
  // False when nobody trains anywhere; `hurries` is then not called.
  return !!longest && hurries(SpeedType.RECRUIT_SOLDIER)(longest);
});

addCityCheck(ControllerConst.Camp, () => {
  for (const [id] of barracks) {
    const camp = CampUtil.getCampVo(id);
    // `isProducing` changes only when the lists of teams are rebuilt, so it stays true after the
    // countdown reaches 0. Each check asks again until new lists arrive.
    if (camp && !camp.isLock && camp.isProducing && camp.getWordCd() === 0)
      App.ControllerManager.applyFunc(ControllerConst.Camp, CampConst.BUILD_TRAININGFINISH_REQ, camp.location);
  }
});
