const NAME = 'tavrin-picture.png';

/** Shares a real file where the browser can, else downloads it. */
export async function sharePicture(dataUrl: string, title?: string): Promise<void> {
  const picture = await (await fetch(dataUrl)).blob();
  const file = new File([picture], NAME, {type: 'image/png'});
  if (navigator.canShare?.({files: [file]})) {
    try {
      return await navigator.share({files: [file], title});
    } catch (error) {
      // The user has closed the sheet. Any other refusal leaves the download.
      if (error instanceof DOMException && error.name === 'AbortError') return;
    }
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = NAME;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 1000);
}
