import { NotBuilt } from '@/runtime/NotBuilt';

export default function VerifyScan() {
  return <NotBuilt />;
}
