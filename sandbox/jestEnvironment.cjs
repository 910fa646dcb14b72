const { fork } = require('node:child_process');
const path = require('node:path');
const PresetEnvironment = require(require('jest-expo/android/jest-preset').testEnvironment);

let workerSandboxUrl;

function forkSandbox() {
  return new Promise((resolve, reject) => {
    const child = fork(path.join(__dirname, 'main.ts'), {
      execArgv: [],
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    });
    child.once('exit', (code) => reject(new Error(`The sandbox stopped with code ${code}.`)));
    child.once('message', (url) => {
      child.unref();
      child.channel.unref();
      resolve(url);
    });
  });
}

/** Gives each Jest worker one sandbox, whose address is set before any module of the app reads it. */
module.exports = class SandboxEnvironment extends PresetEnvironment {
  async setup() {
    await super.setup();
    workerSandboxUrl ??= forkSandbox();
    this.global.process.env.EXPO_PUBLIC_SANDBOX = '1';
    this.global.process.env.EXPO_PUBLIC_SANDBOX_URL = await workerSandboxUrl;
  }
};
