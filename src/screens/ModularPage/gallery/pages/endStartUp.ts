import { endStartUpTiming } from 'src/tracking/timing/endStartUpTiming';

export const endStartUp = () => endStartUpTiming({ condition: 'COLDSTART - logged in' });
