/** The client knows two platforms; a browser counts as one of them. */
export type OsName = 'ios' | 'android';
