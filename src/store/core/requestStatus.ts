import { RequestStatus } from './types';

export const requestPending = (status: RequestStatus | undefined) => status === RequestStatus.PENDING;
export const requestSuccess = (status: RequestStatus | undefined) => status === RequestStatus.SUCCESS;
export const requestFailure = (status: RequestStatus | undefined) => status === RequestStatus.FAILURE;
