import { NotBuilt } from '@/runtime/NotBuilt';

export default function Issuance() {
  return <NotBuilt />;
}
