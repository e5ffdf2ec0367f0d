const TONES = [
  { frequency: 659, start: 0 },
  { frequency: 880, start: 0.11 },
];

let audio: AudioContext | undefined;

/** Two soft tones, one above the other. */
export function playNotificationSound(): void {
  // Before the first touch browsers hold every sound back, and would play them all at once afterwards.
  if (typeof AudioContext === 'undefined' || !navigator.userActivation?.hasBeenActive) return;
  audio ??= new AudioContext();
  audio.resume().then(
    () => TONES.forEach(playTone),
    () => undefined,
  );
}

function playTone({ frequency, start }: (typeof TONES)[number]): void {
  if (!audio) return;
  const begin = audio.currentTime + start;
  const tone = new OscillatorNode(audio, { frequency, type: 'sine' });
  const volume = new GainNode(audio, { gain: 0 });
  volume.gain.linearRampToValueAtTime(0.12, begin + 0.02);
  volume.gain.exponentialRampToValueAtTime(0.0001, begin + 0.5);
  tone.connect(volume).connect(audio.destination);
  tone.start(begin);
  tone.stop(begin + 0.55);
}
