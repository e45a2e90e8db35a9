import { type Box, boxAt, slice } from './box';

interface Entry {
  readonly at: number;
  readonly task: string;
  readonly id: string;
}

type Task = (box: Box, id: string) => void;

const agenda = slice<Entry[]>('agenda', () => []);
const tasks: Record<string, Task> = {};

/** Names something that happens by itself, and gives the function that puts it on the agenda. */
export function task(name: string, run: Task): (box: Box, afterMs: number, id: string) => void {
  tasks[name] = run;
  return (box, afterMs, id) => void agenda(box).push({ at: box.now() + afterMs, task: name, id });
}

/** Does all that was due since the last request, in its order and each at its own moment. */
export function catchUp(box: Box): void {
  const until = box.now();
  for (;;) {
    const due = agenda(box).filter(({ at, task }) => at <= until && tasks[task]);
    if (due.length === 0) return;
    const next = due.reduce((first, entry) => (entry.at < first.at ? entry : first));
    agenda(box).splice(agenda(box).indexOf(next), 1);
    tasks[next.task]?.(boxAt(box, next.at), next.id);
  }
}
