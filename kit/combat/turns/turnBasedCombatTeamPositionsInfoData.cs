namespace Qorvel;

/// <summary>Where the members of a team stand when combat goes by turns.</summary>
public class turnBasedCombatTeamPositionsInfoData : DataAsset
{
    public int ID;
    public bool usedForPlayerTeam;
    public List<turnBasedCombatCharacterPositionsInfo> turnBasedCombatCharacterPositionsInfoList = [];

    /// <summary>One member's place, seen from the middle of the fight.</summary>
    public class turnBasedCombatCharacterPositionsInfo
    {
        public Vector3 positionValue, rotationValue;
    }
}
