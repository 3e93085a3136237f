import { type RequestState, RequestStatus } from './types';

export const idle: RequestState = { status: RequestStatus.IDLE, error: null };
export const pending: RequestState = { status: RequestStatus.PENDING, error: null };
export const succeeded: RequestState = { status: RequestStatus.SUCCESS, error: null };
export const failed = (error: unknown): RequestState => ({ status: RequestStatus.FAILURE, error });
