import {File, Paths} from 'expo-file-system';
import {levelsOver, type FileLog} from './logLine';

// The archive goes out with a report over a mobile network, so two files of this size are the most.
const LARGEST_FILE = 1_000_000;

// An iPhone's backup takes the documents along, and health data may not go there.
const current = () => new File(Paths.cache, 'tavrin.log');
const previous = () => new File(Paths.cache, 'tavrin-previous.log');

function write(line: string): void {
  try {
    const file = current();
    if (file.exists && file.size > LARGEST_FILE) file.moveSync(previous(), {overwrite: true});
    current().writeSync(line, {append: true});
  } catch {
    // A full phone must not stop the app; the log has a gap.
  }
}

export const nativeFileLog: FileLog = {
  ...levelsOver(write),
  async zipLogs() {
    const {zipAsDataUrl} = await import('./logArchive');
    const texts = await Promise.all([previous(), current()].map(file => (file.exists ? file.text() : '')));
    return zipAsDataUrl({'tavrin.log': texts.join('')});
  },
};
