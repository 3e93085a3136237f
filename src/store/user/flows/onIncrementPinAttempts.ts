import { put, select } from 'redux-saga/effects';
import { selectAllowedWrongAttempts, selectWrongAttemptsLockDuration } from '../../config/selectors';
import { blockPin, incrementWrongPinAttempts } from '../actions';
import { selectPinState } from '../selectors';
import type { PinState } from '../types';

/** Used if the configuration limits the attempts, but doesn't say how long the PIN is blocked. */
const USUAL_LOCK_MS = 5 * 60_000;

export function* onIncrementPinAttempts() {
  const allowedWrongAttempts = wholeNumber(yield select(selectAllowedWrongAttempts));
  const lockDurationMs = wholeNumber(yield select(selectWrongAttemptsLockDuration));
  const { numberOfWrongAttempts }: PinState = yield select(selectPinState);
  // Without a configured limit a PIN never locks.
  if (allowedWrongAttempts !== undefined && numberOfWrongAttempts + 1 >= allowedWrongAttempts) {
    yield put(blockPin(Date.now() + (lockDurationMs ?? USUAL_LOCK_MS)));
  } else {
    yield put(incrementWrongPinAttempts());
  }
}

/** The configuration contains these numbers as texts. */
function wholeNumber(setting: unknown): number | undefined {
  const value = Number.parseInt(String(setting), 10);
  return Number.isNaN(value) ? undefined : value;
}
