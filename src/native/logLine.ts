export interface FileLog {
  info(tag: string, text: string): void;
  warning(tag: string, text: string): void;
  error(tag: string, text: string): void;
  /** All lines as a zip file, as a data address. */
  zipLogs(): Promise<string>;
}

/** One entry is one line, whatever the text holds. */
export const logLine = (level: string, tag: string, text: string): string =>
  `${new Date().toISOString()} ${level} [${tag}] ${text.replace(/\r?\n/g, '\\n')}\n`;

/** The three levels over one way of writing a line. */
export const levelsOver = (write: (line: string) => void): Omit<FileLog, 'zipLogs'> => ({
  info: (tag, text) => write(logLine('info', tag, text)),
  warning: (tag, text) => write(logLine('warning', tag, text)),
  error: (tag, text) => write(logLine('error', tag, text)),
});
