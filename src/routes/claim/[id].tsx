import { NotBuilt } from '@/runtime/NotBuilt';

export default function ClaimDetail() {
  return <NotBuilt />;
}
