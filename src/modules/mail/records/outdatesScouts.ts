import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { MailReportType } from '../mail/MailConst.ts';
import type { ReportRecord } from './wire.ts';

const ofLords: readonly (number | undefined)[] = [ViewDotType.playerCity, ViewDotType.mine];

/** The lord has fought at another lord's city or vein: what his scouts have seen there before isn't so any more. */
export const outdatesScouts = ({ rc, ty, f = [] }: Omit<ReportRecord, 'id'>): boolean =>
  rc === MailReportType.ATTACK && ofLords.includes(ty) && f.length > 0;
