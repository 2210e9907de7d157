import {randomUUID} from 'expo-crypto';
import {File, Paths} from 'expo-file-system';

/** Files from outside, kept only as long as the phone likes. */
export const TavrRNFileDownloader = {
  /** Gives the file's local path. */
  async downloadToCacheFolder(address: string): Promise<string> {
    const {uri} = await File.downloadFileAsync(address, new File(Paths.cache, randomUUID()));
    return uri;
  },
};

export const doesFileExist = async (path: string): Promise<boolean> => new File(path).exists;
