import type { UploadedFile } from '@/components/form/fields'
import { useAuthorization } from '@/modules/account/store'
import type { Job, PersonFile, Residence } from './api'

/** A file as its form holds it; beside a chosen code stands its name. */
export interface Draft extends Omit<PersonFile, 'expertWorkExperience' | 'titlePhotos1'> {
  expertEduName?: string
  /** The way to the region through all that lies above it; the code alone until it is chosen anew. */
  cityAll: string
  cityAllName?: string
  works: Job[]
  photo: UploadedFile[]
  titlePhotos: UploadedFile[]
  /** Under which a new file last went out. */
  sentPhone?: string
}

export const noJob: Job = {
  workDateStart: '',
  workDateEnd: '',
  companyName: '',
  department: '',
  position: '',
  workTasks: '',
}

export const nameIn = (address?: string | null) => (address ?? '').replace(/^.*\//, '')

/** Of somebody in the user's own organisation. */
export function newDraft(): Draft {
  const { orgId, orgName } = useAuthorization().userInfo.userDTO ?? {}
  const organisation = { insureOrgId: orgId, insureOrgName: orgName }
  return { uuid: '', expertName: '', ...organisation, cityAll: '', works: [], photo: [], titlePhotos: [] }
}

export function draftOf({ expertWorkExperience, titlePhotos1, ...file }: PersonFile): Draft {
  const [portrait] = file.photosList ?? []
  return {
    ...file,
    expertEdu: file.educationCode,
    expertEduName: file.expertEdu,
    cityAll: file.countyCode || file.cityCode || file.provinceCode || '',
    cityAllName: undefined,
    postState: String(file.postState ?? ''),
    works: expertWorkExperience ?? [],
    photo: portrait ? [{ id: file.picUuid ?? '', fileName: nameIn(portrait), path: portrait }] : [],
    titlePhotos: (titlePhotos1 ?? []).map(({ id, photoExplain, url }) => ({
      id,
      fileName: photoExplain ?? '',
      path: url ?? '',
    })),
  }
}

/** Behind the country come province, city and county. Whoever moves to a city without counties leaves his county. */
function residenceOf({ cityAll, cityAllName }: Draft): Residence {
  if (cityAllName === undefined) return {}
  const [, provinceCode = '', cityCode = '', countyCode = ''] = cityAll.split(',')
  const [, province = '', city = '', county = ''] = cityAllName.split('-')
  return { provinceCode, province, cityCode, city, countyCode, county }
}

/** The file as the service takes it. */
export const fileOf = ({ sentPhone: _, ...draft }: Draft) => ({
  ...draft,
  // The service gives a new file its key.
  uuid: draft.uuid || undefined,
  ...residenceOf(draft),
  educationCode: draft.expertEdu,
  expertEdu: draft.expertEduName,
  titlePhotos: draft.titlePhotos.map(({ id, fileName }) => `${id}&${fileName}`),
  // The service keeps what it has: neither is ever changed.
  ...(draft.uuid && { expertPhone: '', expertIdCard: '' }),
})
