namespace Qorvel;

/// <summary>A bar for each fighter, with his health and what his commands cost.</summary>
public partial class turnBasedCombatUISystem
{
    public SceneObject playerTeamStatsUIPrefab, enemyTeamStatsUIPrefab;
    public Transform playerTeamHealthSliderParent, eneyTeamHealthSliderParent;
    public List<statNameLettersInfo> statNameLettersInfoList = [];

    public void updateAllCharacterStatsUIValue() { }

    /// <summary>What a bar calls a stat.</summary>
    public class statNameLettersInfo
    {
        public string Name = "", statLetters = "";
    }
}
