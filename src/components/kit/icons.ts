import {
  ChevronDown,
  ChevronLeft,
  ChevronRight,
  CircleHelp,
  FileText,
  Fingerprint,
  Grid3x3,
  Headset,
  Info,
  type LucideIcon,
  Settings,
  Share2,
  ShieldCheck,
  Smartphone,
} from '@lucide/vue'

/** Every icon name in use and its drawing; a name that a service sends and nobody drew shows `unknown`. */
export const icons: Record<string, LucideIcon> = {
  unknown: CircleHelp,
  back: ChevronLeft,
  down: ChevronDown,
  forward: ChevronRight,
  user_ic_about: Info,
  user_ic_share: Share2,
  user_ic_service: Headset,
  user_ic_set: Settings,
  user_ic_shuoming: FileText,
  user_ic_safe: ShieldCheck,
  user_ic_edition: Smartphone,
  ic_safe_fingerprint: Fingerprint,
  ic_safe_gesture: Grid3x3,
}
