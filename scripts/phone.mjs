// npm run phone -- MyWallet: a screen as a phone shows it, as a picture in dist/phone. See phones/README.md.
import {installPackages, root} from './lib/install.mjs';
import {start} from './lib/processes.mjs';

installPackages();
const look = start(process.execPath, ['--import', 'tsx', 'phones/look.ts', ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
});
look.on('exit', code => process.exit(code ?? 1));
