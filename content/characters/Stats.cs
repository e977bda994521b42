namespace HollowHunt;

/// <summary>The numbers that are known of a character by name: whoever keeps one adds it here.</summary>
static class Stats
{
    /// <summary>A character has one list, whichever capability is the first to need it.</summary>
    public static List<playerStatsSystem.statInfo> Of(playerComponentsManager character) =>
        (character.mainPlayerStatsSystem ?? character.Add(new playerStatsSystem { saveCurrentPlayerStatsToSaveFile = true })).statInfoList;
}
