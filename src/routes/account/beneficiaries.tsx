import { NotBuilt } from '@/runtime/NotBuilt';

export default function Beneficiaries() {
  return <NotBuilt />;
}
