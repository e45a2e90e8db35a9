import { NotBuilt } from '@/runtime/NotBuilt';

export default function Incident() {
  return <NotBuilt />;
}
