namespace Qorvel;

/// <summary>Where the fight stands, and where one comes to oneself after it.</summary>
public partial class turnBasedCombatSystem
{
    public int layerToAdjustToGround = 1 | 1 << 23;
    public List<turnBasedCombatTeamPositionsInfoData> turnBasedCombatTeamPositionsInfoDataList = [];
    public List<Transform> positionToRespawnList = [];

    public void adjustTurnBasedCombatPositionToPlayer() { }
    public turnBasedCombatTeamPositionsInfoData getTurnBasedCombatTeamPositionsInfoData(int teamSize, string positionsName, bool isPlayerTeam) => null;
    public List<Transform> getPositionToRespawnList() => positionToRespawnList;
    public Vector3 getClosestRespawnPosition(Vector3 position) => default;
}
