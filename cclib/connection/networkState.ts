/*
 * Declares the two connection states as runtime constants and as a type of the same name.
 */
import { type ConstantOf, enumeration } from 'cclib/model/enumeration';

export const NetworkState = enumeration('quellar.connection.NetworkState', ['CONNECTED', 'DISCONNECTED']);
export type NetworkState = ConstantOf<typeof NetworkState>;
