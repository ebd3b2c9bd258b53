import type { UploadedFile } from '@/components/form/fields'
import { useAuthorization } from '@/modules/account/store'
import type { Job, PersonFile, Residence } from './api'

/** A file in its form. A chosen code has its name in a second field. */
export interface Draft extends Omit<PersonFile, 'expertWorkExperience' | 'titlePhotos1'> {
  expertEduName?: string
  /** The codes from the country down to the region, joined by ",". Until one is chosen, the stored code alone. */
  cityAll: string
  cityAllName?: string
  works: Job[]
  photo: UploadedFile[]
  titlePhotos: UploadedFile[]
  /** The phone number with which a new file was last sent. */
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

/** A new file belongs to the user's own organisation. */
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

/** After the country come province, city and county. A missing one is sent empty, to replace a former one. */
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
  // The service never changes these two. It keeps what it has if they are empty.
  ...(draft.uuid && { expertPhone: '', expertIdCard: '' }),
})
