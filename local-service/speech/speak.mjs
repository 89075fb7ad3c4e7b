// A program of its own: reads the text that it is given aloud, and writes that as a WAV file.
import { text } from 'node:stream/consumers';
import speaker from 'espeak-ng';

const words = await text(process.stdin);
const { FS } = await speaker({
  arguments: ['-v', 'vi-vn-x-south', '-s', '150', '-w', 'voice.wav', '-f', 'words.txt'],
  // As an argument, a text could be taken for an option.
  preRun: [(machine) => machine.FS.writeFile('words.txt', words)],
});
process.stdout.write(FS.readFile('voice.wav'));
