/** A browser's files are the addresses of what the page holds in memory. */
export const TavrRNFileDownloader = {
  async downloadToCacheFolder(address: string): Promise<string> {
    const answer = await fetch(address);
    // Read in any case: an answer that nobody reads keeps its connection.
    const file = await answer.blob();
    if (!answer.ok) throw new Error(`The file can't be had: ${answer.status}`);
    return URL.createObjectURL(file);
  },
};

export const doesFileExist = async (path: string): Promise<boolean> => path.startsWith('blob:');
