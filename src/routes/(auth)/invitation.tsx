import { NotBuilt } from '@/runtime/NotBuilt';

export default function Invitation() {
  return <NotBuilt />;
}
