// Opening a link of the app needs the verification gate, which lies above the controls: the shell
// hands the operation down when it starts.
import {parseQuery, splitLink} from '../../core/linkMessages';
type OpenLink = (path: string, params: Record<string, string>) => void;

let open: OpenLink = () => undefined;

export const setLinkOpener = (operation: OpenLink): void => {
  open = operation;
};

/** Takes a link path, with an optional query. */
export function openAppLink(link: string): void {
  const {path, query} = splitLink(link);
  open(path, parseQuery(query));
}
