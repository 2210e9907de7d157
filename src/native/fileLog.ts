import {File, Paths} from 'expo-file-system';
import {logLine, zipAsDataUrl, type FileLog} from './logArchive';

// The archive goes out with a report over a mobile network, so two files of this size are the most.
const LARGEST_FILE = 1_000_000;

const current = () => new File(Paths.document, 'tavrin.log');
const previous = () => new File(Paths.document, 'tavrin-previous.log');

function write(line: string): void {
  try {
    const file = current();
    if (file.exists && file.size > LARGEST_FILE) {
      if (previous().exists) previous().delete();
      file.move(previous());
    }
    current().write(line, {append: true});
  } catch {
    // A full phone must not stop the app; the log has a gap.
  }
}

export const nativeFileLog: FileLog = {
  info: (tag, text) => write(logLine('info', tag, text)),
  warning: (tag, text) => write(logLine('warning', tag, text)),
  error: (tag, text) => write(logLine('error', tag, text)),
  async zipLogs() {
    const texts = await Promise.all([previous(), current()].map(file => (file.exists ? file.text() : '')));
    return zipAsDataUrl({'tavrin.log': texts.join('')});
  },
};
