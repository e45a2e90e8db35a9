import { NotBuilt } from '@/runtime/NotBuilt';

export default function ClaimTimeline() {
  return <NotBuilt />;
}
