// `npm start`: the app with live reload beside the stand-in bank.
import { spawnSync } from 'node:child_process';
import { installPackages, node } from './setup.mjs';

installPackages();
// From here on the project's own Node runs.
const { status } = spawnSync(node, ['scripts/serve.mjs'], { stdio: 'inherit' });
process.exit(status ?? 0);
