import { expect, test } from 'vitest';
import { openShared, sendThing } from '#common/shares/shares.ts';
import { Group } from '#engine/display/Group.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { startClient } from '#tests/support/client.ts';
import { eventPage } from './activity/activity/pages.ts';
import { registry } from './activity/activity/registry.ts';
import { AvatarUtil } from './avatar/profile/AvatarUtil.ts';
import type { AvatarDetails } from './avatar/profile/details.ts';
import { ConditionKind } from './build/build/ConditionKind.ts';
import { modelOfCity } from './build/build/records/modelOfCity.ts';
import { deedOf } from './build/build/ring/runAction.ts';
import { SpeedType } from './build/build/SpeedType.ts';
import { queueOf } from './build/build/speedUp/speedQueues.ts';
import { formOf } from './build/conditions/conditionForms.ts';
import { SharedKind } from './chat/chat/ChatConst.ts';
import { EmbattleType } from './fight/embattle/EmbattleConst.ts';
import { kindOf } from './fight/embattle/kinds/kinds.ts';
import { reportKindOf } from './mail/mail/reports/reportKinds.ts';
import { RpTargetType } from './mail/records/RpTargetType.ts';
import { GuideConfig } from './mission/guide/GuideConfig.ts';
import { numbersOf } from './mission/guide/GuideVo.ts';
import { conditionOf, TaskFreeGuide } from './mission/guide/idleHints.ts';
import type { StepRow } from './mission/guide/rows.ts';
import { switchOf } from './mission/guide/steps/switches.ts';
import { modeOf } from './modes/campaign/results/modes.ts';
import { playOf } from './modes/warhall/plays.ts';
import { WarPlayConst } from './modes/warhall/WarHallConst.ts';
import { spriteOf } from './world/world/mapObjects.ts';

function askForButtons(): void {
  for (const building of Object.values(modelOfCity().allBuilds))
    for (const action of building.getBuildActionBtns() ?? []) deedOf(action, building);
}

const valuesOf = ({ list }: AvatarDetails) => list.map(({ id }) => AvatarUtil.getAvatarDetailVal(id));

/** Battles whose end the campaign's result screens show. */
const { DRAGON, PIRATE, PASSGENERAL, BLOODWAR, BOSS, PrewarDrill, Altar, Teamwar } = EmbattleType;
const withResult = [DRAGON, PIRATE, PASSGENERAL, BLOODWAR, BOSS, PrewarDrill, Altar, Teamwar];

function branchOf({ step }: StepRow): void {
  const [kind] = numbersOf(GuideConfig.getGuideData(step)?.switch);
  if (kind !== undefined) switchOf(kind);
}

/** Asks each hub for all that it may be asked for. It says in the log what no module has brought. */
test.each<[string, () => unknown]>([
  ['formations', () => Object.values(EmbattleType).map(kindOf)],
  ['speed-ups', () => Object.values(SpeedType).map(queueOf)],
  ['conditions of levels', () => Object.values(ConditionKind).map(formOf)],
  ['objects on the map', () => Object.values(ViewDotType).map(spriteOf)],
  ['buttons round buildings', askForButtons],
  ['pages of events', () => Object.values(registry).map(([, page]) => page && eventPage(page))],
  ['shared things', () => Object.values(SharedKind).map((kind) => openShared(kind, {}))],
  ['shares', () => Object.values(ShareType).map((shareType) => sendThing({ view: new Group(), shareType }, 0))],
  ['reports of modes', () => Object.values(RpTargetType).map(reportKindOf)],
  ['result screens', () => withResult.map(modeOf)],
  ['plays of the war hall', () => Object.values(WarPlayConst).map(playOf)],
  ['branches of the tutorial', () => Object.values(GuideConfig.step).map(branchOf)],
  ['conditions of hints', () => Object.values(TaskFreeGuide).map(conditionOf)],
  ["lines of the lord's page", () => AvatarUtil.getAvatarDetails().flatMap(valuesOf)],
])('all %s have a module that brings them', async (_what, ask) => {
  const client = await startClient({ account: 'rich' });
  ask();
  expect(client.logged).toEqual([]);
});
