/*
 * Gives each fighter a bar and keeps its figures current. addNewTurnBasedCombatChararcterUIInfo
 * takes the bar at the fighter's index or clones a new one, assigns his stats to its lines by
 * position and links the bar to him. Later updates find the bar by its owner, not by index, and
 * both ways write the figures through Show. HideBars only switches the bars off, since the list is
 * reused.
 */
using static Qorvel.turnBasedCombatChararcterUIInfoObject;

namespace Qorvel;

/// <summary>A bar for each fighter, with his health and what his commands cost.</summary>
public partial class turnBasedCombatUISystem
{
    public SceneObject playerTeamStatsUIPrefab, enemyTeamStatsUIPrefab;
    public Transform playerTeamHealthSliderParent, eneyTeamHealthSliderParent;
    public List<statNameLettersInfo> statNameLettersInfoList = [];

    /// <summary>They stay for the next fight.</summary>
    [RunTime] public List<turnBasedCombatChararcterUIInfo> turnBasedCombatChararcterUIInfoList = [];

    public void addNewTurnBasedCombatChararcterUIInfo(SceneObject characterUIOwner, SceneObject characterUIPrefab, string characterName, int characterIndex,
        Transform characterUIParent, characterInfo currentCharacterInfo)
    {
        // Indices must come in order from 0, as a new bar is added at the end of the list. After a
        // fight of four, a fight of five reuses bars 0 to 3 and clones one for index 4.
        var bar = turnBasedCombatChararcterUIInfoList.ElementAtOrDefault(characterIndex);
        if (bar == null && characterUIPrefab?.Clone(characterUIParent) is { } made && made.Get<turnBasedCombatChararcterUIInfoObject>() is { } info)
        {
            turnBasedCombatChararcterUIInfoList.Add(bar = info.mainTurnBasedCombatChararcterUIInfo);
            bar.characterUIGameObject = made;
        }
        if (bar == null) return;

        // in the last fight it may have been an opponent's
        bar.characterUIGameObject.Transform.SetParent(characterUIParent, keepWorldPose: false);
        bar.characterUIGameObject.Name = $"Health Bar {characterName}";
        bar.Name = characterName;
        bar.characterUIOwner = characterUIOwner;
        bar.ID = characterIndex;
        bar.characterNameText?.Text = characterName;
        bar.characterUIGameObject.Active = true;

        var stats = currentCharacterInfo.mainTurnBasedCombatActionsSystem.characterStatsToShowList;
        for (int i = 0; i < bar.turnBasedCombatStatUIInfoList.Count; i++)
        {
            var line = bar.turnBasedCombatStatUIInfoList[i];
            // With three lines and two stats the third line is hidden; stats beyond the last line
            // are not shown.
            line.statAssigned = i < stats.Count;
            line.statObject?.Active = line.statAssigned;
            if (!line.statAssigned) continue;

            line.Name = stats[i];
            // A stat without an entry in the list of letters goes by its full name.
            if (line.useStatNameText) line.statNameText?.Text = statNameLettersInfoList.Find(letters => letters.Name == line.Name)?.statLetters ?? line.Name;
            Show(line, currentCharacterInfo.mainPlayerStatsSystem);
        }
        currentCharacterInfo.mainTurnBasedCombatChararcterUIInfo = bar;
    }

    public void updateCharacterStatsUIValue(SceneObject characterUIOwner, playerStatsSystem mainPlayerStatsSystem)
    {
        // Whoever has no bar is passed over silently.
        if (turnBasedCombatChararcterUIInfoList.Find(bar => bar.characterUIOwner == characterUIOwner) is not { } found) return;

        Log.If(showStatsDebugPrint, $"update stats info on {found.Name}");
        foreach (var line in found.turnBasedCombatStatUIInfoList)
            if (line.statAssigned) Show(line, mainPlayerStatsSystem);
    }

    public void updateAllCharacterStatsUIValue()
    {
        // Those who are gone keep the figures they last showed.
        foreach (var fighter in Everybody)
            if (!fighter.IsGone) updateCharacterStatsUIValue(fighter.mainGameObject, fighter.mainPlayerStatsSystem);
    }

    void Show(turnBasedCombatStatUIInfo line, playerStatsSystem stats)
    {
        // Without a stats system the line keeps what it showed before.
        if (stats == null) return;

        float value = stats.getStatValue(line.Name);
        // The tuple is assigned from left to right, so the slider has its new maximum before the
        // value arrives.
        if (line.statSlider is { } slider) (slider.Most, slider.Value) = (stats.getStatMaxAmountByName(line.Name), value);
        // Only the text is rounded, while the slider gets the fraction; .4 is shown as 0 and 2.5
        // as 2, since halves go to the even number.
        if (line.useStatAmountText) line.statAmountText?.Text = MathF.Round(value).ToString();
        Log.If(showStatsDebugPrint, $"update stat {line.Name} {value}");
    }

    void HideBars()
    {
        foreach (var bar in turnBasedCombatChararcterUIInfoList) bar.characterUIGameObject.Active = false;
    }

    /// <summary>What a bar calls a stat.</summary>
    public class statNameLettersInfo
    {
        public string Name = "", statLetters = "";
    }
}
