// Many pictures side by side, each with its name above.
import {createCanvas, loadImage} from '@napi-rs/canvas';
import {systemFont} from './text';

export interface NamedPicture {
  name: string;
  picture: Buffer;
}

const MOST_IN_A_ROW = 8;
const GAP = 12;
const NAME_HEIGHT = 24;

export async function drawSheet(named: NamedPicture[], width = 300): Promise<Buffer> {
  const pictures = await Promise.all(named.map(({picture}) => loadImage(picture)));
  // All rows are as high as the tallest picture once it is brought to the common width: one of 600
  // by 1200 becomes 600 high at a width of 300.
  const height = Math.ceil(Math.max(...pictures.map(picture => (picture.height / picture.width) * width)));
  // About twice as many columns as rows: 8 pictures make 4 columns and 2 rows. From 32 pictures
  // on, only the rows grow.
  const columns = Math.min(MOST_IN_A_ROW, Math.ceil(Math.sqrt(2 * named.length)));
  const rows = Math.ceil(named.length / columns);
  // The one gap added at the end closes the right and the lower edge.
  const canvas = createCanvas(columns * (width + GAP) + GAP, rows * (height + NAME_HEIGHT + GAP) + GAP);
  const context = canvas.getContext('2d');
  context.fillStyle = '#444';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.fillStyle = '#fff';
  context.font = systemFont(14, '500');
  context.textBaseline = 'middle';
  named.forEach(({name}, i) => {
    const x = GAP + (i % columns) * (width + GAP);
    const y = GAP + Math.floor(i / columns) * (height + NAME_HEIGHT + GAP);
    // The last argument is the most room a name may take; a longer one is squeezed instead of
    // running into its neighbour.
    context.fillText(name, x, y + NAME_HEIGHT / 2, width);
    context.drawImage(
      pictures[i]!,
      x,
      y + NAME_HEIGHT,
      width,
      (pictures[i]!.height / pictures[i]!.width) * width,
    );
  });
  return canvas.encode('png');
}
