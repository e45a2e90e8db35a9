import { NotBuilt } from '@/runtime/NotBuilt';

export default function ClaimDecision() {
  return <NotBuilt />;
}
