import type {Device} from '../types';
import {later} from './answering';
import type {ExpoClasses} from './expoClasses';
import {send} from './requests';

const DEFAULT_SECONDS = 10;

/** Of a WebM film: its element "duration", in milliseconds. */
function secondsOf(film: Buffer): number {
  const at = film.indexOf(Buffer.from([0x44, 0x89, 0x88]));
  return at < 0 ? DEFAULT_SECONDS : film.readDoubleBE(at + 3) / 1000;
}

type Status = 'idle' | 'loading' | 'readyToPlay' | 'error';

/** Loads its film and lets its time pass; there is no picture. */
export function videoModule(device: Device, {SharedObject}: ExpoClasses): object {
  class VideoPlayer extends SharedObject {
    status: Status = 'idle';
    playing = false;
    duration = 0;
    currentTime = 0;
    /** Seconds; 0 tells nothing. */
    timeUpdateEventInterval = 0;
    bufferOptions = {};
    muted = false;
    loop = false;
    volume = 1;
    playbackRate = 1;
    private film = 0;

    constructor(source: {uri?: string} | null) {
      super();
      void this.#load(source);
    }

    play() {
      if (this.playing) return;
      this.#tellPlaying(true);
      this.#goOn(this.film);
    }
    pause() {
      if (this.playing) this.#tellPlaying(false);
    }
    replay() {
      this.currentTime = 0;
      this.play();
    }
    seekBy(seconds: number) {
      this.currentTime = Math.min(this.duration, Math.max(0, this.currentTime + seconds));
    }
    replace(source: {uri?: string} | null) {
      void this.#load(source);
    }
    async replaceAsync(source: {uri?: string} | null) {
      await this.#load(source);
    }
    override release() {
      this.film++;
    }

    async #load(source: {uri?: string} | null): Promise<void> {
      const film = ++this.film;
      this.currentTime = 0;
      if (!source?.uri) return this.#tellStatus('idle');
      this.#tellStatus('loading');
      try {
        const answer = await send(device, {method: 'GET', url: source.uri, headers: []});
        if (film !== this.film) return;
        if (answer.status >= 400) throw new Error(`The answer has the status ${answer.status}`);
        this.duration = secondsOf(answer.bytes);
        this.#tellStatus('readyToPlay');
        if (this.playing) this.#goOn(film);
      } catch (error) {
        if (film === this.film) this.#tellStatus('error', (error as Error).message);
      }
    }

    #goOn(film: number): void {
      const step = this.timeUpdateEventInterval || 0.5;
      later(
        device,
        () => {
          if (!this.playing || film !== this.film || this.status !== 'readyToPlay') return;
          this.currentTime = Math.min(this.duration, this.currentTime + step * this.playbackRate);
          if (this.timeUpdateEventInterval) this.emit('timeUpdate', {currentTime: this.currentTime});
          if (this.currentTime >= this.duration) {
            this.emit('playToEnd');
            if (!this.loop) return this.#tellPlaying(false);
            this.currentTime = 0;
          }
          this.#goOn(film);
        },
        step * 1000,
      );
    }

    #tellPlaying(isPlaying: boolean): void {
      this.playing = isPlaying;
      device.run(() => this.emit('playingChange', {isPlaying, oldIsPlaying: !isPlaying}));
    }

    #tellStatus(status: Status, message?: string): void {
      const oldStatus = this.status;
      this.status = status;
      const error = message === undefined ? undefined : {message};
      device.run(() => this.emit('statusChange', {status, oldStatus, error}));
    }
  }

  return {VideoPlayer, isPictureInPictureSupported: () => true};
}
