import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { later } from '#framework/later.ts';
import { ofLord } from '#framework/ofLord.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import { lord } from './config/tables.ts';
import { getIsSysOpen } from './config/unlocks.ts';
import { getAvatarDetails, getAvatarDetailTitle, getAvatarDetailVal } from './details.ts';

const groupHeads = ['v1_jg_d_putong_a_png', 'v1_jg_d_chuji_a_png', 'v1_jg_d_zhongji_a_png', 'v1_jg_d_gaoji_a_png'];

const countries: readonly string[] = ['wei', 'shu', 'wu'];

const units = [
  [1e9, 'b'],
  [1e6, 'm'],
  [1e3, 'k'],
] as const;

/** What all screens ask about the lord. */
export class AvatarUtil {
  static getIsSysOpen = getIsSysOpen;
  static getAvatarDetails = getAvatarDetails;
  static getAvatarDetailTitle = getAvatarDetailTitle;
  static getAvatarDetailVal = getAvatarDetailVal;

  static getVip = (): number => lord()?.v ?? 0;
  static getLevel = (): number => lord()?.lv ?? 0;

  /** Whether a lord of that level may fill a place of his formation. */
  static getEmbattlePosUnlock(position: number, level: number): { isUnlock: boolean; needLv: number | undefined } {
    const needLv = AvatarConfig.frontOpenDict[position];
    return { isUnlock: needLv !== undefined && needLv <= level, needLv };
  }

  /** How many places a lord of that level may fill. */
  static getLockPos = (level: number): number =>
    Object.values(AvatarConfig.frontOpenDict).filter((needed) => needed <= level).length;

  /** Whole units only: "1k" for 1,999. Nothing for what is no number. */
  static getResourcesRoundStr(amount: number | string): string {
    const value = Number.parseFloat(String(amount));
    if (Number.isNaN(value)) return '';
    const [size, letter] = units.find(([from]) => value >= from) ?? [1, ''];
    return `${Math.floor(value / size)}${letter}`;
  }

  /** The picture at the head of a group of portraits. */
  static getIconGroupTitleBg = (index: number): string => groupHeads[index] ?? groupHeads[0] ?? '';

  /** The figure of a new lord. */
  static getCreateRoleImg = (country: string, gender: number): string =>
    countries.includes(country) ? (gender === 1 ? 'v1_img_role_png' : 'v1_img_role2_png') : '';

  /** The same by the picture of the button for his country. */
  static getCreateRoleImgByCountryBtn = (button: string, gender: number): string =>
    AvatarUtil.getCreateRoleImg(/^v1_btn_(\w+)_png$/.exec(button)?.[1] ?? '', gender);

  /** The power before a change that is shown only when the screen on top has closed. */
  @ofLord static accessor avatarOldScore: number | undefined;

  static openAvatarScoreFlyView(): void {
    const before = AvatarUtil.avatarOldScore;
    AvatarUtil.avatarOldScore = undefined;
    if (before !== undefined) App.ViewManager.open(ViewConst.ScoreFly, before, lord()?.s ?? before);
  }
}

later.AvatarUtil = AvatarUtil;
