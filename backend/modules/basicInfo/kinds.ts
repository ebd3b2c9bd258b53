/** One kind of record that a mine keeps, known by the stem of its paths. */
export interface Kind {
  /**
   * Must be unique among the kinds: records carry it as their kind, and the paths built from it
   * are merged into one table, where a later entry would replace an earlier one with the same
   * path. The lower-case start matters too, because maintainPath uses the word twice, once as it
   * is and once capitalised.
   */
  name: string
  /** The card on the dashboard under which it is filled in. */
  section: string
  /** How it is read where a mine has a single record; the others are lists. */
  view?: string
  /** The page is the whole answer, without a code. */
  isBare?: boolean
  /** What a complete record holds. */
  fields: string[]
}

/**
 * Raises the first letter only, so coalCorpBasic becomes CoalCorpBasic and keeps its inner
 * capitals.
 */
const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

/**
 * The view defaults to the capitalised name after the word view, as coalSummaryInfo gives
 * viewCoalSummaryInfo; coalCorpBasic and coalWorkPerson pass their own because their paths don't
 * follow that pattern. Fields are split at runs of blanks and line breaks, so a long text may
 * wrap. The text must not begin or end with a blank, though, since split would then yield an empty
 * field name that statusOf counts as missing.
 */
const single = (section: string, name: string, fields: string, view = `view${capital(name)}`): Kind => ({
  name,
  section,
  view,
  fields: fields.split(/\s+/),
})
/**
 * Leaves view unset, and that alone makes createRecords give the kind a page to read and paths to
 * add and change records, instead of a single view.
 */
const list = (section: string, name: string, fields: string): Kind => ({ name, section, fields: fields.split(/\s+/) })
/**
 * Differs from list only in isBare. The page then goes out without the ok wrapper, even when it is
 * empty, and the records carry their id as a number.
 */
const bareList = (section: string, name: string, fields: string): Kind => ({
  ...list(section, name, fields),
  isBare: true,
})

/**
 * The kind coalCorpBasic gives coalCorpBasic/maintainCoalCorpBasic. In createRecords only kinds
 * with a view are written through this path; lists are written at their plain name.
 */
export const maintainPath = ({ name }: Kind) => `${name}/maintain${capital(name)}`

/**
 * The order shows outside: sections are reported in the order in which they first appear here.
 * Kinds that share a section are counted together, so WellFieldInfo expects 14 + 9 + 9 = 32 fields
 * of a mine without records, and 14 + 18 + 18 = 50 with two seams and two wellbores. A field added
 * here lowers the rate of records that lack it and is answered as null until it is filled in.
 * Values outside these lists are still stored and shown, but not counted.
 */
export const kinds: Kind[] = [
  single(
    'MineInfoBasic',
    'coalCorpBasic',
    `csUniformSocialCreditCode csMineName csMineAddr csCoalClassCode csMineTypeCode csEconomicTypeCode csParentCode
    csAffiliateGroupCode csRegionId csMonitorAgencyCode csMineRelationTypeCode csXkzStatusCode csLegalName csLegalTel
    csMainChargeName csMainChargePost csMainChargePhone csDispatchTel csFaxTel csDispatchDirector csDispatchDirectorTel
    csRemark`,
    'viewCoalBasicInfo',
  ),
  single(
    'MineWellSummary',
    'coalSummaryInfo',
    `csStandardLevelCode csMineStateCode csReconstructionFlag csRestructureFlag csStopProdFlag csClosePlanFlag
    csDesignOutput csProvedOutput csOutputLastYear csBuildTime csProductDate csMineClassCode csSafetyCost
    csSafetyCostPerton`,
  ),
  single(
    'ProduceSkillAndMethod',
    'coalProdMethod',
    'csDigTypeCode csDevelopTypeCode csVentilationMehtodCode csTransmitTypeCode csPowerTypeCode',
  ),
  single(
    'WellFieldInfo',
    'coalIkedaInfo',
    `csIkedaRange csMineArea csIkedaAreaPoint csAdjacentMine csGeologicalProfile csApprovedDepth csHisMaxmineDepth
    csCurrentMaxmineDepth csAllowMineElevation csLowestLevel csLowestCoalElevation csLowestHeadElevation csInwellNum
    csReturnwellNum`,
  ),
  bareList(
    'WellFieldInfo',
    'coalSeam',
    `csSeamName csMajorCoalType csGeologicalReserves csRecoverableReserves csAverageThickness csMaximumThickness
    csOverlaySeamDistance csUnderlySeamDistance csAverageSeamInclination`,
  ),
  bareList(
    'WellFieldInfo',
    'coalWellbore',
    `csWellboreName csWellboreCode csWellLongitude csWellLatitude csWellElevation csDepth csSectionArea csDip
    csMineTunnelsupportstyleCode`,
  ),
  single(
    'MiningSetup',
    'coalMineLayout',
    `csProductionHplaneNum csRecoverLevel csProductionMiningAreaNum csCoalMineTotal csCoalMineFill csCoalMineFull
    csCoalMineNormal csCoalMineBlast csDriveMineTotal csDriveMineComp csDriveMineGunner csDriveMineArtillery`,
  ),
  single(
    'DisasterGuardInfo',
    'coalDisasterInfo',
    `csGeohazardTypeCode csGasLevelCode csGasAbs csGasCom csTotalInairAmount csTotalReturnAirAmount csTotalNeedAirAmount
    csPyrophorisityLevelCode csSelfignitionPeriod csExplosiveLevelCode csExplosivenessIndex csGeologyTypeCode
    csRflithologyText csRockburstCode csRiskAssessment csRockburstThreat csHighTempPrev csHydrologyTypeCode
    csFloodTypeCode csHighestWaterLevel csDisplacementMax csWaterinrushMax csWaterinrushNormal csWaterSumpCapacity
    csDrainPipeDiameter csLastAccidentDate csLastAccidentTypeCode csLastAccidentDeath csHismaxAccidentDate
    csHismaxAccidentTypeCode csHismaxAccidentDeath`,
  ),
  list(
    'MiningWorkSpace',
    'coalReturnWorkFace',
    `csWorkFaceCode csWorkFaceName csSeamName csMineGatherstyleCode csMineVentilatestyleCode
    csMineTunnelsupportstyleCode csWorkFaceLength csMineHeight csPlanMineTime csActualMineTime csRemainMineLength
    csMonthOutput`,
  ),
  list(
    'DiggingWorkSpace',
    'coalDriveWorkFace',
    `csWorkFaceCode csWorkFaceName csSeamName csMineDrivestyleCode csMineTunnelsupportstyleCode csDesignLength
    csDriveLength csSeamThickness csSeamInclination csFanPower csBlowingRate csRflithologyText csRoadwaySection
    csPlanMineTime csActualMineTime`,
  ),
  list(
    'ConstructionOrg',
    'coalConstructUnit',
    'csConstructUnitName csQualifcertNum csQualifcertLevel csSafeliceNum csSafeliceExpiradate',
  ),
  list(
    'SupervisionOrg',
    'coalSupervisionUnit',
    'csSupervisionUnitName csQualifcertNum csQualifcertLevel csQualifcertExpiradate',
  ),
  single('HostingOrg', 'coalCustodyUnit', 'csContractHostFlag csQualifcertNum csQualifcertDate csCustodyGroup'),
  list('EmergencyRescueTeam', 'coalEmergencyTeam', 'csEmergencyName csEmergencyDistance'),
  bareList('MineBluePrint', 'coalDrawing', 'csDrawingSummary csDrawingTypeCode'),
  list(
    'InfoAndMonitorSystem',
    'coalSubsystem',
    'csSubsystemName csSubsystemTypeCode csSubsystemModel csSubsystemManufacturer',
  ),
  single(
    'OperatorInfo',
    'coalWorkPerson',
    'csTotalNum csUnderNum csClassMaxNum csCoalFaceMaxNum csDriveWorkFaceMaxNum csWorkSchedule',
    'viewWorkPerson',
  ),
  list(
    'IdAndLicenseInfo',
    'coalLicense',
    'csLicenseTypeCode csLicenseCode csAwardMechanism csAwardDate csEffectiveDate csFailureDate csRevocationDate',
  ),
  bareList(
    'MiningWorkspaceYearReport',
    'coalReturnWorkFacePro',
    `csReportingYear csRecoveryPercentage csAutomaticMiningNumbers csAutomaticMiningProduction csFullyMechanizedNumbers
    csFullyMechanizedProduction csCommonMiningNumbers csCommonMiningProduction csGunsTakenNumbers csGunsTakenProduction
    csOtherNumbers csOtherProduction csMechanicalProductionRate csMachineAdoptRate`,
  ),
  bareList(
    'DiggingWorkspaceYearReport',
    'coalDriveWorkFacePro',
    `csReportingYear csAutomaticLoadingFootage csMachineLoadingFootage csNonMachineLoadingFootage
    csAutomaticDrivingFootage csComplexDrivingNumber csComplexDrivingFootage csBlastingDrivingNumber
    csBlastingDrivingFootage csOtherNumber csOtherFootage`,
  ),
]
