import { NotBuilt } from '@/runtime/NotBuilt';

export default function Profile() {
  return <NotBuilt />;
}
