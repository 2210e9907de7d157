/*
 * Describes a gallery's items, beside a gallery that draws nothing.
 */
import type {ReactNode} from 'react';

export interface GalleryItem {
  title: string;
  draw: () => ReactNode;
}

/** Browsers have it. */
export const Gallery = () => null;
