/*
 * Ties the ids of the mail screens to their classes, once for the type checker and once for run
 * time. The additions to `Screens` give each id listed there the type of its view, while `views`
 * pairs ids with a class and the layer it opens on. The boxes imported with `import type` appear
 * in the first alone.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { MailInboxView } from './boxes/MailInboxView.ts';
import type { MailReportAtkView } from './boxes/MailReportAtkView.ts';
import type { MailReportView } from './boxes/MailReportView.ts';
import type { MailSaveView } from './boxes/MailSaveView.ts';
import { MailView } from './boxes/MailView.ts';
import { MailDetailView } from './popups/MailDetailView.ts';
import { ReportQuickView } from './popups/ReportQuickView.ts';
import { MailReportAttackDetailView } from './reports/battle/MailReportAttackDetailView.ts';
import { MailReportTeamAttackDetailView } from './reports/rally/MailReportTeamAttackDetailView.ts';
import { MailReportDetDetailView } from './reports/scout/MailReportDetDetailView.ts';

/**
 * This merges into the interface of the framework and leaves nothing at run time. The reports of
 * attack, defence and scouting share one view type under three ids.
 */
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Mail]: MailView;
    [ViewConst.MailReport]: MailReportView;
    [ViewConst.MailReportAtk]: MailReportAtkView;
    [ViewConst.MailReportDef]: MailReportAtkView;
    [ViewConst.MailReportDetect]: MailReportAtkView;
    [ViewConst.MailInbox]: MailInboxView;
    [ViewConst.MailSave]: MailSaveView;
    [ViewConst.MailDetail]: MailDetailView;
    [ViewConst.ReportQuick]: ReportQuickView;
    [ViewConst.MailReportAttkDetail]: MailReportAttackDetailView;
    [ViewConst.MailReporDetDetail]: MailReportDetDetailView;
    [ViewConst.MailReportTeamAttkDetail]: MailReportTeamAttackDetailView;
  }
}

const { UI_Main, UI_Popup, FIXED_UI } = LayerManager;

/**
 * The braces are shorthand: each makes an object whose key is the name of the class, so renaming a
 * class renames that key too.
 */
export const views: ViewList = [
  [ViewConst.ReportQuick, { ReportQuickView }, FIXED_UI],
  [ViewConst.Mail, { MailView }, UI_Main],
  [ViewConst.MailDetail, { MailDetailView }, UI_Popup],
  [ViewConst.MailReportAttkDetail, { MailReportAttackDetailView }, UI_Popup],
  [ViewConst.MailReporDetDetail, { MailReportDetDetailView }, UI_Popup],
  [ViewConst.MailReportTeamAttkDetail, { MailReportTeamAttackDetailView }, UI_Popup],
];
