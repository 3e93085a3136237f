import { envRecords } from './envRecords';
import { selectEnvValue } from './selectEnvValue';

export const ENV_CONFIG = (env?: string) => selectEnvValue({ ...envRecords, RELEASE: envRecords.PROD }, env);
