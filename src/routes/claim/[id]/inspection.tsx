import { NotBuilt } from '@/runtime/NotBuilt';

export default function Inspection() {
  return <NotBuilt />;
}
