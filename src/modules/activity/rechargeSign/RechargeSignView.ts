/*
 * Lists the daily top-up rewards, one `RechargeSignItem` for each day, read from the event's data
 * in the model.
 */
import { sortedBy } from '#common/records/sortedBy.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { RechargeSignItem } from './RechargeSignItem.ts';
import type { RechargeSignVo } from './RechargeSignVo.ts';

const record = () => modelOf(ControllerConst.RechargeSign)?.actData;

/**
 * The claim state comes first and the day decides within the same state, so a row can move when
 * its reward is claimed.
 */
const sorted = ({ confs }: RechargeSignVo) =>
  sortedBy(
    confs,
    ({ awdState }) => awdState,
    ({ day }) => day,
  );

export class RechargeSignView extends eventListPage(RechargeSignItem, record, sorted, {
  line: () => App.tr(1425),
}) {
  protected override _resGroup = 'release_10034';
}
