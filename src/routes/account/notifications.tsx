import { NotBuilt } from '@/runtime/NotBuilt';

export default function Preferences() {
  return <NotBuilt />;
}
