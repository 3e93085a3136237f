/** Text files of the client's own, by name. */
export interface Documents {
  exists(name: string): Promise<boolean>;
  /** Rejects when there is no such file. */
  readFile(name: string): Promise<string>;
  /** Replaces the whole file; an interrupted write leaves the old one. */
  writeFile(name: string, text: string): Promise<void>;
  /** Rejects when there is no such file. */
  deleteFile(name: string): Promise<void>;
}
