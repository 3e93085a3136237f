/** The environments a developer can choose. A build may also be a "RELEASE", which every table treats as PROD. */
export const Env = { PROD: 'PROD', PRE_PROD: 'PRE_PROD', STAGE: 'STAGE' } as const;
export type Env = (typeof Env)[keyof typeof Env];

export const EnvTitle: Record<Env, string> = {
  PROD: 'Production',
  PRE_PROD: 'Pre production',
  STAGE: 'Stage',
};
