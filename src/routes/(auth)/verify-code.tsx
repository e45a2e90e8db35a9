import { NotBuilt } from '@/runtime/NotBuilt';

export default function Verify() {
  return <NotBuilt />;
}
