import { call, put, select } from 'redux-saga/effects';
import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import type { StripeData } from 'src/services/content/types';
import { getStripeData } from 'src/services/data-manager/pages';
import { type getChannelsPrograms, getChannelsProgramsSuccess } from '../actions';
import { parseEpgPrograms } from '../parseEpgPrograms';
import { selectEpgParams } from '../selectors';
import type { EpgParams } from '../types';

const MAX_PROGRAMS = 2000;

export function* onGetChannelsPrograms({ payload }: ReturnType<typeof getChannelsPrograms>) {
  const { channels, programsDatasource } = payload;
  try {
    const { startDay, endDay }: EpgParams = yield select(selectEpgParams);
    // The contract with the former guide's service demands times that are shifted by the device's offset from UTC. In
    // Oslo in summer, they are two hours early.
    const utcOffsetMs = new Date().getTimezoneOffset() * -60_000;
    const localSeconds = (date: Date) => Math.floor((date.getTime() - utcOffsetMs) / 1000);
    const dataSource: DataSource = {
      ...programsDatasource,
      params: {
        ...programsDatasource.params,
        filter: [
          `channel_id[${channels.map(({ id }) => id).join(',')}]`,
          `air_time_start[gt|${localSeconds(startDay)}]`,
          `air_time_start[lt|${localSeconds(endDay)}]`,
        ],
        size: MAX_PROGRAMS,
      },
    };
    const programs: StripeData | undefined = yield call(getStripeData, { dataSource });
    if (!programs) return;
    const data = parseEpgPrograms(programs.items, channels, startDay, endDay);
    yield put(getChannelsProgramsSuccess({ epgParams: { startDay, endDay }, data }));
  } catch (error) {
    warn('onGetChannelsPrograms', error);
  }
}
