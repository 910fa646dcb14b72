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

/** Gives a function that cancels the timers made in `scope`, those to come included. */
function trackTimers(scope) {
  const timers = new Set();
  let isStopped = false;

  for (const name of ['setTimeout', 'setInterval']) {
    const start = scope[name];
    scope[name] = Object.assign((...args) => {
      const timer = start(...args);
      if (isStopped) clearTimeout(timer);
      else timers.add(timer);
      return timer;
    }, start);
  }

  return () => {
    isStopped = true;
    timers.forEach(clearTimeout);
  };
}

/** Gives each Jest worker one sandbox, whose address is set before any module of the app reads it. */
module.exports = class SandboxEnvironment extends PresetEnvironment {
  async setup() {
    await super.setup();
    workerSandboxUrl ??= forkSandbox();
    this.global.process.env.EXPO_PUBLIC_SANDBOX = '1';
    this.global.process.env.EXPO_PUBLIC_SANDBOX_URL = await workerSandboxUrl;
    this.stopTimers = trackTimers(this.global);
  }

  /** The app is built to run until its process ends, so its sockets and timers are ended for it. */
  async teardown() {
    this.stopTimers?.();
    await fetch(`${await workerSandboxUrl}/__sandbox/reset`, { method: 'POST' });
    await super.teardown();
  }
};
