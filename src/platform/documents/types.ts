/** Reads and writes the client's own text files, by their names. */
export interface Documents {
  exists(name: string): Promise<boolean>;
  /** Rejects when there is no such file. */
  readFile(name: string): Promise<string>;
  /** Replaces the whole file; an interrupted write leaves the old one. */
  writeFile(name: string, text: string): Promise<void>;
  /**
   * Writes the text before it returns, for an app that may end right after the call. An interrupted write damages the
   * file.
   */
  writeSync(name: string, text: string): void;
  /** Empty when there is no such file. */
  readSync(name: string): string;
  /** Rejects when there is no such file. */
  deleteFile(name: string): Promise<void>;
}
