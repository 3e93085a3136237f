/** The environments that a developer can choose. A build can also be a "RELEASE", which all tables treat like PROD. */
export const Env = { PROD: 'PROD', PRE_PROD: 'PRE_PROD', STAGE: 'STAGE' } as const;
export type Env = (typeof Env)[keyof typeof Env];

export const EnvTitle: Record<Env, string> = {
  PROD: 'Production',
  PRE_PROD: 'Pre production',
  STAGE: 'Stage',
};
