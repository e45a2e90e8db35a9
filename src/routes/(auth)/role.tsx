import { NotBuilt } from '@/runtime/NotBuilt';

export default function RoleSelect() {
  return <NotBuilt />;
}
