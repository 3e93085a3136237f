/**
 * Builds the lookup from a television's model or series to its performance level. The names are
 * kept as one text per level, and `deviceModelLevels` splits these texts into map entries when the
 * module loads.
 */
export const deviceLevels = { LOW: 'LOW', MID: 'MID', HIGH: 'HIGH' } as const;
export type DeviceLevel = keyof typeof deviceLevels;

/**
 * Any run of spaces or line breaks separates two names, so the layout is free. A name listed under
 * two levels would get the later one, because the map keeps the last entry for a key.
 */
const MODELS_BY_LEVEL: Record<DeviceLevel, string> = {
  LOW: `
    UE43CU7172U UCU7000 UE43BU8072UXXH UBU8000 UE43BU8572UXXH 43NANO786QA UE50AU7170UXUA UAU7000 UE43AU7092UXXH
    UE43AU7172UXXH 43NANO753PR UE43T5300 UE43TU7092UXXH 43LK5910PLC`,
  MID: `
    QE43Q60CAUXUA 43UR78 QE43Q60BAUXUA 43UQ75003LF UE43AU8000UXUA UAU8000 UE43AU8072UXXH UE75AU8072UXXH 43UP75003LF
    43UP80003LR 43UP78006LC QE43Q60TAUXXH UE43TU8072UXXH UE43TU85000UXUA 43US662H9ZC 43UN74006LA 43UN73003LC UE49NU7302
    UNU7300 UE43RU7410UXUA URU7410 UE43RU7200 UE43RU7102KXXH 43UM7100PLB 43UM7300PLB UE43NU7090 UNU7090 UE32N4032
    43UK6450PLC 50UK6470PLC`,
  HIGH: '50QNED813QA',
};

const levels = Object.keys(deviceLevels) as DeviceLevel[];

/** The performance level of televisions by their exact model number or series. */
export const deviceModelLevels: ReadonlyMap<string, DeviceLevel> = new Map(
  levels.flatMap((level) =>
    MODELS_BY_LEVEL[level]
      .trim()
      .split(/\s+/)
      .map((model): [string, DeviceLevel] => [model, level]),
  ),
);
