import { NotBuilt } from '@/runtime/NotBuilt';

export default function Explore() {
  return <NotBuilt />;
}
