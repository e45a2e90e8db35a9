import { NotBuilt } from '@/runtime/NotBuilt';

export default function Checklist() {
  return <NotBuilt />;
}
