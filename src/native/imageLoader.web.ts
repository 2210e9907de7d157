// Loads pictures. The bundler puts this module in place of the library's (see metro.config.js), which loads and decodes
// a picture anew for each place that shows it, and draws that place twice more.
type Loaded = (event: object) => void;

interface Loader {
  has(uri: string): boolean;
  load(uri: string, onLoad: Loaded, onError: (event: object) => void): number | undefined;
}

const {default: loader} = require('react-native-web/dist/modules/ImageLoader') as {default: Loader};

const loaded = new Set<string>();

const ownLoader: Loader = {
  ...loader,
  has: uri => loaded.has(uri) || loader.has(uri),
  load(uri, onLoad, onError) {
    if (loaded.has(uri)) {
      onLoad({nativeEvent: {}});
      return undefined;
    }
    return loader.load(
      uri,
      event => {
        // Those that carry their own data are long, and known to it.
        if (!loader.has(uri)) loaded.add(uri);
        onLoad(event);
      },
      onError,
    );
  },
};

export default ownLoader;
