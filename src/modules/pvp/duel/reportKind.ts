import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';

addReportKinds({ [RpTargetType.KINGBATTLE]: { seenBy: 'defender' } });
