import type { SignInfo } from '#common/bars/RoundSign.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { channelSigns } from './channelEntries.ts';

function openTalents(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.talents)) return;
  if (AvatarConfig.getIsTalentPageUnLocked(0)) App.ViewManager.open(ViewConst.TalentListView);
  else say(10335, AvatarConfig.talentOpen[0]);
}

/** The signs of what has no end: those of the channel, and what a lord seldom looks at. */
export function lastingSigns(withTalents: boolean): SignInfo[] {
  const openGuide = () => App.ViewManager.open(ViewConst.GuideYouPlay);
  const guide = { name: 'guideYouPlayGrp', icon: 'icon/compass', text: App.tr(1687), open: openGuide };
  const talents = { name: 'talentBtn', icon: 'icon/laurel', text: App.tr(1685), open: openTalents };
  return [
    ...channelSigns(),
    ...(GuideConfig.getGuideYouPlayIsShow() ? [{ ...guide, medal: 'lake' } as const] : []),
    ...(withTalents && AvatarUtil.getIsSysOpen(SystemId.talents, false)
      ? [{ ...talents, medal: 'violet' } as const]
      : []),
  ];
}
