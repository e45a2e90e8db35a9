import { NotBuilt } from '@/runtime/NotBuilt';

export default function Repair() {
  return <NotBuilt />;
}
