/*
 * Connects `SHOW_PLAYER` to its flow; `takeLeading` ignores further requests while one is still
 * running.
 */
import { takeLeading } from 'redux-saga/effects';
import { SHOW_PLAYER } from './actions';
import { onShowPlayerModal } from './flows/onShowPlayerModal';

export const playerWatchers = [() => takeLeading(SHOW_PLAYER, onShowPlayerModal)];
