/** A browser's files are the addresses of what the page holds in memory. */
export const TavrRNFileDownloader = {
  async downloadToCacheFolder(address: string): Promise<string> {
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(`The file can't be had: ${answer.status}`);
    return URL.createObjectURL(await answer.blob());
  },
};

export const doesFileExist = async (path: string): Promise<boolean> => path.startsWith('blob:');
