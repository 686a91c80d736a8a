import { leaf } from '#engine/layout/node.ts';
import { TalentView } from './TalentView.ts';

/** One talent: `this.talentIcon.setData(row, status)`. */
export const talentView = leaf<TalentView, { showMore?: boolean; locked?: boolean }>(TalentView);
