import { NotBuilt } from '@/runtime/NotBuilt';

export default function StepUp() {
  return <NotBuilt />;
}
